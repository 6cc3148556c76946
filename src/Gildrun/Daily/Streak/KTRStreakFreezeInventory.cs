using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>The freezes that the player holds. Each keeps the streak over one missed day.</summary>
public sealed class KTRStreakFreezeInventory : KTRISaveable
{
    const string FREEZES_AVAILABLE_KEY = "FreezesAvailable";

    KTRStreakSchedule schedule;
    int streakRequiredToUnlock;
    int maxNormalFreezes;

    public int freezesAvailable { get; private set; }

    /// <summary>Whoever holds more than now fit loses what is too much.</summary>
    public void Configure(KTRStreakSchedule schedule, int unlock, int capacity)
    {
        (this.schedule, streakRequiredToUnlock, maxNormalFreezes) = (schedule, unlock, capacity);
        freezesAvailable = Math.Clamp(freezesAvailable, 0, capacity);
    }

    public bool CanAwardFreeze() => freezesAvailable < maxNormalFreezes;
    public bool ShouldAwardStreakFreeze(int streak) => CanAwardFreeze() && (streak == streakRequiredToUnlock || schedule.IsDue(streak));

    public bool AwardFreeze() => AwardFreezes(1);

    /// <summary>Adds as many as there is room for, and tells whether there was any.</summary>
    public bool AwardFreezes(int number)
    {
        var added = Math.Min(number, maxNormalFreezes - freezesAvailable);
        if (added <= 0) return false;

        freezesAvailable += added;
        return true;
    }

    public bool UseFreeze()
    {
        if (freezesAvailable <= 0) return false;

        freezesAvailable--;
        return true;
    }

    /// <summary>What was taken over from another device, or given up with the account.</summary>
    public void SetFreezes(int number) => freezesAvailable = number;

    /// <summary>The next length of the streak that earns one, whether there is room or not; -1 when there is none.</summary>
    public int GetNextAwardStreak(int current) => current < streakRequiredToUnlock ? streakRequiredToUnlock : schedule.GetNextAwardStreak(current);

    public string GetFreezesAvailableDescription() => $"{freezesAvailable}/{maxNormalFreezes}";

    /// <summary>As it was before one froze yesterday.</summary>
    public string GetFreezesAvailableExcludeYesterdayDescription() => $"{Math.Max(0, freezesAvailable + 1)}/{maxNormalFreezes}";

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetInt(FREEZES_AVAILABLE_KEY, freezesAvailable);
    public void LoadMyData(KTRIStorageReader reader) => freezesAvailable = reader.GetInt(FREEZES_AVAILABLE_KEY, 0);
}
