using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>The days of one month, of which one is chosen. Weeks begin on Sunday.</summary>
public sealed class KTRDailyChallengesCalendarView : Component
{
    public const int MAX_DAYS_PER_MONTH = 31;

    /// <summary>One for each day of the longest month.</summary>
    public KTRDailyChallengeDayIcon[] days = [];

    /// <summary>Empty places before the first day.</summary>
    public SceneObject[] spacers = [];

    /// <summary>The zero date before a day was chosen.</summary>
    public DateTime selectedDay { get; private set; }

    static KTRDailyChallengesManager Manager => KTRDailyChallengesManager.instance;

    /// <summary>Hears of days that the player chooses, which is up to the listener to show.</summary>
    public void SetDaySelectedCallback(Action<DateTime> newDaySelected)
    {
        foreach (var day in days) day.Clicked.Add(() => newDaySelected(day.date));
    }

    public void SelectDay(DateTime date)
    {
        var isShown = KTRUtil.GetFirstDayOfMonth(date) == KTRUtil.GetFirstDayOfMonth(selectedDay);
        selectedDay = date.Date;
        if (!isShown) Populate();
        foreach (var day in days) day.SetIsOn(day.date == selectedDay);
    }

    /// <summary>Shows the month anew: also what today is, and what can be played.</summary>
    public void Populate()
    {
        var (month, today) = (KTRUtil.GetFirstDayOfMonth(selectedDay), Manager.now.Date);
        for (var i = 0; i < spacers.Length; i++) spacers[i].Active = i < (int)month.DayOfWeek;
        for (var i = 0; i < days.Length; i++)
        {
            days[i].Object.Active = i < DateTime.DaysInMonth(month.Year, month.Month);
            if (!days[i].Object.Active) continue;

            var date = month.AddDays(i);
            var isAhead = KTRDailyChallengesManager.IsAhead(date, today);
            days[i].SetData(date, Manager.archives.GetStatusForDay(date));
            days[i].SetPlace(date == today, isAhead && !Manager.archives.HasChallengeBeenCompleted(date), date <= today || isAhead);
        }
    }

    /// <summary>Shows the crowns that were won meanwhile.</summary>
    public void Refresh()
    {
        foreach (var day in days)
            if (day.Object.Active) day.SetData(day.date, Manager.archives.GetStatusForDay(day.date));
    }

    public KTRDailyChallengeDayIcon GetDayIconForDate(DateTime date) => days[date.Day - 1];
}
