namespace Gildrun.Events;

/// <summary>The finished pictures of a week, on the shelf.</summary>
public sealed class KTRJigsawRewardCollectionPuzzleReward : KTREventsRewardCollectionRewardBase
{
    KTREventHubPuzzleWidget puzzleWidget = null!;

    public static KTRJigsawRewardCollectionPuzzleReward AddTo(SceneObject shelf) => EventsRewardCollectionView.AddTile<KTRJigsawRewardCollectionPuzzleReward>(
        shelf, static (tile, size) => tile.puzzleWidget = KTREventHubPuzzleWidget.AddTo(tile.Object, size));

    public override void Init(KTREventsRewardCollectionData data)
    {
        base.Init(data);
        puzzleWidget.Show([.. ((KTRJigsawEventDefinition)data.eventDefinition!).jigsawPuzzleAssets.Take(data.rewardsStatus.GetCurrentRewardStatusValue())]);
        puzzleWidget.SetNewlyEarned(data.rewardsStatus.IsNewlyEarned());
    }
}
