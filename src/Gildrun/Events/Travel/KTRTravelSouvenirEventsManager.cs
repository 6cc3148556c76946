namespace Gildrun.Events;

/// <summary>Journeys on which cards hide tokens, and shops have souvenirs for the scrapbook.</summary>
public sealed class KTRTravelSouvenirEventsManager : TravelEventsManager<KTRTravelSouvenirEventsManager>
{
    readonly SouvenirJourney souvenirJourney;

    public KTRTravelSouvenirEventsManager() => souvenirJourney = new(this, this);

    public override string EVENTS_TYPE_PREFIX => "TravelSouvenirEvents";
    protected override string reportName => "travel_souvenir";
    protected override string eventTypeName => "TravelSouvenirEvent";
    protected override string MULTI_RESTORE_KEY => "travelSouvenir";
    protected override DateTime dateFeatureIntroduced { get; } = new(2024, 1, 1);
    protected override int blockerDurationHours => 12;
    protected override int endingSoonPopupHoursLeft => 24;

    private protected override HubJourney journey => souvenirJourney;

    protected override void OnCreated()
    {
        eventDefinitionCollection = GildrunTravelEvents.All;
        base.OnCreated();
    }

    protected override EventLevels MakeLevelsOfNextEvent() => new TravelLevels();
}
