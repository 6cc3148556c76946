using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Events;

// How far all players have come together, what that brings, and how much this player has helped.
public sealed partial class KTRCommunityEventData
{
    /// <summary>Shown to whoever has won at least one game, however large the step is.</summary>
    const float LeastProgress = 0.001f;

    public int GetNumberOfTiersCompleted() => CountTiers(serverData.cachedCommunityProgress);

    /// <summary>The number of steps that a total reaches.</summary>
    public int CountTiers(int total) => definition.tierRequirements.TakeWhile(requirement => requirement <= total).Count();

    /// <summary>From 0 to 1, which is only reached when all steps are.</summary>
    public float GetProgressTowardsNextTier(int total)
    {
        var (tiers, reached) = (definition.tierRequirements, CountTiers(total));
        if (reached == tiers.Count) return 1;

        var previous = reached > 0 ? tiers[reached - 1] : 0;
        var progress = (total - previous) / (float)(tiers[reached] - previous);
        return playerWins > 0 ? MathF.Max(progress, LeastProgress) : progress;
    }

    public KTRCommunityEventVariant? GetSelectedVariant() => Array.Find(definition.variants, variant => variant.variantId == variantSelected);

    /// <summary>In the player's language, if the game knows it.</summary>
    public static string NameOf(KTRCommunityEventVariant variant) =>
        KTRLocalization.GetSeveral("KTR." + variant.displayName).FirstOrDefault(variant.displayName);

    public string GetSelectedVariantName() => GetSelectedVariant() is { } variant ? NameOf(variant) : "";

    /// <summary>
    /// Gives the player what the steps so far bring, and in the end everything. To be called before anything tells of it; a look
    /// that the player has already stays as it is.
    /// </summary>
    public void UnlockRewardsIfNeeded()
    {
        var rewards = hasShownEventEndPopup
            ? definition.variants.SelectMany(static variant => variant.tierRewards)
            : GetSelectedVariant()?.tierRewards.Take(GetNumberOfTiersCompleted()) ?? [];
        foreach (var reward in rewards.SelectMany(static tier => tier)) reward.UnlockResource();
    }

    /// <summary>At the end everybody who took part gets everything.</summary>
    public void ForceAllRewardsUnlocked()
    {
        serverData.cachedCommunityProgress = Math.Max(serverData.cachedCommunityProgress, definition.tierRequirements[^1]);
        UnlockRewardsIfNeeded();
    }

    /// <summary>How much the player has helped, from 0 to 1: each day more is expected.</summary>
    /// <param name="argGetMax">The most that it ever was.</param>
    public float GetHelperPercentage(bool argGetMax)
    {
        var thresholds = definition.helperThresholdPerDay;
        var day = Math.Min((KTRDateTime.Today - definition.startDate).Days, (definition.endDate - definition.startDate).Days - 1);
        var percentage = MathF.Min(1, playerWins / (float)thresholds[Math.Clamp(day, 0, thresholds.Count - 1)]);
        maxHelperPercentage = MathF.Max(maxHelperPercentage, percentage);
        return argGetMax ? maxHelperPercentage : percentage;
    }

    /// <summary>Among how many best helpers the player is.</summary>
    public string GetHelperRankingTopPlayersNumberText(bool argGetMax)
    {
        int[] groups = [.. definition.helperRankingTiers.OrderDescending()];
        return groups[(int)(GetHelperPercentage(argGetMax) * (groups.Length - 1))].ToDelimitedString();
    }
}
