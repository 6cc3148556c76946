using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;

namespace Gildrun.Daily;

// Days without a win are frozen by themselves, the oldest first.
public sealed partial class KTRDailyStreakManager
{
    const float checkForUsingFreezeInterval = 2;

    DateTime lastCheckForFreezeUse;
    float checkForUsingFreezeTimer;

    public KTRStreakFreezeInventory streakFreezeInventory { get; } = new();

    public bool WasStreakFreezeUsedYesterday() => GetCurrentStreak() >= 1 && IsDateFrozen(KTRDateTime.Today.AddDays(-1));

    /// <summary>Tells whether any was spent. Spent ones don't come back, even if they were too few to reach today.</summary>
    public bool TryUseAvailableStreakFreezes()
    {
        lastCheckForFreezeUse = KTRDateTime.Now;
        // When the clock has gone back, it is wrong now or was so before. Gaps of long ago need no freeze any more.
        if (!HasEverWon || KTRDateTime.Now < KTRGameManagerBase.instance.gameLastRanDateTime) return false;

        var isSpent = false;
        for (var day = GetLastDayWon().AddDays(1); day < KTRDateTime.Today; day = day.AddDays(1))
        {
            if (IsDateFrozen(day)) continue;
            if (!streakFreezeInventory.UseFreeze()) break;

            freezeDates.Add(KTRUtil.ConvertDateToInt(day));
            isSpent = true;
        }
        if (isSpent) HandleFreezeSpent();
        return isSpent;
    }

    void HandleFreezeSpent()
    {
        KTRNotificationManager.instance.RefreshLocalNotifications();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.DAILY_STREAK_FREEZE_USED);
        if (streakFreezeInventory.freezesAvailable == 0) HideUITrackerBadge();
    }

    /// <summary>Soon after each midnight.</summary>
    void CheckForMissedDays(KTRTimeVals timeVals)
    {
        checkForUsingFreezeTimer += timeVals.deltaRealTime;
        if (checkForUsingFreezeTimer <= checkForUsingFreezeInterval) return;

        checkForUsingFreezeTimer -= checkForUsingFreezeInterval;
        if (IsToday(lastCheckForFreezeUse)) return;

        // A player who has the game open sees it without the hub.
        if (TryUseAvailableStreakFreezes()) SetStreakHubSeenToday();
        UpdateUITracker();
        UIManager.instance.RefreshDailyStreakHub();
    }
}
