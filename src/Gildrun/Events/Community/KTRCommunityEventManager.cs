/*
 * Keeps one data object for each known event and at most one of them as activeEvent. LoadMyData
 * has to run before updates and wins, since it creates the server manager they use. Wins go out
 * through that manager, and a higher total comes back through HandleTotalRaised, which unlocks
 * rewards and asks for a save.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Events in which the wins of all players count together. Each step of the total brings a look of the theme that the player has chosen.</summary>
public sealed partial class KTRCommunityEventManager : KTRTimedEventManagerBase
{
    readonly KTRCommunityEventDefinitionLibrary communityEventLibrary = new();
    readonly List<KTRCommunityEventData> eventList = [];
    KTRCommunityEventServerManager serverManager = null!;

    public KTRCommunityEventData? activeEvent { get; private set; }

    static UIManager Hud => UIManager.instance;
    static KTRCommunityEventAudioHooks Sounds => KTRCoreAudioHooks.instance.GetSubHooks<KTRCommunityEventAudioHooks>()!;

    public override KTRTimedEventData? GetActiveEvent() => activeEvent;

    public override void LoadMyData(KTRIStorageReader reader)
    {
        communityEventLibrary.LoadMyData(reader);
        eventList.Clear();
        activeEvent = null;
        foreach (var definition in communityEventLibrary.eventDefinitions.Values)
        {
            var data = AddEvent(definition);
            reader.LoadMyDataWithPrefix(data, definition.GetSaveLoadPrefix());
            // The event stays in the list, but its texts are no longer written at the next save.
            if (data.ShouldIgnoreEvent()) definition.ClearAdParamsCache();
            // Should several be marked as active, the first in the order of the library wins.
            if (data.isActiveEvent) activeEvent ??= data;
        }
        // The event is asked for through a delegate, so the server manager follows each later
        // change of activeEvent.
        serverManager = new(KTRCommunityEventServerConfiguration.Find(), () => activeEvent, HandleTotalRaised);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        communityEventLibrary.SaveMyData(writer);
        // The definition is saved under the same prefix, so the keys of the two must differ.
        foreach (var data in eventList) writer.SaveMyDataWithPrefix(data, data.GetDefinition().GetSaveLoadPrefix());
    }

    public override void DoUpdate(KTRTimeVals timeVals) => serverManager.DoUpdateCycleServerRequest(timeVals);

    public override void HandleAdParamsReady()
    {
        foreach (var data in eventList)
        {
            data.HandleAdParamsReady();
            // The data may hold a new definition by now, and the library has to save that one.
            communityEventLibrary.eventDefinitions[data.GetDefinition().eventId] = data.GetDefinition();
        }
        // Only unknown ids come back, so a known event doesn't get a second data object.
        foreach (var definition in communityEventLibrary.HandleAdParamsAndReturnNewEvents()) AddEvent(definition);
    }

    public override void AttemptToActivateEvent()
    {
        // The first in the list that can begin is taken, or null. The mark on it lets LoadMyData
        // find it again.
        activeEvent = eventList.Find(static data => data.CanBegin());
        activeEvent?.isActiveEvent = true;
    }

    public override void AttemptToDeactivateEvent()
    {
        // IsOver should judge by the present time, so the status is renewed first.
        activeEvent?.UpdateTimedEventStatus();
        if (activeEvent?.IsOver() != true) return;

        // Whoever has not joined can still do so if only the clock was wrong.
        activeEvent.hasCompletedEvent = activeEvent.hasParticipatedInEvent;
        activeEvent.isActiveEvent = false;
        activeEvent.GetDefinition().ClearAdParamsCache();
        // Cleared last, as the lines above still work on the event.
        activeEvent = null;
    }

    /// <summary>It counts before the player has chosen a theme, too.</summary>
    public override void OnGameWon()
    {
        if (activeEvent is not { currentEventStatus: KTRTimedEventStatus.Playable }) return;

        // Counted here even if the server can't be reached. The server gets only the one new win,
        // not the player's sum.
        activeEvent.playerWins++;
        serverManager.PostStatsToCommunity(activeEvent, 1);
    }

    public override void PopulatePlayerData(IDictionary<string, object> data)
    {
        if (activeEvent is { hasParticipatedInEvent: true, variantSelected: { } theme }) data[KTRAnalyticsKeys.COMMUNITY_EVENT_CHOICE] = theme;
    }

    KTRCommunityEventData AddEvent(KTRCommunityEventDefinition definition)
    {
        var data = new KTRCommunityEventData(definition);
        data.UpdateTimedEventStatus();
        eventList.Add(data);
        return data;
    }

    static void HandleTotalRaised(KTRCommunityEventData data)
    {
        data.UnlockRewardsIfNeeded();
        GameManager.instance.SaveSoon();
    }
}
