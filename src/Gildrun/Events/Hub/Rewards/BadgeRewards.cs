/*
 * Fills in the badge part of KTREventRewards, whose AddTile then gives it a badge tile.
 */
namespace Gildrun.Events;

/// <summary>A badge alone.</summary>
public sealed class BadgeRewards(KTRIEventBadgeRewardDefinition badge) : KTREventRewards
{
    public override bool hasBadgeReward => true;
    public override KTRIEventBadgeRewardDefinition badgeReward { get; } = badge;
}
