using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>A year of trophies, and one of its months in detail.</summary>
public sealed class KTRTrophyRoomPopupElement : PanelElements
{
    public KTRSelectedTrophyOverview selectedTrophyOverview = null!;
    public YearSelector year = null!;
    public KTRTMPButton helpButton = null!;
    public ScrollView scrollRect = null!;

    /// <summary>From December back to January.</summary>
    public KTRTrophyMonthButton[] months = [];

    /// <summary>Places still empty, one for each month that is not shown: the room is as large in each year.</summary>
    public SceneObject[] spacers = [];

    /// <summary>Shows the months of a year that there are to see, and chooses the current one or else the first.</summary>
    public void SetYear(int shownYear, DateTime now)
    {
        var archives = KTRDailyChallengesManager.instance.archives;
        var (oldest, newest) = (KTRUtil.GetFirstDayOfMonth(archives.GetOldestViewableMonth(now)), archives.GetNewestViewableMonth(now));
        year.Show(shownYear, oldest.Year, newest.Year);
        foreach (var tile in months)
        {
            var month = new DateTime(shownYear, 12 - Array.IndexOf(months, tile), 1);
            tile.SetMonth(month, month >= oldest && month <= newest);
        }
        for (var i = 0; i < spacers.Length; i++) spacers[i].Active = !months[i].Object.Active;
        SelectMonth(shownYear == now.Year ? KTRUtil.GetFirstDayOfMonth(now) : months.Last(static tile => tile.Object.Active).month);
        scrollRect.VerticalPosition = 1;
    }

    public void SelectMonth(DateTime month)
    {
        foreach (var tile in months) tile.SetSelected(tile.month == month);
        selectedTrophyOverview.SetSelectedMonth(month);
    }
}
