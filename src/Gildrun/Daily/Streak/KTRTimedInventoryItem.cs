using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>Something that lasts for a while once it is used, whether the game runs or not.</summary>
public sealed class KTRTimedInventoryItem(float duration) : KTRISaveable
{
    const string USE_DURATION_KEY = "Duration";
    const string TIME_USED_KEY = "TimeUsed";

    DateTime timeUsedUTC;

    /// <summary>In seconds.</summary>
    public float useDuration { get; private set; } = duration;

    public bool IsStarted => timeUsedUTC != DateTime.MinValue;

    public void UseItem()
    {
        if (!IsStarted) timeUsedUTC = KTRDateTime.UtcNow;
    }

    public void AddTime(TimeSpan span) => useDuration = MathF.Max(0, useDuration) + (float)span.TotalSeconds;

    public TimeSpan GetTimeSinceUse() => IsStarted ? KTRDateTime.UtcNow - timeUsedUTC : TimeSpan.Zero;

    public TimeSpan GetTimeRemaining() =>
        IsStarted ? TimeSpan.FromSeconds(Math.Max(0, useDuration - GetTimeSinceUse().TotalSeconds)) : TimeSpan.Zero;

    public bool HasItemExpired() => GetTimeSinceUse().TotalSeconds is > 0 and var elapsed && elapsed >= useDuration;

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetFloat(USE_DURATION_KEY, useDuration);
        writer.SetDateTime(TIME_USED_KEY, timeUsedUTC);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        useDuration = reader.GetFloat(USE_DURATION_KEY, 0);
        timeUsedUTC = reader.GetDateTime(TIME_USED_KEY, DateTime.MinValue);
    }
}
