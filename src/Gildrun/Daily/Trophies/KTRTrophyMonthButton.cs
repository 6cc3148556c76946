/*
 * Shows one month as a tile, filled by SetMonth from the archives, while SetSelected changes only
 * its skin.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>A month of the trophy room: its trophy, and its crowns.</summary>
public sealed class KTRTrophyMonthButton : Component
{
    public KTRTMPButton button = null!;
    public Label monthTitle = null!, crownCount = null!;
    public KTRTrophyMonthView trophyView = null!;

    /// <summary>The first day of the month that it shows.</summary>
    public DateTime month { get; private set; }

    /// <summary>
    /// Call it before month is read. A month that isn't viewable is filled too, but its tile is
    /// hidden.
    /// </summary>
    public void SetMonth(DateTime newMonth, bool isViewable)
    {
        month = newMonth;
        Object.Active = isViewable;
        var archives = KTRDailyChallengesManager.instance.archives;
        monthTitle.Text = KTRLocalization.GetMonthName(month.Month, titleCase: true);
        crownCount.Text = KTRLocalization.Get(LocKey.KTR.TROPHY_MONTH_TILE_CROWN_COUNT_FORMAT,
            archives.GetNumEarnedCrownsForMonth(month, jeweledOnly: false), archives.GetMaxNumCrownsForMonth(month));
        trophyView.LoadTrophy(month.Month, archives.GetCurrentTrophyForMonth(month), withWreath: true, isDisabled: false);
    }

    /// <summary>
    /// Needs a ButtonFace on the button, or the cast throws. Other tiles keep their skin, so the
    /// caller must unselect the previous one.
    /// </summary>
    public void SetSelected(bool isSelected) => ((ButtonFace)button.Face!).Skin = isSelected ? TrophyRoomView.ChosenMonth : Skin.Row;
}
