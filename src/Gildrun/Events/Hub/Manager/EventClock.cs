using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>
/// The time by which events come and go: that of the player's clock. When it is corrected by some minutes, what has just ended does not
/// come again.
/// </summary>
public sealed class EventClock
{
    static readonly TimeSpan largestCorrection = TimeSpan.FromHours(1);

    // A computer that has lost the time begins again at some date long before.
    static readonly DateTime earliestTime = new(2026, 1, 1);

    // Longer than any event. What servers name may be beyond all dates.
    const int MostHours = 24 * 366;

    public DateTime latestDateTimeEver { get; private set; }

    public DateTime GetTimeIn(int hours) => latestDateTimeEver.AddHours(Math.Clamp(hours, 1, MostHours));

    public void Load(DateTime saved)
    {
        latestDateTimeEver = saved;
        UpdateLatestDateTimeEver();
    }

    public void UpdateLatestDateTimeEver()
    {
        var now = KTRDateTime.Now;
        if (now > latestDateTimeEver || now > earliestTime && latestDateTimeEver - now > largestCorrection) latestDateTimeEver = now;
    }
}
