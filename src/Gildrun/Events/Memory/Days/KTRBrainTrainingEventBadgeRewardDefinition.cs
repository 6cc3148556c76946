/*
 * Finds the picture of a badge by adding the ending for its tier to the picture's name; there is
 * no separate border.
 */
namespace Gildrun.Events;

/// <summary>The same badge four times: plain, and then with a rim of bronze, silver and gold.</summary>
public sealed class KTRBrainTrainingEventBadgeRewardDefinition(string picture) : KTRIEventBadgeRewardDefinition
{
    /// <summary>
    /// The tier's number is the index, so the order must follow the enum: NONE is 0 and gives
    /// "-grey", First gives the plain picture, Fourth gives "-gold".
    /// </summary>
    static readonly string[] looks = ["-grey", "", "-bronze", "-silver", "-gold"];

    /// <summary>Grey for none.</summary>
    public Sprite GetBadgeSpriteForTier(KTRBrainTrainingEventBadgeTier tier) => SteppedBadge.Load(picture + looks[Math.Clamp((int)tier, 0, looks.Length - 1)]);

    /// <summary>
    /// A status value outside 0 to 4 gets the nearest look, because GetBadgeSpriteForTier clamps
    /// it.
    /// </summary>
    public Sprite GetBadgeSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) =>
        GetBadgeSpriteForTier((KTRBrainTrainingEventBadgeTier)status.GetCurrentRewardStatusValue());

    public Sprite? GetBadgeBorderSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => null;
    public Color GetBadgeColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => Color.White;
    public Color GetBadgeBorderColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => Color.White;
}
