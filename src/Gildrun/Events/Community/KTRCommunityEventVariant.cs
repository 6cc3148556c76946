namespace Gildrun.Events;

/// <summary>One of the themes from which the player chooses.</summary>
/// <param name="tierRewards">What each step of the total brings.</param>
public sealed record KTRCommunityEventVariant(string variantId, string displayName, KTRCommunityEventTierReward[][] tierRewards)
{
    /// <summary>Those that can be shown. A step that brings several is a surprise.</summary>
    public IEnumerable<KTRCommunityEventTierReward> GetPreviewDefinitionsForRewards() =>
        tierRewards.Where(static rewards => rewards.Length == 1).Select(static rewards => rewards[0]);
}
