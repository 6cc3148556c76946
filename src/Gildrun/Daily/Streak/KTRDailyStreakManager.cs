using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;

namespace Gildrun.Daily;

/// <summary>
/// Counts the days in a row on which the player won a game. A day is one of the player's calendar. Frozen days bridge a gap without
/// counting, and today need not be won yet.
/// </summary>
public sealed partial class KTRDailyStreakManager : KTRSingletonManagerBehaviour<KTRDailyStreakManager>
{
    const int ACTIVITY_DATES_SIZE_LIMIT = 7305;
    const int ACTIVITY_DATES_DAYS_TO_REMOVE_ON_LIMIT = 730;

    readonly HashSet<int> activityDates = [];
    readonly HashSet<int> freezeDates = [];

    public DateTime lastWinDate { get; private set; }
    public int highestWinStreak { get; private set; }

    DateTime lastSeenWinAnimationsDate;

    public static bool IsFeatureAvailable() => instance.Exists() && instance.IsFeatureEnabled();

    /// <summary>How many days the streak lasts, seen from now.</summary>
    public int GetCurrentStreak() => GetCurrentStreak(KTRDateTime.Now);

    public int GetCurrentStreak(DateTime date)
    {
        var count = 0;
        do
        {
            if (IsActivityLogged(date) && !IsDateFrozen(date)) count++;
            date = date.AddDays(-1);
        } while (IsActivityLoggedOrFrozen(date));
        highestWinStreak = Math.Max(highestWinStreak, count);
        return count;
    }

    public bool IsActivityLogged(DateTime date) => activityDates.Contains(KTRUtil.ConvertDateToInt(date));
    public bool IsDateFrozen(DateTime date) => freezeDates.Contains(KTRUtil.ConvertDateToInt(date));
    public bool IsActivityLoggedOrFrozen(DateTime date) => IsActivityLogged(date) || IsDateFrozen(date);

    public bool HasEverWon => lastWinDate != DateTime.MinValue;

    /// <summary>The day of the week of the last win, from Sunday on; -1 before the first.</summary>
    public int GetLastStreakDayIndex() => HasEverWon ? (int)lastWinDate.DayOfWeek : -1;

    /// <summary>A day of this week, from Sunday on.</summary>
    public static DateTime GetDateOfCurrentWeekDay(int day) => KTRDateTime.Today.AddDays(day - (int)KTRDateTime.Today.DayOfWeek);
    public static DateTime GetDateOfPreviousWeekDay(int day) => GetDateOfCurrentWeekDay(day).AddDays(-7);

    public bool IsPerfectWeek() => GetLastStreakDayIndex() == (int)DayOfWeek.Saturday && GetCurrentStreak() >= 7 && AreDaysOfThisWeekWon(7);

    /// <summary>Only Saturday is missing.</summary>
    public bool IsAlmostPerfectWeek()
    {
        var today = KTRDateTime.Today;
        var isSaturdayNext = IsActivityLogged(today) ? today.DayOfWeek == DayOfWeek.Friday : today.DayOfWeek == DayOfWeek.Saturday;
        return isSaturdayNext && AreDaysOfThisWeekWon(6);
    }

    /// <summary>None on a day that has its win.</summary>
    public int GetDaysSinceLastStreakOrFreeze()
    {
        var day = GetLastDayWon();
        while (day < KTRDateTime.Today && IsDateFrozen(day.AddDays(1))) day = day.AddDays(1);
        return (KTRDateTime.Today - day).Days;
    }

    public bool HasSeenDailyStreakAnimationsToday() => IsToday(lastSeenWinAnimationsDate);

    /// <summary>Those of the day that was won: by now it may be past midnight.</summary>
    public void SetLastSeenWinAnimationsDay() => lastSeenWinAnimationsDate = lastWinDate;

    /// <summary>A game against somebody else's cards is no win of the day.</summary>
    public bool ShouldAvoidLoggingStreakForCurrentDeal() =>
        GameManager.instance.gameLogic.currDeal is null or { type: KTRDealBase.Type.Multi };

    /// <summary>Only the first win of a day is rewarded.</summary>
    public void LogDailyWinStreak(DateTime date, bool awardRewards, bool refreshNotifications)
    {
        var isFirst = activityDates.Add(KTRUtil.ConvertDateToInt(date));
        // Frozen while the clock ran ahead. It comes back, and the day counts.
        if (freezeDates.Remove(KTRUtil.ConvertDateToInt(date))) streakFreezeInventory.AwardFreeze();
        lastWinDate = KTRDateTime.Now;
        shouldShowDailyStreakNewFeaturePopup = false;
        if (isFirst)
        {
            if (awardRewards) AwardRewardsOfToday();
            KTRNotificationManager.instance.smartNotificationsScheduler?.IncrementHistoryForTag(KTRSmartNotificationTag.Streak);
            if (refreshNotifications) KTRNotificationManager.instance.RefreshLocalNotifications();
        }
        if (activityDates.Count >= ACTIVITY_DATES_SIZE_LIMIT)
            foreach (var day in activityDates.Order().Take(ACTIVITY_DATES_DAYS_TO_REMOVE_ON_LIMIT).ToArray()) activityDates.Remove(day);
    }

    public override void DoFirstUpdate()
    {
        ActivateRemoteConfigValues();
        if (KTRGameManagerBase.instance.isFreshInstall && IsFeatureEnabled()) shouldShowDailyStreakNewFeaturePopup = false;
        CheckForExpiredStreakSubscription();
        TryUseAvailableStreakFreezes();
        KTRNotificationManager.instance.RegisterNotificationProvider(this);
        KTRGameManagerBase.instance.firebaseRemoteConfig.SetOnRemoteConfigManagerInitialized(_ => ActivateRemoteConfigValues());
        // A win of an earlier run has been celebrated, or never will be.
        if (IsActivityLogged(KTRDateTime.Now)) lastSeenWinAnimationsDate = KTRDateTime.Now;
    }

    public override void DoUpdate(KTRTimeVals timeVals) => CheckForMissedDays(timeVals);

    public void OnGameDealt() => CheckForExpiredStreakSubscription();
    public void OnWinningSequencesCompleted() => CheckForExpiredStreakSubscription();

    bool AreDaysOfThisWeekWon(int number) => Enumerable.Range(0, number).All(day => IsActivityLogged(GetDateOfCurrentWeekDay(day)));

    /// <summary>
    /// No later than today. The moment of the last win doesn't tell: the clock may have been wrong then, or the player has
    /// travelled since.
    /// </summary>
    DateTime GetLastDayWon()
    {
        var today = KTRUtil.ConvertDateToInt(KTRDateTime.Today);
        var last = activityDates.Where(day => day <= today).DefaultIfEmpty(today).Max();
        return KTRUtil.ConvertIntToDate(last);
    }

    static bool IsToday(DateTime date) => date.Date == KTRDateTime.Today;
}
