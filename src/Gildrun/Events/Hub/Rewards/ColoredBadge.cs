/*
 * Derives the whole look from the status value: below ThirdBadge a grey picture with a tint, from
 * there on the coloured picture untinted. The rim is chosen separately by the same value.
 */
namespace Gildrun.Events;

/// <summary>A badge in bronze, in silver, and at last in its own colours with a rim of gold.</summary>
sealed class ColoredBadge(string picture) : KTRIEventBadgeRewardDefinition
{
    /// <summary>
    /// SteppedBadge tints its first step with it, too.
    /// </summary>
    public static readonly Color Bronze = Color.FromHex("#E0A878");
    static readonly Color silver = Color.FromHex("#E4ECF4");
    /// <summary>
    /// The index is the status value: 0 has no rim, 2 has silver.
    /// </summary>
    static readonly string?[] rims = [null, "rim-bronze", "rim-silver", "rim-gold"];

    public Sprite GetBadgeSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) =>
        SteppedBadge.Load(status.GetCurrentRewardStatusValue() < (int)KTRWeeklyEventBadgeStatus.ThirdBadge ? $"{picture}-grey" : picture);

    /// <summary>
    /// The clamp keeps odd values within the list: 5 still gets the gold rim, and -1 gets none.
    /// </summary>
    public Sprite? GetBadgeBorderSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) =>
        rims[Math.Clamp(status.GetCurrentRewardStatusValue(), 0, rims.Length - 1)] is { } rim ? SteppedBadge.Load(rim) : null;

    public Color GetBadgeColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => (KTRWeeklyEventBadgeStatus)status.GetCurrentRewardStatusValue() switch
    {
        KTRWeeklyEventBadgeStatus.FirstBadge => Bronze,
        KTRWeeklyEventBadgeStatus.SecondBadge => silver,
        _ => Color.White,
    };

    public Color GetBadgeBorderColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => Color.White;
}
