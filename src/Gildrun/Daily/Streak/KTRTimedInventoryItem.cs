/*
 * Measures time of use against the UTC clock. AddTime lengthens the duration, UseItem stamps the
 * start once, and what is left is worked out from those two values at each call. Both are saved,
 * so the time also passes while the game is closed.
 */
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>Something that lasts for a while once it is used, whether the game runs or not.</summary>
public sealed class KTRTimedInventoryItem(float duration) : KTRISaveable
{
    DateTime timeUsedUTC;

    /// <summary>In seconds.</summary>
    public float useDuration { get; private set; } = duration;

    public bool IsStarted => timeUsedUTC != DateTime.MinValue;

    public void UseItem()
    {
        if (!IsStarted) timeUsedUTC = KTRDateTime.UtcNow;
    }

    /// <summary>
    /// The start is not moved: 60 seconds added to a running item make it end 60 seconds later.
    /// </summary>
    public void AddTime(TimeSpan span) => useDuration = MathF.Max(0, useDuration) + (float)span.TotalSeconds;

    public TimeSpan GetTimeSinceUse() => IsStarted ? KTRDateTime.UtcNow - timeUsedUTC : TimeSpan.Zero;

    public TimeSpan GetTimeRemaining() =>
        IsStarted ? TimeSpan.FromSeconds(Math.Max(0, useDuration - GetTimeSinceUse().TotalSeconds)) : TimeSpan.Zero;

    /// <summary>
    /// An item that was not started has zero elapsed, so it has not expired.
    /// </summary>
    public bool HasItemExpired() => GetTimeSinceUse().TotalSeconds is > 0 and var elapsed && elapsed >= useDuration;

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        useDuration = kept.Keep("Duration", useDuration);
        timeUsedUTC = kept.Keep("TimeUsed", timeUsedUTC);
    }
}
