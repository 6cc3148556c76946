/*
 * Keeps every layout of the trophy room in step: a year or month chosen in one goes through
 * ForEachLayout to all of them.
 */
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>All that was won with daily challenges, a year at a time.</summary>
public sealed class KTRTrophyRoomPopupController : PopupUI<KTRTrophyRoomPopupElement>
{
    /// <summary>
    /// Read once, so that each year shown while the popup is open is measured against the same
    /// moment.
    /// </summary>
    readonly DateTime currDateTime = KTRDailyChallengesManager.instance.now;

    protected override IReadOnlyList<Template<KTRTrophyRoomPopupElement>> layoutPrefabs => [TrophyRoomView.Portrait, TrophyRoomView.Landscape];
    public override bool clickingDimmerDismissesView => false;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetYear(currDateTime.Year);
    }

    protected override void Connect(KTRTrophyRoomPopupElement room)
    {
        room.year.YearChosen = SetYear;
        room.helpButton.Clicked.Add(static () => UIManager.instance.ShowDailyChallengeFTUE(openToLastPage: true));
        // The month is read at the click, not here, since SetYear hands the tiles new months.
        foreach (var tile in room.months) tile.button.Clicked.Add(() => ForEachLayout(other => other.SelectMonth(tile.month)));
    }

    void SetYear(int year) => ForEachLayout(room => room.SetYear(year, currDateTime));
}
