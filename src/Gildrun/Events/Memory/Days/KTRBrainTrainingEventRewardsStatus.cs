namespace Gildrun.Events;

/// <summary>The last badge that the player has earned.</summary>
public sealed class KTRBrainTrainingEventRewardsStatus : BadgeRewardsStatus
{
    public KTRBrainTrainingEventBadgeTier highestCompletedBadgeTier => (KTRBrainTrainingEventBadgeTier)badgeStep;

    protected override string BADGE_STATUS_KEY => "HighestCompletedBadgeTier";
}
