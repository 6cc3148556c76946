using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The record of a past week. Its progress are the pieces of the picture on which the player was when it ended.</summary>
public sealed class KTRJigsawEventArchive : ProgressArchive<KTRJigsawEventInstance>
{
    public KTRJigsawEventRewardsStatus rewardsStatusTyped => (KTRJigsawEventRewardsStatus)rewardsStatus;

    public override void SetDataTyped(KTRJigsawEventInstance instance)
    {
        base.SetDataTyped(instance);
        rewardsStatusTyped.totalPuzzlePiecesCompleted = instance.GetTotalCompletedPieces();
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        if (rewardsStatusTyped is { isPendingMigration: true, totalPuzzlePiecesCompleted: 0 } old) (old.totalPuzzlePiecesCompleted, old.isPendingMigration) = (eventProgress, false);
    }

    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new KTRJigsawEventRewardsStatus();
}
