/*
 * Sets up the weekly journeys that reward badges: it supplies their definitions, keys, remote
 * settings and levels, and leaves their course to the base class and a TravelJourney.
 */
using Gildrun.CardGame;

namespace Gildrun.Events;

/// <summary>Journeys along the northern coast, with badges for the way.</summary>
public sealed class KTRTravelEventsManager : TravelEventsManager<KTRTravelEventsManager>
{
    readonly TravelJourney travelJourney;

    public KTRTravelEventsManager() => travelJourney = new(this, this, KTRDealBase.Type.TravelEvent);

    public override string EVENTS_TYPE_PREFIX => "TravelEvents";
    protected override string reportName => "travel";
    protected override string MULTI_RESTORE_KEY => "travel";
    protected override DateTime dateFeatureIntroduced { get; } = new(2023, 1, 1);

    protected override int blockerDurationHours => Math.Clamp(RemoteValues.GetRemoteConfigValueInt("travel_saga_map_blocker_duration_hours", 12), 1, 48);
    /// <summary>
    /// Never under a day nor longer than the event: seven days allow 24 to 168 hours. Clamp throws
    /// if the upper bound falls below 24, so an event must last at least one day.
    /// </summary>
    protected override int endingSoonPopupHoursLeft => Math.Clamp(RemoteValues.GetRemoteConfigValueInt("travel_ending_soon_popup_timer", 24), 24, eventDurationInDays * 24);

    private protected override HubJourney journey => travelJourney;

    protected override void OnCreated()
    {
        // Assigned first, so that the base finds the definitions when it sets itself up.
        eventDefinitionCollection = GildrunTravelEvents.All;
        base.OnCreated();
    }

    protected override EventLevels MakeLevelsOfNextEvent() =>
        EventLevels.ForNextEvent(RemoteValues, TravelLevels.MAX_SAGA_MAP_NUM_NODES, MakeUsualLevels);
}
