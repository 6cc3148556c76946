using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Customization;

/// <summary>
/// Chooses how the cards celebrate, and remembers what the player has seen. Animations are collected pack by pack: those of later
/// packs come when the present one is complete.
/// </summary>
public sealed partial class KTRWinningAnimations(KTRWinningAnimationsList winningAnimationsList) : KTRISaveable
{
    const string UNLOCKED_WINNING_ANIMATIONS_KEY = "UNLOCKED_WINNING_ANIMATIONS";
    const string NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY = "NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK";
    const char UNLOCKED_WINNING_ANIMATIONS_DELIMITER = ',';

    const int UsualWinsToGuarantee = 20;

    // Saved in place of a number by who wants a new animation to come next.
    const int NewOneIsDue = -1;

    readonly KTRWeightedList<KTRWinningAnimationObject> weightedWinningAnimations = new(winningAnimationsList.winningAnimationObjects);
    readonly HashSet<string> unlockedWinningAnimations = [];
    int numWinsSinceLastWinningAnimationUnlock;

    KTRWinningAnimationPack[] Packs => winningAnimationsList.winningAnimationPacks;

    /// <summary>After so many wins without a new animation, the next one is new; never, when it is negative.</summary>
    static int NumWinsToGuaranteeNewWinningAnimationUnlock => KTRAdManager.instance.GetAdParamInt("WinAnimCollectionGuarantee", UsualWinsToGuarantee);

    public bool HasWinningAnimationBeenCollected(string name) => unlockedWinningAnimations.Contains(name);

    /// <summary>For the next win.</summary>
    public KTRWinningAnimationObject ChooseAnimation()
    {
        var current = GetCurrentWinningAnimationPackIndex();
        KTRWinningAnimationObject[] uncollected = [.. Packs[current].winningAnimations.Where(animation => !HasWinningAnimationBeenCollected(animation.name))];
        if (uncollected.Length == 0) return weightedWinningAnimations.GetRandomItem()!;

        var (wins, guarantee) = (numWinsSinceLastWinningAnimationUnlock, NumWinsToGuaranteeNewWinningAnimationUnlock);
        if (wins == NewOneIsDue || guarantee >= 0 && wins >= guarantee) return uncollected.SelectRandom()!;

        return Packs[..(current + 1)].SelectMany(static pack => pack.winningAnimations).ToArray().SelectRandom()!;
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
        var incomplete = Array.FindIndex(Packs, pack => !Array.TrueForAll(pack.winningAnimations, animation => HasWinningAnimationBeenCollected(animation.name)));
        return incomplete >= 0 ? incomplete : Packs.Length - 1;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(UNLOCKED_WINNING_ANIMATIONS_KEY,
            string.Concat(unlockedWinningAnimations.Select(static name => name + UNLOCKED_WINNING_ANIMATIONS_DELIMITER)));
        writer.SetInt(NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY, numWinsSinceLastWinningAnimationUnlock);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        unlockedWinningAnimations.Clear();
        unlockedWinningAnimations.UnionWith(ReadNames(reader));
        numWinsSinceLastWinningAnimationUnlock = reader.GetInt(NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK_KEY, 0);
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
        var (packs, rest) = Math.DivRem(collected, Packs[0].winningAnimations.Length);
        if (rest == 0) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "StepCompleted", "stepcompleted", $"animationpack_{packs}");
    }
}
