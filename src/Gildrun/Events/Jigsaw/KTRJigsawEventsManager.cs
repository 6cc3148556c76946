/*
 * Ties the jigsaw's own types to the general event manager and carries a week through its life.
 * The overrides create instances and archives, give a new week its puzzles, bring its state up to
 * date before it is archived, and fill in a restored week as completed. The public counters add
 * the running week to the archived ones, and count zero for it when there is none.
 */
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Each week brings pictures in pieces. Won deals bring the pieces, and the player puts them together on a board.</summary>
public sealed partial class KTRJigsawEventsManager
    : BoardEventManager<KTRJigsawEventsManager, KTRJigsawEventInstance, KTRJigsawEventDefinition, KTRJigsawEventArchive>, IPlayedEvent
{
    public override string EVENTS_TYPE_PREFIX => "PuzzleEvents";
    protected override string MULTI_RESTORE_KEY => "jigsaw";
    protected override DateTime dateFeatureIntroduced => GildrunJigsawWeeks.FirstWeek;

    /// <summary>
    /// The cast relies on CreateEventArchives returning this type; change both together.
    /// </summary>
    KTRJigsawEventArchiveCollection Archives => (KTRJigsawEventArchiveCollection)eventArchiveCollection;

    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    public int GetNumPuzzlesCompleted() => Archives.GetNumPuzzlesCompleted() + (activeEvent?.rewardsStatus.badgeStep ?? 0);
    /// <summary>
    /// Archived weeks count alike here and in GetTotalNumPiecesCollected; the two differ by the
    /// running week's unplaced pieces. With 50 archived, 12 awarded and 9 placed, this gives 62 and
    /// the other 59.
    /// </summary>
    public int GetTotalNumPiecesEarned() => Archives.GetNumPiecesCollected() + (activeEvent?.GetTotalNumPiecesAwarded() ?? 0);
    public int GetTotalNumPiecesCollected() => Archives.GetNumPiecesCollected() + (activeEvent?.GetTotalCompletedPieces() ?? 0);

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        AddInvitationDetails();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        eventDefinitionCollection = GildrunJigsawWeeks.Definitions;
    }

    protected override KTRJigsawEventInstance CreateEventInstance(KTRJigsawEventDefinition definition) => new(definition);
    protected override KTRJigsawEventInstance CreateEventInstance(Func<int, KTRJigsawEventDefinition?> findDefinition) => new(findDefinition);
    protected override KTRJigsawEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    protected override void PrepareEvent(KTRJigsawEventInstance instance)
    {
        // Picture sizes and pieces per win come from the configuration as it stands at this
        // moment.
        instance.HandleEventStarted(MakePuzzles(instance.eventDefinition!), firebasePiecesAwarded);
        // Lets the box arrive as a gift again. hasViewedPuzzleMenu stays, so the board isn't
        // explained a second time.
        hasViewedActiveEventPuzzleMenu = false;
    }

    protected override bool RecordEventArchive(KTRJigsawEventInstance instance)
    {
        // Must come before the base method records the week, or the archive could miss the latest
        // completion.
        instance.UpdatePuzzleCompletionState();
        return base.RecordEventArchive(instance);
    }

    protected override void CompleteRestoredEvent(KTRJigsawEventInstance restored)
    {
        // CompleteAll needs puzzles to complete, so they are made first. Wins bring this week
        // nothing more, hence 0 pieces.
        restored.HandleEventStarted(MakePuzzles(restored.eventDefinition!), piecesToAward: 0);
        restored.CompleteAll();
    }
}
