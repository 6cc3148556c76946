/*
 * Makes one badge definition from the picture's name, and offers it both by its own type and as
 * the general badge reward.
 */
namespace Gildrun.Events;

public sealed class KTRBrainTrainingEventRewards(string badge) : KTREventRewards
{
    public KTRBrainTrainingEventBadgeRewardDefinition brainTrainingEventBadgeReward { get; } = new(badge);

    public override bool hasBadgeReward => true;
    public override KTRIEventBadgeRewardDefinition badgeReward => brainTrainingEventBadgeReward;
}
