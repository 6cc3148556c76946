/*
 * Keeps two tables, one of unlocked rewards by reward key and one of looks still to be seen by
 * look id, and switches the looks on or off to match. Unlocking goes through UnlockReward, which
 * updates both tables and the look together. Loading replaces both tables and then sets the looks
 * from them; merging from the cloud only adds unlocks. Both tables are saved as text by Write and
 * read back by Read.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>Which rewards the player has, and which of them they have not looked at yet. All others are kept from the choices.</summary>
public sealed partial class KTRVisualCustomizationUnlockableRewards : KTRISaveable
{
    const string UNLOCKABLE_REWARDS_KEY = "KTRVisualCustomizationUnlockableRewards";
    const string NEEDS_TO_BE_SEEN_REWARDS_KEY = "NeedsToBeSeenRewardsKey";

    readonly KTRVisualCustomizationReward[] rewardDefinitions = GildrunRewards.All;
    /// <summary>
    /// Holds keys of defined and of dynamic rewards alike; a key that is missing counts as locked.
    /// </summary>
    Dictionary<string, bool> unlockableRewards = [];

    /// <summary>By the numbers of the looks.</summary>
    Dictionary<string, bool> rewardsWhichNeedToBeSeen = [];

    public bool IsRewardUnlocked(KTRVisualCustomizationReward reward) => unlockableRewards.GetValueOrDefault(reward.rewardKey);

    public void UnlockReward(KTRVisualCustomizationReward reward)
    {
        // The unlock is recorded even if the game has no such look; the next two steps then do
        // nothing.
        unlockableRewards[reward.rewardKey] = true;
        UpdateRewardNeedsToBeSeenStatus(reward.GetCorrespondingCustomizationOption(), needsToBeSeen: true);
        reward.SetRewardStatus(true);
    }

    /// <summary>False when the player has it, or the game does not.</summary>
    public bool AttemptToUnlockCardBackReward(string rewardKey, bool showMessage)
    {
        // Only card back rewards are searched, so the key of another kind of reward also gives
        // false.
        if (GetRewardDefinition<KTRCardBackReward>(rewardKey) is not { } reward || IsRewardUnlocked(reward)) return false;

        if (showMessage) reward.ShowCardBackRewardMessagebox();
        UnlockReward(reward);
        return true;
    }

    /// <summary>What the player has already does not become new again.</summary>
    public void AttemptToUnlockDynamicReward(KTRVisualCustomizationRewardType type, int resourceId)
    {
        // A new object each time is fine, because rewards are compared by key and the same type
        // and id give the same key.
        var reward = new KTRDynamicReward(type, resourceId);
        if (!IsRewardUnlocked(reward)) UnlockReward(reward);
    }

    /// <summary>
    /// Searches the fixed definitions only, so the key of a dynamic reward gives null unless one is
    /// defined there.
    /// </summary>
    public T? GetRewardDefinition<T>(string rewardKey) where T : KTRVisualCustomizationReward =>
        rewardDefinitions.OfType<T>().FirstOrDefault(reward => reward.rewardKey == rewardKey);

    public void UpdateRewardNeedsToBeSeenStatus(KTRResourceDefinition? look, bool needsToBeSeen)
    {
        if (look is not null) rewardsWhichNeedToBeSeen[look.UniqueId.ToString()] = needsToBeSeen;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(UNLOCKABLE_REWARDS_KEY, Write(unlockableRewards));
        writer.SetString(NEEDS_TO_BE_SEEN_REWARDS_KEY, Write(rewardsWhichNeedToBeSeen));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        unlockableRewards = Read(reader, UNLOCKABLE_REWARDS_KEY);
        rewardsWhichNeedToBeSeen = Read(reader, NEEDS_TO_BE_SEEN_REWARDS_KEY);
        // Defined rewards come first, and those missing from the save are locked. Saved dynamic
        // ones follow and have the last word: with "gilt" locked but "DYNAMICREWARD%0%1000=1"
        // saved, card back 1000 is switched off and then on again.
        foreach (var reward in rewardDefinitions) reward.SetRewardStatus(IsRewardUnlocked(reward));
        foreach (var (key, isUnlocked) in unlockableRewards)
            if (KTRDynamicReward.SupportsRewardKey(key)) KTRDynamicReward.ParseRewardKey(key)?.SetRewardStatus(isUnlocked);
    }

    /// <summary>What was earned anywhere is earned here.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud)
    {
        // Entries with 0 are passed over, so the cloud can't take a reward away, and one already
        // held is not marked as new again.
        foreach (var (key, isUnlocked) in Read(newDataFromCloud, UNLOCKABLE_REWARDS_KEY))
            if (isUnlocked && GetRewardDefinition<KTRVisualCustomizationReward>(key) is { } reward && !IsRewardUnlocked(reward)) UnlockReward(reward);
    }

    /// <summary>
    /// Gives text such as "gilt=1,DYNAMICREWARD%1%7=0". Nothing is escaped, so keys must hold
    /// neither a comma nor an equals sign.
    /// </summary>
    static string Write(Dictionary<string, bool> entries) => string.Join(',', entries.Select(static entry => $"{entry.Key}={(entry.Value ? 1 : 0)}"));

    /// <summary>Damaged entries are left out, and of two with one key the first holds.</summary>
    static Dictionary<string, bool> Read(KTRIStorageReader reader, string storageKey)
    {
        var entries = new Dictionary<string, bool>();
        // From "gilt=1,=1,gilt=0" only gilt remains, as true: the second entry has no key and the
        // third comes too late. A missing save gives an empty table.
        foreach (var entry in (reader.GetString(storageKey, null) ?? "").Split(','))
            if (entry.Split('=', 2) is [{ Length: > 0 } key, var value]) entries.TryAdd(key, value.ToInt32(0) == 1);
        return entries;
    }
}
