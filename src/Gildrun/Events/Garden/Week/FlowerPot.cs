namespace Gildrun.Events;

/// <summary>A flower in full bloom. With each garden its pot gets more precious: bronze, silver, gold.</summary>
public sealed class FlowerPot(string flower) : KTRIEventBadgeRewardDefinition
{
    static readonly string[] metals = ["bronze", "silver", "gold"];

    /// <param name="tier">From 1 to 3.</param>
    public static Sprite GetPot(int tier, bool isGrowing) =>
        GardenPictures.Load($"pot-{metals[Math.Clamp(tier, 1, metals.Length) - 1]}-{(isGrowing ? "growing" : "empty")}");

    /// <summary>Fits on the pot.</summary>
    public static Sprite GetPlant(string flower) => GardenPictures.Load($"plant-{flower}");

    public Sprite GetBadgeSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => GetPot(status.GetCurrentRewardStatusValue(), isGrowing: false);
    public Sprite GetBadgeBorderSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => GetPlant(flower);
    public Color GetBadgeColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => Color.White;
    public Color GetBadgeBorderColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => Color.White;
}
