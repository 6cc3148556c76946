/*
 * Fills the jigsaw's element in the results with the icon of the present picture and the number of
 * pieces not yet placed, and on a press opens the event, by way of the extra pieces prompt if
 * there are any to give.
 */
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Tells in the results of a game how many pieces wait, and leads to the board.</summary>
public sealed class KTRJigsawResultsDisplay : EarningsResultsElement
{
    public static readonly Template<KTRJigsawResultsDisplay> Any = EarningsResultsView.For<KTRJigsawResultsDisplay>("Jigsaw", LocKey.KTR.PUZZLE_EVENTS_BUILD_JIGSAW);

    static KTRJigsawEventsManager Manager => KTRJigsawEventsManager.instance;

    public override void Init(KTRResultsController results)
    {
        var week = Manager.activeEvent!;
        Show(week.GetCurrentPuzzleAssets().eventIcon, week.GetNumPiecesNotPlaced(), week, HandleButtonPressed);
    }

    static void HandleButtonPressed()
    {
        KTRCoreAudioHooks.instance.playYourJigsawButton.Play();
        // The prompt gets the same way on as its callback, so both branches end in
        // ShowPuzzleUIFromResults.
        if (Manager.GetNumExtraPiecesToAward() > 0) Manager.ShowExtraPiecesPopup(ShowPuzzleUIFromResults);
        else ShowPuzzleUIFromResults();
    }

    static void ShowPuzzleUIFromResults()
    {
        UIManager.instance.DismissResultsUI();
        Manager.ShowEventViewOrHub("ResultsScreen");
    }
}
