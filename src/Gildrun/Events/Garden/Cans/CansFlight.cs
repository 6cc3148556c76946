using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Cans fly into the event's button, which counts each when it has landed.</summary>
sealed class CansFlight(int count)
{
    readonly FlightToEventsButton flight = new();

    static KTRRoyalGardenEventsManager Garden => KTRRoyalGardenEventsManager.instance;

    /// <summary>The button forgets for now that there are more.</summary>
    public void Prepare() => Garden.SetBadgeNumberOffset(-count);

    public void Start(IReadOnlyList<Transform> cans, Action done) => flight.Start(cans, HandleCanLanded, () =>
    {
        Garden.SetBadgeNumberOffset(0);
        done();
    });

    public void Stop()
    {
        flight.Stop();
        Garden.SetBadgeNumberOffset(0);
    }

    void HandleCanLanded(int landed)
    {
        Garden.SetBadgeNumberOffset(landed - count);
        var hits = KTRCoreAudioHooks.instance.royalGardenAudioHooks.royalGardenWateringCansEarnedHit;
        if (hits.Length > 0) hits[Math.Min(landed, hits.Length) - 1].Play();
    }
}
