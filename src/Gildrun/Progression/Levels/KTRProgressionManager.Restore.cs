using Gildrun.Core;

namespace Gildrun.Progression;

// Players who lost their level get it back with a link.
public partial class KTRProgressionManager
{
    // Shared with whoever writes the links.
    const string RESTORE_MD5_SALT = "6f0b92d5e1a74c38";

    // More would count for minutes, and no longer fit the numbers.
    internal const int HighestRestoredLevel = 100_000;

    /// <summary>Raises the player to a level if the hash is that of its text. Nobody falls back.</summary>
    public void AttemptRestoreFromUrl(string levelText, string hash)
    {
        if (!KTRUtil.IsSigned(levelText, hash, RESTORE_MD5_SALT, "Progression restore hash code does not match. Restore level = {0}, restore hash = {1}.")) return;

        var level = levelText.ToInt32(-1);
        if (level is < 1 or > HighestRestoredLevel)
        {
            KTRLogger.LogErrorFormat("Progression restore level is out of range. Restore level = {0}.", levelText);
            return;
        }
        if (GetPlayerLevel() >= level) return;

        AddExpToPlayer(GetTotalExperiencePointsNeededForLevel((uint)level) - GetTotalPlayerExp(), doQueueDelta: false, allowUpdateNewTitleList: true);
        MarkAllTitlesAsSeen();
    }
}
