/*
 * Gives the reward collection its tile for a jigsaw week, made by
 * KTRJigsawRewardCollectionPuzzleReward.
 */
namespace Gildrun.Events;

/// <summary>The finished pictures themselves.</summary>
public sealed class KTRJigsawEventRewards : KTREventRewards
{
    public override KTREventsRewardCollectionRewardBase AddTile(SceneObject shelf) => KTRJigsawRewardCollectionPuzzleReward.AddTo(shelf);
}
