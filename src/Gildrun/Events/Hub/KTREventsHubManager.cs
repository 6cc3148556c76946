using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Events;

/// <summary>Knows all events, and answers for all of them. It keeps no list of occurrences: each answer is made from what the managers say.</summary>
public partial class KTREventsHubManager : KTRSingletonManagerBehaviour<KTREventsHubManager>, KTRIMultiRestoreHandler
{
    readonly List<KTRIEventManager> eventManagers = [];

    static GameLogic Logic => GameManager.instance.gameLogic;

    public static bool IsFeatureAvailable() => instance.Exists() && instance.IsFeatureEnabled();
    public virtual bool IsFeatureEnabled() => true;

    public override void DoFirstUpdate()
    {
        Game.firebaseRemoteConfig.RunImmediateAndOnValuesActivated(_ => UpdateSuppressionRemoteConfigValue());
        Hud.CreateEventsPlayfieldButton(this);
        UpdatePlayfieldButton();
        Hud.OpenDoorsToEvents(() => ShowEventsRewardCollection());
    }

    public override void DoUpdate(KTRTimeVals timeVals) => Hud.eventsPlayfieldButton.OrNull()?.DoUpdate(timeVals);

    /// <summary>False for one that is known already.</summary>
    public bool RegisterEventManager(KTRIEventManager manager)
    {
        if (eventManagers.Contains(manager)) return false;

        eventManagers.Add(manager);
        return true;
    }

    public void RunActionOnAllEventManagers(Action<KTRIEventManager> action) => eventManagers.ForEach(action);

    public List<KTRIEventInstance> GetActiveEvents() => [.. eventManagers.SelectMany(static manager => manager.GetActiveEvents())];
    public List<KTRIEventInstance> GetUpcomingEvents() => [.. eventManagers.SelectMany(static manager => manager.GetUpcomingEvents())];
    public List<KTRIEventInstance> GetExpiredEvents() => [.. eventManagers.SelectMany(static manager => manager.GetExpiredEvents())];

    /// <summary>Those that run, finished ones last, and the next one to come.</summary>
    public List<KTRIEventInstance> GetSortedListOfEventsForEventsHub() =>
    [
        .. GetActiveEvents().OrderBy(static active => active.IsEventCompleted())
            .ThenBy(static active => active.GetEventEndTime()).ThenBy(static active => active.GetEventDuration()),
        .. GetUpcomingEvents().OrderBy(static upcoming => upcoming.GetEventStartTime()).Take(1),
    ];

    public bool IsPlayingEvent() => eventManagers.Exists(static manager => manager.IsPlayingEventDeal());

    public bool IsPlayingEvent(KTRIEventInstance instance) =>
        eventManagers.Exists(manager => manager.IsPlayingEventDeal() && manager.GetEventForCurrentDeal() == instance);

    public bool IsDealAnEventDeal(KTRDealBase? deal) => GetEventManagerForDeal(deal) is not null;

    public virtual KTRIEventManager? GetEventManagerForDeal(KTRDealBase? deal) =>
        deal is null ? null : eventManagers.Find(manager => manager.IsEventDeal(deal));

    /// <summary>The event that ends first may ask something at the start of the game; true when one has.</summary>
    public virtual bool AttemptToShowStartupPrompt() =>
        eventManagers.Where(static manager => manager.IsEventActive() && !manager.IsEventSuppressed())
            .OrderBy(static manager => manager.GetEventsEndingSoonest()[0].GetEventEndTime())
            .ThenBy(static manager => manager.GetEventsEndingSoonest()[0].GetEventDuration())
            .Any(static manager => manager.AttemptToShowStartupPrompt());

    /// <summary>True when support gave back something of an event.</summary>
    public virtual bool HandleMultiRestoreParameters(IReadOnlyDictionary<string, string> parameters) =>
        eventManagers.OfType<KTRIMultiRestoreHandler>().Count(manager => manager.HandleMultiRestoreParameters(parameters)) > 0;

    /// <summary>An event was announced, has begun or has ended.</summary>
    public void HandleEventsHubEventsUpdated()
    {
        eventsHubController.OrNull()?.UpdateEvents();
        UpdatePlayfieldButton();
    }
}
