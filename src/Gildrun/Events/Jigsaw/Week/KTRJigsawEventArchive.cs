using Gildrun.Core;

namespace Gildrun.Events;

public sealed class KTRJigsawEventArchive : KTREventArchive<KTRJigsawEventInstance>
{
    const string EVENT_PROGRESS_KEY = "EventProgress";

    /// <summary>Pieces of the picture on which the player was when the week ended.</summary>
    public int eventProgress { get; private set; }

    public KTRJigsawEventRewardsStatus rewardsStatusTyped => (KTRJigsawEventRewardsStatus)rewardsStatus;

    public override void SetDataTyped(KTRJigsawEventInstance instance)
    {
        base.SetDataTyped(instance);
        eventProgress = instance.GetEventProgress();
        rewardsStatusTyped.totalPuzzlePiecesCompleted = instance.GetTotalCompletedPieces();
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(EVENT_PROGRESS_KEY, eventProgress);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        eventProgress = reader.GetInt(EVENT_PROGRESS_KEY, 0);
        if (rewardsStatusTyped is { isPendingMigration: true, totalPuzzlePiecesCompleted: 0 } old) (old.totalPuzzlePiecesCompleted, old.isPendingMigration) = (eventProgress, false);
    }

    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new KTRJigsawEventRewardsStatus();
}
