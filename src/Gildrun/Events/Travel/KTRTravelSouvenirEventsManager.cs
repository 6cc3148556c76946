/*
 * Runs the journeys with souvenirs, on top of what TravelEventsManager does for all journeys.
 * Whether the feature is on is loaded from the save, then decided anew in DoFirstUpdate, which
 * either starts the usual updates or drops all events. A second saved flag lets
 * AttemptToShowStartupPrompt present the feature once before the usual prompts take over. The
 * journey itself is handled by the SouvenirJourney made in the constructor.
 */
using Gildrun.Core;
using Gildrun.Screens;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>Journeys on which cards hide tokens, and shops have souvenirs for the scrapbook. They can be switched off from afar.</summary>
public sealed class KTRTravelSouvenirEventsManager : TravelEventsManager<KTRTravelSouvenirEventsManager>
{
    const string EnabledKey = "TravelSouvenirEventsEnabled", NewFeatureKey = "shouldSeeTravelSouvenirNewFeaturePrompt";
    const string NewFeaturePrompt = "souvenirNewPrompter";

    readonly SouvenirJourney souvenirJourney;
    bool isTravelSouvenirEventEnabled = true, shouldSeeTravelSouvenirNewFeaturePrompt;

    public KTRTravelSouvenirEventsManager() => souvenirJourney = new(this, this);

    public override string EVENTS_TYPE_PREFIX => "TravelSouvenirEvents";
    protected override string reportName => "travel_souvenir";
    protected override string eventTypeName => "TravelSouvenirEvent";
    protected override string MULTI_RESTORE_KEY => "travelSouvenir";
    protected override DateTime dateFeatureIntroduced { get; } = new(2024, 1, 1);
    protected override int blockerDurationHours => 12;
    protected override int endingSoonPopupHoursLeft => 24;

    private protected override HubJourney journey => souvenirJourney;

    public override bool IsFeatureEnabled() => isTravelSouvenirEventEnabled;
    /// <summary>
    /// The flight counts as an event view, so whatever asks here treats the hub as still on display
    /// until the aeroplane is gone.
    /// </summary>
    public override bool IsEventViewDisplayed() => base.IsEventViewDisplayed() || KTRTravelSouvenirAirplane.IsFlying;

    /// <summary>
    /// An active event that is in progress and has been attempted keeps the feature on, whatever
    /// the remote value says. Only without one is the remote value asked, and it counts as true
    /// when it is not set.
    /// </summary>
    public override void DoFirstUpdate()
    {
        // Whoever has begun a journey can end it.
        isTravelSouvenirEventEnabled = activeEvent is { } active && active.IsEventInProgress() && active.HasEventBeenAttempted()
            || RemoteValues.GetRemoteConfigValueBool("travel_souvenir_events_enabled", true);
        if (isTravelSouvenirEventEnabled) base.DoFirstUpdate();
        else DropAllEvents();
    }

    /// <summary>
    /// The second call is made only if the first showed nothing, so the two prompts do not come up
    /// together.
    /// </summary>
    public override bool AttemptToShowStartupPrompt() => AttemptToShowSouvenirNewFeaturePopup() || base.AttemptToShowStartupPrompt();

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(EnabledKey, isTravelSouvenirEventEnabled);
        writer.SetBool(NewFeatureKey, shouldSeeTravelSouvenirNewFeaturePrompt);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        // Read ahead of the base data, so that IsFeatureEnabled already gives the saved answer
        // while the base loads.
        isTravelSouvenirEventEnabled = reader.GetBool(EnabledKey, true);
        base.LoadMyData(reader);
        // Without a saved value, existing players are due the prompt, and new ones, to whom all is
        // new, are not.
        shouldSeeTravelSouvenirNewFeaturePrompt = reader.GetBool(NewFeatureKey, KTRGameManagerBase.instance.isExistingUser);
    }

    protected override void OnCreated()
    {
        eventDefinitionCollection = GildrunTravelEvents.WithSouvenirs;
        base.OnCreated();
    }

    protected override EventLevels MakeLevelsOfNextEvent() => MakeUsualLevels();
    protected override EventLevels MakeUsualLevels() => new TravelLevels { blockerDefinition = new KTRTravelSouvenirSagaMapBlockerDefinition() };

    // The hub stays until the aeroplane hides it.
    protected override bool ShouldDismissEventsHubOnEventSelected(KTRHolidayEventInstance instance) => false;

    // Before there were souvenirs, there were badges.
    protected override void RestoreEarlierWeeks(int weeks, int weeksToOffset) => KTRTravelEventsManager.instance.OrNull()?.RestoreEventWeeks(weeks, weeksToOffset);

    protected override void DescribeDeal(IDictionary<string, object> columns)
    {
        base.DescribeDeal(columns);
        // TryAdd leaves a column of this name alone if the base has already written it. Without a
        // goal the number is 0.
        columns.TryAdd("parameter_num_golden", souvenirJourney.Goal?.GetProgressMaxValue() ?? 0);
    }

    void DropAllEvents()
    {
        // The active event is expired before the lists are emptied, so whatever that puts into
        // them is cleared as well.
        if (activeEvent is { } active) HandleEventExpired(active);
        foreach (var events in (ReadOnlySpan<List<KTRHolidayEventInstance>>)[activeEvents, upcomingEvents, expiredEvents]) events.Clear();
    }

    /// <summary>Once, in place of the invitation to the journey.</summary>
    bool AttemptToShowSouvenirNewFeaturePopup()
    {
        // The flag is left as it is when the prompt cannot be shown now, so a later attempt can
        // still show it.
        if (!shouldSeeTravelSouvenirNewFeaturePrompt || !CanShowNewEventPrompt()) return false;

        shouldSeeTravelSouvenirNewFeaturePrompt = false;
        // The prompt stands in for the invitation, so the event is marked as if its own had been
        // seen. An active event is required by this point.
        activeEvent!.MarkEventStartedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        var prompt = new EventPrompt(NewFeaturePrompt, TRAVEL_SOUVENIR_NEW_FEATURE_PROMPT_TITLE, TRAVEL_SOUVENIR_NEW_FEATURE_PROMPT_BODY,
            new(PLAY_NOW, "PlayNow", () => PlayNow(NewFeaturePrompt)), new(TRY_LATER, "TryLater", UIManager.instance.ShowPlayMenuOnEmptyTable));
        UIManager.instance.ShowEventsPrompt(prompt with { Picture = activeEvent.GetEventPromptIcon() });
        return true;
    }
}
