/*
 * Fills a shelf tile with the souvenirs won on one journey.
 */
namespace Gildrun.Events;

/// <summary>The souvenirs of one journey on the shelf.</summary>
public sealed class KTRTravelSouvenirRewardCollectionReward : KTREventsRewardCollectionRewardBase
{
    public SceneObject souvenirs = null!;

    public override void Init(KTREventsRewardCollectionData data)
    {
        base.Init(data);
        var (rewards, count) = ((SouvenirRewards)data.rewards!, data.rewardsStatus.GetCurrentRewardStatusValue());
        // Statuses count from 1 and places from 0: a count of 3 puts statuses 1, 2 and 3 at places
        // 0, 1 and 2.
        for (var i = 0; i < count; i++) SouvenirView.PlaceOnTile(souvenirs.AddSouvenir(rewards.GetBadgeSpriteForCustomStatusIndex(i + 1)), i, count);
    }
}
