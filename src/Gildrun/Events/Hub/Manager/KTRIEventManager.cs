using Gildrun.CardGame;

namespace Gildrun.Events;

/// <summary>An event of any kind, as the hub and its screens see it. Lists are the caller's own.</summary>
public interface KTRIEventManager
{
    KTRIEventArchiveCollection eventArchiveCollection { get; }
    bool IsFeatureEnabled();
    bool IsEventActive();
    List<KTRIEventInstance> GetActiveEvents();
    List<KTRIEventInstance> GetUpcomingEvents();
    List<KTRIEventInstance> GetExpiredEvents();

    /// <summary>The upcoming, the active and the past ones.</summary>
    List<KTRIEventInstance> GetAllEvents();

    /// <summary>The active ones, the first to end first.</summary>
    List<KTRIEventInstance> GetEventsEndingSoonest();
    List<KTRIEventDefinition> GetEventDefinitions();
    KTRIEventDefinition? GetEventDefinitionById(int id);

    /// <summary>What the shelf may show: the active occurrences, then the past ones.</summary>
    List<KTREventsRewardCollectionData> GetEventsRewardCollectionData();

    /// <summary>Occurrences, the active one with them, that have brought the player a badge or the like.</summary>
    int GetNumRewardsEarned();

    /// <summary>The player chose a card of the hub. Each manager acts on its own.</summary>
    void HandleEventSelected(KTRIEventInstance instance);
    bool IsPlayingEventDeal();
    bool IsEventDeal(KTRDealBase? deal);

    /// <summary>The occurrence that the deal on the table belongs to.</summary>
    KTRIEventInstance? GetEventForCurrentDeal();

    /// <summary>Whether there is one that the player can go on with.</summary>
    bool IsEventInProgress();
    void ShowEventViewOrHub(string entryPoint);
    bool IsEventViewDisplayed();
    bool ShouldHidePlayfieldButton();

    /// <summary>True when it has asked something.</summary>
    bool AttemptToShowStartupPrompt();

    /// <summary>Whether the player wants no questions about this event.</summary>
    bool IsEventSuppressed();
}
