using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The latest time that the player's clock has ever shown. Whoever puts the clock back gets no past event again.</summary>
public sealed class EventClock
{
    public DateTime latestDateTimeEver { get; private set; }

    public void Load(DateTime saved)
    {
        latestDateTimeEver = saved;
        UpdateLatestDateTimeEver();
    }

    public void UpdateLatestDateTimeEver()
    {
        if (KTRDateTime.Now > latestDateTimeEver) latestDateTimeEver = KTRDateTime.Now;
    }
}
