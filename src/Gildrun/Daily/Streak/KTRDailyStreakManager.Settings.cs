/*
 * Reads the remote settings of the streak, checks them against each other and hands them to the
 * two inventories. A wrong value is logged and replaced, sometimes together with the one it
 * clashes with, and later checks work with the replacement. DoFirstUpdate runs this at the start
 * and has it run again when the remote configuration reports that it is initialized, so it must
 * stand being repeated.
 */
using Gildrun.Core;

namespace Gildrun.Daily;

// When the streak brings something. The defaults fit together; values from outside are only taken when they do, too.
public sealed partial class KTRDailyStreakManager
{
    const bool defaultDailyStreakEnabled = true;
    const int defaultStreakRewardFrequency = 7;
    const int defaultStreakFreezeUnlock = 3;
    const int defaultStreakFreezeOffset = 7;
    const int defaultStreakFreezeCapacity = 2;

    // None: this game has no adverts that one could be spared.
    const int defaultStreakSubscriptionOffset = -1;

    static readonly int[] defaultStreakSubscriptionTimes = [30, 60, 120];

    /// <summary>
    /// Holds until the first activation, so IsFeatureEnabled says yes before any settings were
    /// read.
    /// </summary>
    bool firebaseDailyStreakEnabled = defaultDailyStreakEnabled;

    public bool IsFeatureEnabled() => firebaseDailyStreakEnabled;

    void ActivateRemoteConfigValues()
    {
        var values = KTRGameManagerBase.instance.firebaseRemoteConfig;
        firebaseDailyStreakEnabled = values.GetRemoteConfigValueBool("daily_streak_enabled", defaultDailyStreakEnabled);
        var frequency = values.GetRemoteConfigValueInt("daily_streak_reward_frequency", defaultStreakRewardFrequency);
        var subscriptionOffset = values.GetRemoteConfigValueInt("daily_streak_subscription_offset", defaultStreakSubscriptionOffset);
        // The keys count from 1: 30 is the default of daily_streak_subscription_time_1.
        var times = defaultStreakSubscriptionTimes
            .Select((time, index) => values.GetRemoteConfigValueInt($"daily_streak_subscription_time_{index + 1}", time)).ToArray();
        var offset = values.GetRemoteConfigValueInt("daily_streak_freeze_reward_offset", defaultStreakFreezeOffset);
        var unlock = values.GetRemoteConfigValueInt("daily_streak_freeze_unlock", defaultStreakFreezeUnlock);
        var capacity = values.GetRemoteConfigValueInt("daily_streak_freeze_capacity", defaultStreakFreezeCapacity);

        // Has to be checked first, since IsSameDay divides by it.
        if (Refuse(frequency < 1, "Streak reward frequency cannot be <= 0, resetting to default")) frequency = defaultStreakRewardFrequency;
        if (Refuse(offset < 0, "Freeze reward offset must be >= 0, resetting to defaults")) offset = defaultStreakFreezeOffset;
        // At a frequency of 7, a subscription offset of 3 clashes with an unlock at 3, and both go
        // back to their defaults.
        if (Refuse(unlock >= 0 && subscriptionOffset <= unlock && IsSameDay(unlock),
                "Streak freeze unlock and temporary subscription are configured for the same day, resetting to defaults"))
            (subscriptionOffset, unlock) = (defaultStreakSubscriptionOffset, defaultStreakFreezeUnlock);
        // Compares remainders: at a frequency of 7, offsets of 7 and 14 both leave 0 and are
        // refused.
        if (Refuse(IsSameDay(offset), "Streak freeze and temporary subscription are configured for the same day, resetting to defaults"))
            (subscriptionOffset, offset) = (defaultStreakSubscriptionOffset, defaultStreakFreezeOffset);
        // One wrong time replaces all three.
        if (Refuse(Array.Exists(times, static time => time < 1), "Invalid temporary subscription time, resetting to defaults")) times = defaultStreakSubscriptionTimes;
        if (Refuse(offset < unlock, "First streak freeze cannot be awarded before streak freezes are unlocked, resetting to defaults"))
            (unlock, offset) = (defaultStreakFreezeUnlock, defaultStreakFreezeOffset);
        if (Refuse(capacity < 1, "Streak freeze capacity is less than 1, resetting freeze capacity to default")) capacity = defaultStreakFreezeCapacity;

        streakSubscriptionInventory.Configure(new(frequency, subscriptionOffset), times);
        streakFreezeInventory.Configure(new(frequency, offset), unlock, capacity);
        UpdateUITracker();

        // A negative offset means no subscription, so it never clashes. The variables are read at
        // the time of the call, after earlier resets.
        bool IsSameDay(int freeze) => subscriptionOffset >= 0 && subscriptionOffset % frequency == freeze % frequency;
    }

    /// <summary>
    /// Hands the condition back, so that the caller can log and replace in one step.
    /// </summary>
    static bool Refuse(bool isWrong, string message)
    {
        if (isWrong) KTRLogger.LogError(message);
        return isWrong;
    }
}
