using Gildrun.Core;

namespace Gildrun.Expedition;

// Coins and levels that support gives back with a signed link. Nobody loses any.
public sealed partial class ExpeditionManager
{
    const string COIN_RESTORE_MD5_SALT = "c5f1e90b7ad38";
    const string LEVEL_RESTORE_MD5_SALT = "7e2ad05c94b";

    // A mistyped one may lie far beyond the end of any map.
    const int HighestRestoredLevel = 100_000;

    public void AttemptCoinRestore(string code, string hash)
    {
        if (!KTRUtil.IsSigned(code, hash, COIN_RESTORE_MD5_SALT, "Coin restore hash code does not match. Restore coin = {0}, restore hash = {1}.")) return;

        var coins = code.ToInt32(-1);
        if (coins < 1) KTRLogger.LogErrorFormat("Restore coin amount is out of range. Restore coins = {0}.", coins);
        else coinPurse.RestoreCoins(coins);
    }

    public void AttemptLevelRestore(string code, string hash)
    {
        if (!KTRUtil.IsSigned(code, hash, LEVEL_RESTORE_MD5_SALT, "Level restore hash code does not match. Restore level = {0}, restore hash = {1}.")) return;

        var level = code.ToInt32(-1);
        if (level is < 1 or > HighestRestoredLevel) KTRLogger.LogErrorFormat("Restore level is out of range. Restore level = {0}.", level);
        else OpenLevels(level);
    }

    /// <summary>Up to this one, if it is not open yet.</summary>
    public void OpenLevels(int level)
    {
        if (level <= highestUnlockedLevel) return;

        highestUnlockedLevel = level;
        if (giftLevel <= level) PlaceNextGift();
        // An open map shows the new level.
        if (!IsSagaMapDisplayed) return;

        Hud.DismissViewImmediately(hub!);
        NavigateToSagaMap();
    }
}
