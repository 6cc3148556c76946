using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Daily;

// What a longer streak brings.
public sealed partial class KTRDailyStreakManager
{
    public enum RewardType { None, Freeze, Subscription }

    public KTRStreakSubscriptionInventory streakSubscriptionInventory { get; } = new();

    /// <summary>Earned by today's win, and still to be shown.</summary>
    public bool pendingFreezeAward { get; private set; }
    public bool pendingSubscriptionAward { get; private set; }

    /// <summary>Past midnight, the day that earned it is no longer today.</summary>
    public bool HasRewardForToday => (pendingFreezeAward || pendingSubscriptionAward) && IsActivityLogged(KTRDateTime.Today);

    public bool showUiTrackerBadge { get; private set; }

    public (RewardType Type, int Amount) GetRewardForStreak(int streak)
    {
        if (streakFreezeInventory.ShouldAwardStreakFreeze(streak)) return (RewardType.Freeze, 1);

        return streakSubscriptionInventory.ShouldAwardSubscription(streak)
            ? (RewardType.Subscription, streakSubscriptionInventory.GetTimeForStreak(streak))
            : (RewardType.None, 0);
    }

    public bool ShouldShowGiftBoxForStreak(int streak) => GetRewardForStreak(streak).Type != RewardType.None;

    public bool IsSubscriptionItemActive() => streakSubscriptionInventory.IsSubscriptionItemActive();

    /// <summary>Whether the player has earned to be spared adverts now.</summary>
    public static bool IsTimeWithoutAds() => IsFeatureAvailable() && instance.IsSubscriptionItemActive();

    /// <summary>To be called when they have been shown.</summary>
    public void ClearPendingAwards() => pendingFreezeAward = pendingSubscriptionAward = false;

    public void HideUITrackerBadge()
    {
        showUiTrackerBadge = false;
        UpdateUITracker();
    }

    // The flame in the bar of experience.
    static void UpdateUITracker() => UIManager.instance.progressionBarController.OrNull()?.UpdateDailyStreakUITracker();

    void AwardRewardsOfToday()
    {
        ClearPendingAwards();
        var streak = GetCurrentStreak();
        switch (GetRewardForStreak(streak))
        {
            case (RewardType.Subscription, > 0):
                streakSubscriptionInventory.AwardSubscriptionForStreak(streak);
                pendingSubscriptionAward = true;
                break;
            case (RewardType.Freeze, _):
                streakFreezeInventory.AwardFreeze();
                pendingFreezeAward = showUiTrackerBadge = true;
                break;
        }
    }

    void CheckForExpiredStreakSubscription() => streakSubscriptionInventory.CheckForExpiredStreakSubscription();
}
