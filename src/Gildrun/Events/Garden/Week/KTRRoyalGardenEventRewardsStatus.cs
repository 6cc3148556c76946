namespace Gildrun.Events;

/// <summary>How many gardens of a week are in full bloom: each is a step.</summary>
public sealed class KTRRoyalGardenEventRewardsStatus : BadgeRewardsStatus
{
    protected override string BADGE_STATUS_KEY => "GardenStatus";
}
