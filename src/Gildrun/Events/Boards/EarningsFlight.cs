using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>What was earned flies into the event's button, which counts each thing when it has landed.</summary>
/// <param name="count">May be more than can be seen.</param>
/// <param name="landings">The sounds of the first, the second and so on; the last one serves for all others, too.</param>
public sealed class EarningsFlight(IBoardEvent owner, int count, KTRAudioHook[] landings, KTRAudioHook? launch = null)
{
    readonly FlightToEventsButton flight = new();

    /// <summary>The button forgets for now that there are more.</summary>
    public void Prepare() => owner.SetBadgeNumberOffset(-count);

    public void Start(IReadOnlyList<Transform> things, Action done) => flight.Start(things, HandleLanded, () =>
    {
        owner.SetBadgeNumberOffset(0);
        done();
    }, launched: () => launch?.Play());

    public void Stop()
    {
        flight.Stop();
        owner.SetBadgeNumberOffset(0);
    }

    void HandleLanded(int landed)
    {
        owner.SetBadgeNumberOffset(landed - count);
        if (landings.Length > 0) landings[Math.Min(landed, landings.Length) - 1].Play();
    }
}
