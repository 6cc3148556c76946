/*
 * Fills a small bar with title, level and experience from the progression manager; it reads them
 * once per call of ReloadViewData and does not follow later changes by itself.
 */
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>The player's title, level and experience, small enough for a bar.</summary>
public sealed class KTRSagaMapProgressionElement : Component
{
    public Label textCurrentTitle = null!;
    public Label barLvlLabel = null!;
    public Label barXPLabel = null!;
    public KTRHorizontalFill sliderXP = null!;

    public void ReloadViewData()
    {
        var progress = KTRProgressionManager.instance;
        var (experience, needed) = (progress.GetExpForCurrentPlayerLevel(), progress.GetExpThresholdForLevel(progress.GetPlayerLevel() + 1));
        textCurrentTitle.Text = progress.GetPlayerTitleWithLevel(getEnglish: false);
        barLvlLabel.Text = KTRLocalization.Get(LocKey.KTR.PROGRESSION_BAR_LEVEL, progress.GetPlayerLevel().ToDelimitedString());
        barXPLabel.Text = KTRLocalization.Get(LocKey.KTR.PROGRESSION_BAR_XP, experience.ToDelimitedString(), needed.ToDelimitedString());
        // With 30 of 120 points the bar is a quarter full; the cast keeps the fraction.
        sliderXP.FillAmount = (float)experience / needed;
    }
}
