namespace Gildrun.Core;

/// <summary>How far two moments are apart, by the clock and by the calendar.</summary>
public readonly struct KTRTimeSpan(DateTime start, DateTime end)
{
    public TimeSpan spanBetweenTimes { get; } = end - start;

    /// <summary>Whole days: one from just before midnight to just after.</summary>
    public TimeSpan spanBetweenDates { get; } = end.Date - start.Date;
}
