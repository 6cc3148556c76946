using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRBrainTrainingEventInstance
{
    const string TierKey = "CurrentTier";
    const string MiniGamesKey = "TotalMiniGamesCompleted";
    const string PendingBadgeKey = "HasPendingBadgeAnimation";
    const string TiersKey = "eventTierPointsConfig";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        eventProgress = GetEventProgress();
        base.SaveMyData(writer);
        writer.SetInt(TierKey, (int)currentTier);
        cardGame.SaveMyData(writer);
        miniGame.SaveMyData(writer);
        writer.SetInt(MiniGamesKey, totalMiniGamesCompleted);
        writer.SetBool(PendingBadgeKey, hasPendingBadgeAnimation);
        writer.SetString(TiersKey, string.Concat(brainTrainingTiers.Select(static tier =>
            string.Create(CultureInfo.InvariantCulture, $"{(int)tier.badgeTierLevel},{tier.cardGamePointsRequired},{tier.miniGamePointsRequired};"))));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        currentTier = (KTRBrainTrainingEventBadgeTier)Math.Clamp(reader.GetInt(TierKey, 1), 1, (int)MAX_TIER);
        cardGame.LoadMyData(reader);
        miniGame.LoadMyData(reader);
        totalMiniGamesCompleted = reader.GetInt(MiniGamesKey, 0);
        hasPendingBadgeAnimation = reader.GetBool(PendingBadgeKey, false);
        brainTrainingTiers = ReadTiers(reader.GetString(TiersKey, ""));
    }

    /// <summary>None when anything is wrong with them: the usual ones count then.</summary>
    static KTRBrainTrainingEventTierPointsConfig[] ReadTiers(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];

        var tiers = text.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(ReadTier).ToArray();
        // One for each badge, in their order.
        if (tiers.Length == (int)MAX_TIER && tiers.Select(static (tier, i) => tier is not null && (int)tier.badgeTierLevel == i + 1).All(static isRight => isRight)) return tiers!;

        KTRLogger.LogErrorFormatAsException("Unable to parse brain training point threshold - invalid tier points data: {0}", text);
        return [];
    }

    static KTRBrainTrainingEventTierPointsConfig? ReadTier(string text)
    {
        var numbers = text.Split(',').Select(static number => int.TryParse(number, CultureInfo.InvariantCulture, out var read) ? read : 0).ToArray();
        return numbers is [var tier, > 0 and var card, > 0 and var mini] ? new((KTRBrainTrainingEventBadgeTier)tier, card, mini) : null;
    }
}
