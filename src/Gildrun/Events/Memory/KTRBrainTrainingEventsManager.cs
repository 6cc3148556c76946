using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.MiniGames;

namespace Gildrun.Events;

/// <summary>
/// For some days of each week there is a second game beside the cards. Both bring points, and points of both kinds bring badges. Who
/// plays the event derives it, names the second game, and says when a deal brings a point.
/// </summary>
public abstract partial class KTRBrainTrainingEventsManager
    : BoardEventManager<KTRBrainTrainingEventsManager, KTRBrainTrainingEventInstance, KTRBrainTrainingEventDefinition, KTRBrainTrainingEventArchive>, IPlayedEvent
{
    public override string EVENTS_TYPE_PREFIX => "BrainTrainingEvents";
    protected override string MULTI_RESTORE_KEY => "brain";
    protected override DateTime dateFeatureIntroduced { get; } = new(2023, 1, 1);

    KTRBrainTrainingEventArchiveCollection Archives => (KTRBrainTrainingEventArchiveCollection)eventArchiveCollection;

    public abstract KTRMiniGameBase GetMiniGame();

    public int GetNumMiniGamesCompleted() => Archives.GetNumMiniGamesCompleted() + (activeEvent?.totalMiniGamesCompleted ?? 0);

    public override void DoFirstUpdate()
    {
        ReadTiers();
        base.DoFirstUpdate();
        KTRNotificationManager.instance.RegisterNotificationProvider(this);
    }

    /// <summary>Also after the last badge, until the player has come to see it.</summary>
    public override bool IsPlayingEventDeal() => activeEvent is { } days && (!days.IsEventCompleted() || days.hasPendingBadgeAnimation)
        && Logic.currDeal is { isExpeditionDeal: false, type: KTRDealBase.Type.Random or KTRDealBase.Type.Winning or KTRDealBase.Type.Numbered };

    protected override void OnCreated()
    {
        base.OnCreated();
        eventDefinitionCollection = GildrunMemoryDays.Definitions;
    }

    protected override KTRBrainTrainingEventInstance CreateEventInstance(KTRBrainTrainingEventDefinition definition) => new(definition);
    protected override KTRBrainTrainingEventInstance CreateEventInstance(Func<int, KTRBrainTrainingEventDefinition?> findDefinition) => new(findDefinition);
    protected override KTRBrainTrainingEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    protected override void PrepareEvent(KTRBrainTrainingEventInstance instance)
    {
        instance.SetBrainTrainingTiers(tiersFromAfar);
        numDealsUntilNextToastShown = 0;
    }

    protected override void HandleEventExpired(KTRBrainTrainingEventInstance instance)
    {
        // Who sees the event close is told why, in place of other events.
        var wasThere = IsEventViewDisplayed();
        if (CanShowEventExpiredPrompt()) DismissBoard(showEventsHub: false);
        base.HandleEventExpired(instance);
        // Whoever does something else is told with the next start.
        if (Game.isInitialized && !Hud.WillAnyViewBeShowing() && (wasThere || !Logic.IsGameInProgress())) AttemptToShowEventExpiredPrompt();
    }

    protected override void MergeActiveEvent(KTRBrainTrainingEventInstance active, KTRBrainTrainingEventInstance other)
    {
        if (CompareProgress(other, active) <= 0) return;

        activeEvents.Clear();
        activeEvents.Add(other);
        if (!IsEventPageDisplayed) return;

        Hud.DismissViewImmediately(eventPageController!);
        ShowEventPage("CloudSync");
    }

    protected override int CompareProgress(KTRBrainTrainingEventInstance a, KTRBrainTrainingEventInstance b) =>
        (a.currentTier, a.GetEventProgress()).CompareTo((b.currentTier, b.GetEventProgress()));

    protected override void CompleteRestoredEvent(KTRBrainTrainingEventInstance restored) => restored.Restore(GetMiniGame().GetMaxPointsPerMiniGame());
}
