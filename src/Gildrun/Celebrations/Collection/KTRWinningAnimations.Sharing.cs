using Gildrun.Core;

namespace Gildrun.Celebrations;

// The collection follows the player to other devices, and support can give lost packs back.
public sealed partial class KTRWinningAnimations
{
    // Shared with whoever writes the links.
    const string WINNING_ANIM_PACKS_RESTORE_MD5_SALT = "3e8c51f7a09d26";

    /// <summary>What was seen anywhere has been seen.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud)
    {
        unlockedWinningAnimations.UnionWith(ReadNames(newDataFromCloud));
        hasShownWinningAnimationCollectionNewFeaturePrompt |= newDataFromCloud.GetBool(HAS_SHOWN_WINNING_ANIMATION_COLLECTION_NEW_FEATURE_PROMPT_KEY, false);
    }

    public void ResetPlayerAccountData()
    {
        unlockedWinningAnimations.Clear();
        hasShownWinningAnimationCollectionNewFeaturePrompt = false;
    }

    /// <summary>Gives back as many packs as the link says, if the hash is that of its text.</summary>
    public void AttemptWinningAnimPackRestoreFromUrl(string packsText, string hash)
    {
        if (!KTRUtil.IsSigned(packsText, hash, WINNING_ANIM_PACKS_RESTORE_MD5_SALT, "Pack restore hash code does not match. Packs to restore = {0}, restore hash = {1}.")) return;

        var count = packsText.ToInt32(-1);
        if (count < 1 || count > winningAnimationPacks.Length)
        {
            KTRLogger.LogErrorFormat("Skipping Pack Restore: Number of packs to restore is out of range. Restore packs = {0}.", packsText);
            return;
        }
        foreach (var pack in winningAnimationPacks[..count]) unlockedWinningAnimations.UnionWith(pack.winningAnimations.Select(static animation => animation.name));
        hasShownWinningAnimationCollectionNewFeaturePrompt = true;
    }
}
