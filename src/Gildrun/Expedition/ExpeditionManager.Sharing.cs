using Gildrun.Core;

namespace Gildrun.Expedition;

// The way goes on wherever the player is. What was earned or spent on several computers is counted once.
public sealed partial class ExpeditionManager
{
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        var merge = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud);
        coinPurse.MergeWith(merge);
        inventory.MergeWith(merge);
        dailyLogInBonus.MergeWith(newDataFromCloud);
        MergeHints(newDataFromCloud);
        // A gift that was found elsewhere is not there any more.
        giftLevel = Math.Max(giftLevel, newDataFromCloud.GetInt(GiftLevelKey, FirstGiftLevel));
        OpenLevels(Math.Min(newDataFromCloud.GetInt(HighestLevelKey, 1), HighestRestoredLevel));
        // No honest copy has one so far ahead, and nobody would ever come there.
        if (giftLevel > highestUnlockedLevel + maxLevelsTilNextNextReward) PlaceNextGift();
        if (!Logic.IsExpeditionDeal()) expeditionCurrentLevel = Math.Clamp(newDataFromCloud.GetInt(CurrentLevelKey, 1), expeditionCurrentLevel, highestUnlockedLevel);
    }
}
