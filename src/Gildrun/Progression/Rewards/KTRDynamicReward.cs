/*
 * Builds a reward from a type and a look's id, and packs both into the key, so the reward can be
 * rebuilt from a saved key without an entry in a table. ParseRewardKey reverses what the
 * constructor writes.
 */
using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using static Gildrun.Progression.KTRVisualCustomizationRewardType;

namespace Gildrun.Progression;

/// <summary>Any look as a reward: its key says which one.</summary>
public sealed class KTRDynamicReward(KTRVisualCustomizationRewardType type, int resourceId)
    : KTRVisualCustomizationReward(string.Create(CultureInfo.InvariantCulture, $"{SAVE_PREFIX}{SPLITTER}{(int)type}{SPLITTER}{resourceId}"))
{
    /// <summary>
    /// Saved keys hold this prefix and the splitter: card back 1000 becomes "DYNAMICREWARD%0%1000".
    /// Changing either makes keys already saved unreadable.
    /// </summary>
    const string SAVE_PREFIX = "DYNAMICREWARD";
    const char SPLITTER = '%';

    public override KTRResourceDefinition? GetCorrespondingCustomizationOption() => type switch
    {
        CardBack => Options.GetCardBackForId(resourceId),
        Background => Options.GetBackgroundForId(resourceId),
        CardFace => Options.GetCardFaceForId(resourceId),
        _ => null,
    };

    /// <summary>
    /// Looks at the prefix alone. "DYNAMICREWARD%9%5" passes here, but ParseRewardKey returns null
    /// for it, as 9 is no known type.
    /// </summary>
    public static bool SupportsRewardKey(string key) => key.StartsWith(SAVE_PREFIX, StringComparison.Ordinal);

    /// <summary>Null when the key is damaged.</summary>
    public static KTRDynamicReward? ParseRewardKey(string key)
    {
        if (key.Split(SPLITTER) is [SAVE_PREFIX, var kind, var number]
            && int.TryParse(kind, CultureInfo.InvariantCulture, out var type) && (KTRVisualCustomizationRewardType)type is CardBack or Background or CardFace
            && int.TryParse(number, CultureInfo.InvariantCulture, out var id)) return new((KTRVisualCustomizationRewardType)type, id);

        KTRLogger.LogErrorFormat("KTRDynamicReward, no look has the key {0}.", key);
        return null;
    }
}
