namespace Gildrun.Events;

/// <summary>A week's gardens bring its flower, in a pot.</summary>
public sealed class KTRRoyalGardenEventRewards(string flower) : KTREventRewards
{
    public override bool hasBadgeReward => true;
    public override KTRIEventBadgeRewardDefinition badgeReward { get; } = new FlowerPot(flower);
}
