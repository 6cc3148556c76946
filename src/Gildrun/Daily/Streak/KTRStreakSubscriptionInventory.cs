using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>Time without adverts, which a streak can earn where a game has any.</summary>
public sealed class KTRStreakSubscriptionInventory : KTRISaveable
{
    const string ACTIVE_ITEM_PREFIX = "Active";
    const string SUBSCRIPTION_DURATION = "subscriptionDuration";

    KTRStreakSchedule schedule;
    int[] subscriptionTimes = [];
    int maxSubscriptionTime;
    KTRTimedInventoryItem? activeItem;

    /// <summary>True when a new time begins, false when one grows longer.</summary>
    public KTREvent<bool> onSubscriptionActivated { get; } = new();
    public KTREvent onSubscriptionItemExpired { get; } = new();

    /// <summary>Minutes that the streak earned last.</summary>
    public float subscriptionDuration { get; private set; }

    /// <param name="times">In minutes, for the first reward, the second, and so on; the last one stays.</param>
    public void Configure(KTRStreakSchedule schedule, int[] times) =>
        (this.schedule, subscriptionTimes, maxSubscriptionTime) = (schedule, times, times.Length > 0 ? times.Max() : -1);

    public bool IsSubscriptionItemActive() => activeItem is not null;
    public TimeSpan GetTimeRemaining() => activeItem?.GetTimeRemaining() ?? TimeSpan.Zero;
    public bool ShouldAwardSubscription(int streak) => schedule.IsDue(streak);
    public int GetNextAwardStreak(int current) => schedule.GetNextAwardStreak(current);

    /// <summary>In minutes.</summary>
    public int GetTimeForStreak(int streak)
    {
        if (schedule.streakFrequency <= 0 || streak < schedule.streakOffset || subscriptionTimes.Length == 0) return 0;

        return subscriptionTimes[Math.Min((streak - schedule.streakOffset) / schedule.streakFrequency, subscriptionTimes.Length - 1)];
    }

    public void AwardSubscriptionForStreak(int streak)
    {
        if (GetTimeForStreak(streak) is not (> 0 and var minutes)) return;

        AwardSubscriptionTime(minutes);
        subscriptionDuration = minutes;
    }

    /// <summary>No award makes the time longer than the longest one of them.</summary>
    public void AwardSubscriptionTime(double minutes)
    {
        if (minutes <= 0) return;

        // A time that is over would swallow what is added to it.
        CheckForExpiredStreakSubscription();
        if (maxSubscriptionTime > 0) minutes = Math.Clamp(maxSubscriptionTime - GetTimeRemaining().TotalMinutes, 0, minutes);
        var isNew = activeItem is null;
        activeItem ??= new(0);
        activeItem.AddTime(TimeSpan.FromMinutes(minutes));
        activeItem.UseItem();
        onSubscriptionActivated.Trigger(isNew);
    }

    public void CheckForExpiredStreakSubscription()
    {
        if (activeItem is { } item && (item.HasItemExpired() || !item.IsStarted)) ForceEndStreakSubscription();
    }

    public void ForceEndStreakSubscription()
    {
        activeItem = null;
        onSubscriptionItemExpired.Trigger();
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        if (activeItem is null) return;

        writer.SaveMyDataWithPrefix(activeItem, ACTIVE_ITEM_PREFIX);
        writer.SetFloat(SUBSCRIPTION_DURATION, subscriptionDuration);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        var item = new KTRTimedInventoryItem(0);
        reader.LoadMyDataWithPrefix(item, ACTIVE_ITEM_PREFIX);
        activeItem = item.useDuration > 0 ? item : null;
        subscriptionDuration = reader.GetFloat(SUBSCRIPTION_DURATION, 0);
    }
}
