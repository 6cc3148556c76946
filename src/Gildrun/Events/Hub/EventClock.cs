using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>
/// The latest time that the player's clock has shown. Whoever puts the clock back gets no past event again; whoever puts it right is not
/// left without events until then.
/// </summary>
public sealed class EventClock
{
    static readonly TimeSpan furthestBack = TimeSpan.FromDays(14);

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
        if (now > latestDateTimeEver || now > earliestTime && latestDateTimeEver - now > furthestBack) latestDateTimeEver = now;
    }
}
