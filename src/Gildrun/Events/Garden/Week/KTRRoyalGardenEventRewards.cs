namespace Gildrun.Events;

/// <summary>A week's gardens bring a flower in a pot, which has a place of its own on the shelf.</summary>
public sealed class KTRRoyalGardenEventRewards : KTREventRewards;
