namespace Gildrun.Events;

/// <summary>What an event awards; nothing, unless it says so.</summary>
public class KTREventRewards
{
    public virtual bool hasBadgeReward => false;
    public virtual KTRIEventBadgeRewardDefinition? badgeReward => null;
    public virtual bool hasCardDecorationReward => false;
    public virtual KTRIEventCardDecorationRewardDefinition? cardDecorationReward => null;
    public virtual bool hasCardBackReward => false;
    public virtual KTRIEventCardBackRewardDefinition? cardBackReward => null;

    /// <summary>Its place on the shelf; null for a reward that has none.</summary>
    public virtual KTREventsRewardCollectionRewardBase? AddTile(SceneObject shelf) => hasBadgeReward ? EventsRewardCollectionView.AddBadge(shelf) : null;
}
