/*
 * Offers a single badge as reward, a SteppedBadge made once from the picture and returned at each
 * read.
 */
namespace Gildrun.Events;

/// <summary>A badge alone, in steps.</summary>
public sealed class SteppedBadgeRewards(string picture) : KTREventRewards
{
    public override bool hasBadgeReward => true;
    public override KTRIEventBadgeRewardDefinition badgeReward { get; } = new SteppedBadge(picture);
}
