/*
 * Saves and loads one run of the event: the current tier, the points of both games, some flags,
 * and what the badges take. Keep serves both directions, since KeptValues is made from a writer or
 * from a reader. The tiers travel as one string, which ReadTiers splits and FindFault checks
 * before any of it counts. After a fault the list is empty, and GetBrainTrainingTiers falls back
 * on the definition.
 */
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRBrainTrainingEventInstance
{
    const string TierKey = "CurrentTier";
    const string TiersKey = "eventTierPointsConfig";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        // The points live in cardGame and miniGame, so their sum is brought up to date before the
        // base class saves.
        eventProgress = GetEventProgress();
        base.SaveMyData(writer);
        writer.SetInt(TierKey, (int)currentTier);
        cardGame.SaveMyData(writer);
        miniGame.SaveMyData(writer);
        Keep(new(writer));
        // Each tier becomes its number and its two requirements: a first badge for 5 and 12 points
        // is written as "1,5,12;".
        writer.SetString(TiersKey, string.Concat(brainTrainingTiers.Select(static tier =>
            string.Create(CultureInfo.InvariantCulture, $"{(int)tier.badgeTierLevel},{tier.cardGamePointsRequired},{tier.miniGamePointsRequired};"))));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Kept within 1 to 4, because GetRequired needs a tier that has an entry in the list.
        currentTier = (KTRBrainTrainingEventBadgeTier)Math.Clamp(reader.GetInt(TierKey, 1), 1, (int)MAX_TIER);
        cardGame.LoadMyData(reader);
        miniGame.LoadMyData(reader);
        Keep(new(reader));
        brainTrainingTiers = ReadTiers(reader.GetString(TiersKey, ""));
    }

    void Keep(KeptValues kept)
    {
        totalMiniGamesCompleted = kept.Keep("TotalMiniGamesCompleted", totalMiniGamesCompleted);
        hasPendingBadgeAnimation = kept.Keep("HasPendingBadgeAnimation", hasPendingBadgeAnimation);
        hasSeenEventPage = kept.Keep("HasSeenEventPage", hasSeenEventPage);
    }

    /// <summary>None when anything is wrong with them: the usual ones count then.</summary>
    static KTRBrainTrainingEventTierPointsConfig[] ReadTiers(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];

        // "1,5,12;2,10,24;" becomes [1, 5, 12] and [2, 10, 24]; the last semicolon leaves no empty
        // tier behind.
        var tiers = text.Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(static tier => tier.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(ReadNumber).ToArray()).ToArray();
        if (FindFault(tiers) is not { } fault)
            return [.. tiers.Select(static tier => new KTRBrainTrainingEventTierPointsConfig((KTRBrainTrainingEventBadgeTier)tier[0], tier[1], tier[2]))];

        KTRLogger.LogErrorFormatAsException("Unable to parse brain training point threshold - {0}", fault);
        return [];
    }

    static string? FindFault(int[][] tiers)
    {
        if (tiers.Length != (int)MAX_TIER) return $"data doesn't contain matching number of tiers {MAX_TIER}";
        // Has to come before the last check, which reads the first three numbers of each tier.
        if (Array.Exists(tiers, static tier => tier.Length != 3)) return "data per tier does not contain 3 entries!";

        // One for each badge, in their order.
        return tiers.Index().All(static tier => tier.Item[0] == tier.Index + 1 && tier.Item[1] > 0 && tier.Item[2] > 0) ? null : "invalid tier points data";
    }

    /// <summary>
    /// Text that is no number becomes 0, which FindFault refuses in all three places.
    /// </summary>
    static int ReadNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
