using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Celebrations;

/// <summary>
/// Chooses how the cards celebrate, and remembers what the player has seen. Animations are collected pack by pack: those of later
/// packs come when the present one is complete.
/// </summary>
public sealed partial class KTRWinningAnimations(KTRWinningAnimationsList winningAnimationsList) : KTRISaveable
{
    const string UNLOCKED_WINNING_ANIMATIONS_KEY = "UNLOCKED_WINNING_ANIMATIONS";
    const string HAS_SHOWN_WINNING_ANIMATION_COLLECTION_NEW_FEATURE_PROMPT_KEY = "HAS_SHOWN_WINNING_ANIMATION_COLLECTION_NEW_FEATURE_PROMPT";
    const char UNLOCKED_WINNING_ANIMATIONS_DELIMITER = ',';

    const int UsualWinsToGuarantee = 20;

    // Saved in place of a number by a player who wants a new animation to come next.
    const int NewOneIsDue = -1;

    readonly KTRWeightedList<KTRWinningAnimationObject> weightedWinningAnimations = new(winningAnimationsList.winningAnimationObjects);
    readonly HashSet<string> unlockedWinningAnimations = [];
    int numWinsSinceLastWinningAnimationUnlock;

    public KTRWinningAnimationPack[] winningAnimationPacks => winningAnimationsList.winningAnimationPacks;

    /// <summary>The player was told that there is a collection.</summary>
    public bool hasShownWinningAnimationCollectionNewFeaturePrompt { get; set; }

    /// <summary>The player has seen at least once how an animation joins the collection.</summary>
    public bool hasShownWinningAnimationCollectionPopup { get; set; }

    /// <summary>After so many wins without a new animation, the next one is new; never, when it is negative.</summary>
    static int NumWinsToGuaranteeNewWinningAnimationUnlock => KTRAdManager.instance.GetAdParamInt("WinAnimCollectionGuarantee", UsualWinsToGuarantee);

    public bool HasWinningAnimationBeenCollected(string name) => unlockedWinningAnimations.Contains(name);

    /// <summary>For the player's support, as are the next two.</summary>
    public string lastAnimationPlayedDescription { get; set; } = "";
    public string GetAnimationPacksCollectedDescription() => $"{GetCurrentWinningAnimationPackIndex() + 1}/{winningAnimationPacks.Length}";
    public string GetWinningAnimationsCollectedDescription() => $"{unlockedWinningAnimations.Count}/{winningAnimationsList.winningAnimationObjects.Length}";

    /// <summary>For the next win.</summary>
    public KTRWinningAnimationObject ChooseAnimation()
    {
        var current = GetCurrentWinningAnimationPackIndex();
        KTRWinningAnimationObject[] uncollected =
            [.. winningAnimationPacks[current].winningAnimations.Where(animation => !HasWinningAnimationBeenCollected(animation.name))];
        if (uncollected.Length == 0) return weightedWinningAnimations.GetRandomItem()!;

        var (wins, guarantee) = (numWinsSinceLastWinningAnimationUnlock, NumWinsToGuaranteeNewWinningAnimationUnlock);
        if (wins == NewOneIsDue || guarantee >= 0 && wins >= guarantee) return uncollected.SelectRandom()!;

        return winningAnimationPacks[..(current + 1)].SelectMany(static pack => pack.winningAnimations).ToArray().SelectRandom()!;
    }

    /// <summary>True when the player had not seen it before.</summary>
    public bool HandleWinningAnimationPlayed(string name)
    {
        if (!unlockedWinningAnimations.Add(name))
        {
            numWinsSinceLastWinningAnimationUnlock++;
            return false;
        }
        numWinsSinceLastWinningAnimationUnlock = 0;
        ReportCollected(name);
        return true;
    }

    /// <summary>The first pack that is not complete, or the last one.</summary>
    public int GetCurrentWinningAnimationPackIndex()
    {
        var incomplete = Array.FindIndex(winningAnimationPacks, pack =>
            !Array.TrueForAll(pack.winningAnimations, animation => HasWinningAnimationBeenCollected(animation.name)));
        return incomplete >= 0 ? incomplete : winningAnimationPacks.Length - 1;
    }

    /// <summary>-1 for an animation that belongs to no pack.</summary>
    public int GetWinningAnimationPackIndexWithAnimation(string name) =>
        Array.FindIndex(winningAnimationPacks, pack => Array.Exists(pack.winningAnimations, animation => animation.name == name));

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(UNLOCKED_WINNING_ANIMATIONS_KEY,
            string.Concat(unlockedWinningAnimations.Select(static name => name + UNLOCKED_WINNING_ANIMATIONS_DELIMITER)));
        Keep(new(writer));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        unlockedWinningAnimations.Clear();
        unlockedWinningAnimations.UnionWith(ReadNames(reader));
        Keep(new(reader));
    }

    void Keep(KeptValues kept)
    {
        numWinsSinceLastWinningAnimationUnlock = kept.Keep("NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK", numWinsSinceLastWinningAnimationUnlock);
        hasShownWinningAnimationCollectionNewFeaturePrompt =
            kept.Keep(HAS_SHOWN_WINNING_ANIMATION_COLLECTION_NEW_FEATURE_PROMPT_KEY, hasShownWinningAnimationCollectionNewFeaturePrompt);
        hasShownWinningAnimationCollectionPopup = kept.Keep("HAS_SHOWN_WINNING_ANIMATION_COLLECTION_POPUP", hasShownWinningAnimationCollectionPopup);
    }

    static string[] ReadNames(KTRIStorageReader reader) =>
        (reader.GetString(UNLOCKED_WINNING_ANIMATIONS_KEY, "") ?? "").Split(UNLOCKED_WINNING_ANIMATIONS_DELIMITER, StringSplitOptions.RemoveEmptyEntries);

    void ReportCollected(string name)
    {
        var collected = unlockedWinningAnimations.Count;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "RewardReceived", new Dictionary<string, string>
        {
            ["reward"] = name, ["total"] = collected.ToString(CultureInfo.InvariantCulture),
        });
        var (packs, rest) = Math.DivRem(collected, winningAnimationPacks[0].winningAnimations.Length);
        if (rest == 0) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "StepCompleted", "stepcompleted", $"animationpack_{packs}");
    }
}
