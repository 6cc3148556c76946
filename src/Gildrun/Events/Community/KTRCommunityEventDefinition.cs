using Gildrun.Ads;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>
/// An event whose wins count together. The parameters of the ad library tell of it; their texts are saved, so that it is known at the
/// next start before they arrive. It is never changed: newer texts make a new definition.
/// </summary>
public sealed partial class KTRCommunityEventDefinition : KTRTimedEventDefinition, KTRISaveable
{
    const string CONFIG_KEY = "LastAdParamsConfigString";
    const string VARIANTS_KEY = "LastAdParamsVariantsString";

    /// <summary>By this number the server knows it.</summary>
    public int serverEventId { get; private set; } = 5;

    /// <summary>Whether players on all platforms count together.</summary>
    public bool usesSharedPlatform { get; private set; }

    public KTRCommunityEventVariant[] variants { get; private set; } = [];

    /// <summary>The total at which each step is reached.</summary>
    public List<int> tierRequirements { get; private set; } = [];

    /// <summary>For each day, with how many wins a player has helped as much as anyone can.</summary>
    public List<int> helperThresholdPerDay { get; private set; } = [];

    /// <summary>Sizes of the groups of best helpers that players can belong to.</summary>
    public List<int> helperRankingTiers { get; private set; } = [];

    /// <summary>What a game has to know to take part.</summary>
    public int minimumVersionCode { get; private set; } = 1;

    string lastAdParamsConfigString = "", lastAdParamsVariantsString = "";

    /// <summary>Everything saved of the event stands behind this.</summary>
    public string GetSaveLoadPrefix() => $"CommunityEvent_{eventId}_";

    public void LoadMyData(KTRIStorageReader reader)
    {
        lastAdParamsConfigString = reader.GetString(CONFIG_KEY, "") ?? "";
        lastAdParamsVariantsString = reader.GetString(VARIANTS_KEY, "") ?? "";
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        if (lastAdParamsConfigString != "") writer.SetString(CONFIG_KEY, lastAdParamsConfigString);
        if (lastAdParamsVariantsString != "") writer.SetString(VARIANTS_KEY, lastAdParamsVariantsString);
    }

    /// <summary>A finished event need not be known at the next start.</summary>
    public void ClearAdParamsCache() => lastAdParamsConfigString = lastAdParamsVariantsString = "";

    /// <summary>The event as the texts have it, or null when they don't make one.</summary>
    /// <param name="tryUpdateVariants">Off: the themes stay as they are.</param>
    /// <param name="useAdParams">Off: only the saved texts count.</param>
    public KTRCommunityEventDefinition? AttemptToGetAdParamsUpdatedDefinition(bool tryUpdateVariants, bool useAdParams)
    {
        var updated = (KTRCommunityEventDefinition)MemberwiseClone();
        (updated.eventBeforePlayableDayCount, updated.eventAfterPlayableDayCount) = (1, 1);
        if (tryUpdateVariants && !updated.AttemptUpdateVariants(Text("Variants", lastAdParamsVariantsString))) return null;

        return updated.AttemptUpdateConfig(Text("Config", lastAdParamsConfigString)) && updated.IsValid() ? updated : null;

        string Text(string name, string saved) =>
            useAdParams && KTRAdManager.instance.GetAdParamString(GetSaveLoadPrefix() + name, "") is { Length: > 0 } text ? text : saved;
    }
}
