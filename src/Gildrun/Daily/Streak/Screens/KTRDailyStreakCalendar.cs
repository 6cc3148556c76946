using Gildrun.Core;
using static Gildrun.Daily.KTRDailyStreakCalendarDay;

namespace Gildrun.Daily;

/// <summary>The week from Sunday on: what was won, what was frozen, and where the next gifts wait.</summary>
public sealed class KTRDailyStreakCalendar : Component
{
    const int Saturday = 6;

    public KTRDailyStreakCalendarDay[] streakDays = [];

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;
    static int Today => (int)KTRDateTime.Today.DayOfWeek;

    public KTRDailyStreakCalendarDay TodaysBox => streakDays[Today];

    /// <summary>On a Sunday, yesterday is the last box: the strip shows last week then.</summary>
    public KTRDailyStreakCalendarDay YesterdaysBox => streakDays[Today == 0 ? Saturday : Today - 1];

    public void UpdateCalendarStatus()
    {
        MarkPreviousCompletedStreakDays();
        MarkCurrentCompletedStreakDay();
    }

    public void MarkCurrentCompletedStreakDay(bool animate = false)
    {
        if (Streak.IsActivityLogged(KTRDateTime.Today)) TodaysBox.SetState(StreakDayState.Completed, animate);
    }

    /// <param name="isYesterdayShown">On a Sunday, that takes last week.</param>
    /// <param name="isYesterdayToFreeze">It stays empty, for its ice is about to land.</param>
    public void MarkPreviousCompletedStreakDays(bool isYesterdayShown = false, bool isYesterdayToFreeze = false)
    {
        var isLastWeek = isYesterdayShown && Today == 0;
        var today = isLastWeek ? streakDays.Length : Today;
        for (var day = 0; day < today; day++)
        {
            var date = isLastWeek ? KTRDailyStreakManager.GetDateOfPreviousWeekDay(day) : KTRDailyStreakManager.GetDateOfCurrentWeekDay(day);
            streakDays[day].SetState(isYesterdayToFreeze && day == today - 1 ? StreakDayState.Empty : GetState(date));
        }
        MarkRewards(today);
    }

    /// <summary>Where a win each day would bring something.</summary>
    void MarkRewards(int today)
    {
        var streak = Streak.GetCurrentStreak() + (Streak.IsActivityLogged(KTRDateTime.Today) ? 0 : 1);
        for (var day = today; day < streakDays.Length; day++, streak++)
            streakDays[day].SetState(day == today && Streak.HasRewardForToday || Streak.ShouldShowGiftBoxForStreak(streak) ? StreakDayState.Reward : StreakDayState.Empty);
    }

    static StreakDayState GetState(DateTime date) =>
        Streak.IsActivityLogged(date) ? StreakDayState.Completed : Streak.IsDateFrozen(date) ? StreakDayState.Frozen : StreakDayState.Empty;
}
