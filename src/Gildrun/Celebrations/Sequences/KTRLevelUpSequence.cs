using Gildrun.Core;
using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Celebrations;

/// <summary>Tells of a new level, and waits until the player has read it.</summary>
public sealed class KTRLevelUpSequence(uint newLevel, uint previousLevel) : KTRIWinningSequence
{
    public bool canBeSkipped => false;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        var hud = UIManager.instance;
        hud.ShowLevelUpDialog(newLevel, KTRProgressionManager.instance.GetRewardTextForPlayerLevel(newLevel, previousLevel), () =>
        {
            hud.HideProgressionUI();
            if (ShouldAskForTitleForm()) hud.ShowGenderPickerDialog(onComplete);
            else onComplete?.Invoke();
        });
        // A hasty player hasn't seen the bar yet.
        hud.ShowProgressionUI(withInteraction: true);
        hud.progressionBarController.titlePopupOpened = () => hud.levelUpController.OrNull()?.TitleListShown();
        hud.SetTapToSkipVisibility(false);
    }

    /// <summary>Once, with the first title that reads differently for women and men.</summary>
    bool ShouldAskForTitleForm() => KTRProgressionManager.instance is var progress
        && progress.GetTitleGenderSelected() == KTRGender.Unknown && progress.TitlesForLevelAreGenderNeutral(newLevel) == false;

    public void CancelSequence(bool performCallback, bool immediate) { }
    public void SkipSequence() { }

    /// <summary>As long as the player likes.</summary>
    public float GetDuration() => float.MaxValue;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
