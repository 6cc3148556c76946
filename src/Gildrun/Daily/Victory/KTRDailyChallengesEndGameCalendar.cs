namespace Gildrun.Daily;

/// <summary>The calendar in which a new crown takes its place. It only shows.</summary>
public sealed class KTRDailyChallengesEndGameCalendar : Component
{
    public KTRThemedDailyChallengeUI themedElements = null!;
    public KTRDailyChallengesCalendarView calendar = null!;
    public KTRTrophyMeterView trophyMeter = null!;

    /// <summary>Shows the month as it was before the crown of this day.</summary>
    public void ShowBefore(DateTime date)
    {
        themedElements.SetTheme(date);
        calendar.SelectDay(date);
        calendar.Populate();
        calendar.GetDayIconForDate(date).SetData(date, Daily.KTRDailyChallengeStatus.Viewed);
        trophyMeter.SetStateImmediate(date, progressModifier: -1);
    }
}
