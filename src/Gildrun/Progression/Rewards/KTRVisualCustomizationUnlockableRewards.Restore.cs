using System.IO.Compression;
using System.Net;
using System.Text;
using Gildrun.Core;

namespace Gildrun.Progression;

// Players who lost their rewards get them back with a link.
public sealed partial class KTRVisualCustomizationUnlockableRewards
{
    // Shared with whoever writes the links.
    const string REWARDS_RESTORE_MD5_SALT = "k3w8f0zq5mt7h1c";

    // A few bytes can hold a text that fills the memory.
    const int LongestRestore = 10_000;

    /// <summary>Gives back the rewards whose keys are packed into the code, if the hash is that of the code.</summary>
    public void AttemptRewardRestoreAFromUrl(string code, string hash)
    {
        // The code knows no blanks: those were plus signs, which links can't keep.
        code = WebUtility.UrlDecode(code).Replace(' ', '+');
        if (!KTRUtil.IsSigned(code, hash, REWARDS_RESTORE_MD5_SALT, "Rewards restore hash code does not match. Rewards restore code = {0}, restore hash = {1}.")) return;

        var keys = Unpack(code);
        if (string.IsNullOrWhiteSpace(keys))
        {
            KTRLogger.LogErrorFormat("Rewards restore string empty after decompression. Rewards restore code = {0}, restore hash = {1}.", code, hash);
            return;
        }
        foreach (var key in keys.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (GetRewardDefinition<KTRVisualCustomizationReward>(key) is not { } reward)
                KTRLogger.LogError($"Rewards restore: could not find reward for key \"{key}\". Skipping...");
            else if (!IsRewardUnlocked(reward)) UnlockReward(reward);
        }
    }

    /// <summary>Null when that is no such code, or too much.</summary>
    static string? Unpack(string code)
    {
        try
        {
            using var packed = new GZipStream(new MemoryStream(Convert.FromBase64String(code)), CompressionMode.Decompress);
            var text = new byte[LongestRestore];
            var length = packed.ReadAtLeast(text, LongestRestore, throwOnEndOfStream: false);
            return length < LongestRestore ? Encoding.UTF8.GetString(text, 0, length) : null;
        }
        catch (Exception exception) when (exception is FormatException or InvalidDataException)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }
}
