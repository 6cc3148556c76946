/*
 * Answers what the hub and its screens ask about one event, and changes nothing itself. The lists
 * of occurrences are filled and emptied by the schedule's checks, and each question copies them,
 * so changing an answer does not touch the manager. Questions about the deal on the table all rest
 * on IsEventDeal, which a derived manager overrides.
 */
using Gildrun.CardGame;

namespace Gildrun.Events;

public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>
{
    public bool IsEventActive() => activeEvents.Count > 0;
    public List<KTRIEventInstance> GetActiveEvents() => [.. activeEvents];
    public virtual List<KTRIEventInstance> GetUpcomingEvents() => [.. upcomingEvents];
    public List<KTRIEventInstance> GetExpiredEvents() => [.. expiredEvents];
    public List<KTRIEventInstance> GetAllEvents() => [.. upcomingEvents, .. activeEvents, .. expiredEvents];

    /// <summary>
    /// Of two that end at the same moment, the shorter one comes first.
    /// </summary>
    public List<KTRIEventInstance> GetEventsEndingSoonest() =>
        [.. activeEvents.OrderBy(static active => active.GetEventEndTime()).ThenBy(static active => active.GetEventDuration())];

    public virtual List<KTRIEventDefinition> GetEventDefinitions() => [.. GetEventDefinitionsTyped()];
    /// <summary>
    /// Empty, not null, while no collection is assigned.
    /// </summary>
    public virtual List<TDefinition> GetEventDefinitionsTyped() => [.. eventDefinitionCollection?.GetEventDefinitions() ?? []];
    public KTRIEventDefinition? GetEventDefinitionById(int id) => GetEventDefinitionByIdTyped(id);

    /// <summary>
    /// Searches the collection itself, so an override of GetEventDefinitionsTyped does not change
    /// what is found here.
    /// </summary>
    public TDefinition? GetEventDefinitionByIdTyped(int id) =>
        eventDefinitionCollection?.GetEventDefinitions().FirstOrDefault(definition => definition.definitionId == id);

    public List<KTREventsRewardCollectionData> GetEventsRewardCollectionData() =>
    [
        .. activeEvents.Select(static active => new KTREventsRewardCollectionData(active)),
        .. archives.GetEventArchivesTyped().Select(archive => new KTREventsRewardCollectionData(archive, GetEventDefinitionById(archive.eventDefinitionId))),
    ];

    /// <summary>
    /// The active occurrence adds 1 at most: 4 in the archives and an earned reward now make 5.
    /// </summary>
    public int GetNumRewardsEarned() => archives.GetNumRewardsEarned() + (activeEvent?.GetRewardsStatus().IsRewardEarned() == true ? 1 : 0);

    public virtual bool IsEventDeal(KTRDealBase? deal) => false;
    public virtual bool IsPlayingEventDeal() => Logic.currDeal is { } deal && IsEventDeal(deal);
    public virtual KTRIEventInstance? GetEventForCurrentDeal() => IsPlayingEventDeal() ? activeEvent : null;
    /// <summary>
    /// Does not compare the end time itself; an occurrence that is over stays active until
    /// CheckForExpiredEvents moves it.
    /// </summary>
    public virtual bool IsEventInProgress() => activeEvent is { } active && !active.IsEventCompleted();

    /// <summary>Whether the deal on the table belongs to any event.</summary>
    protected bool IsPlayingAnyEventDeal() =>
        Logic.currDeal is { } deal && (IsPlayingEventDeal() || KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.IsDealAnEventDeal(deal));
}
