using System.Text;
using Gildrun.Core;
using Gildrun.Puzzles;
using Gildrun.Services;

namespace Gildrun.Screens;

// The piece of a picture that the win has brought, and when the next can be won.
public sealed partial class KTRResultsController
{
    readonly StringBuilder timeLeftSB = new();
    ShownTime shownTime;

    /// <summary>For a win that has brought a piece.</summary>
    /// <param name="onPressed">Leads to the picture.</param>
    public void SetupPuzzlePieceButton(Action onPressed) => ForEachLayout(results =>
    {
        results.resultIcon.Sprite = Resources.Load<Sprite>($"Images/{KTRPuzzleManager.MessageBoxPicture}");
        results.puzzlePieceButton.Object.Active = true;
        results.puzzlePieceButton.Clicked.Add(onPressed);
    });

    public void SetPuzzlePieceTimerEnabled(bool isEnabled) => ForEachLayout(results => results.textCountdownTimer.Object.Active = isEnabled);

    void UpdateTimeLeftLabel()
    {
        if (!currentlyDisplayedElement.textCountdownTimer.Object.Active) return;

        var left = (int)(KTRDateTime.Today.AddDays(1) - KTRDateTime.Now).TotalSeconds;
        if (!shownTime.IsNew(TimeSpan.FromSeconds(left))) return;

        // Midnight has come meanwhile.
        if (KTRPuzzleManager.instance.CanAwardNewPieceNow()) SetPuzzlePieceTimerEnabled(false);
        timeLeftSB.Clear().Append(KTRLocalization.Get(LocKey.KTR.PUZZLE_PIECE_RESULTS_SCREEN_TIMER_TEXT)).Append("<color=").Append(ResultsView.TimeColor).Append('>');
        KTRLocalization.AppendTimeStringHours(left, timeLeftSB);
        var text = timeLeftSB.ToString();
        ForEachLayout(results => results.textCountdownTimer.Text = text);
    }
}
