using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Expedition;

/// <summary>A way of numbered levels without end. Each is a fixed deal that costs coins, and pairs and cleared rows earn them.</summary>
public sealed partial class ExpeditionManager : KTRSingletonManagerBehaviour<ExpeditionManager>
{
    const int UsualExtraCards = 8;
    const string CurrentLevelKey = "ExpeditionCurrentLevel", HighestLevelKey = "ExpeditionHighestLevel", GiftLevelKey = "objectLevelKey";

    ExpeditionLevelDefinitions Levels => field ??= new();

    public GildrunCoinPurse coinPurse { get; } = new();
    public GildrunInventory inventory { get; } = new();
    public ExpeditionCoinConfiguration coinConfiguration { get; } = new();
    public ExpeditionStreakMeterController rewardMeterController { get; } = new();

    /// <summary>The level that was dealt last.</summary>
    public int expeditionCurrentLevel { get; private set; } = 1;

    /// <summary>The player can play all levels up to it.</summary>
    public int highestUnlockedLevel { get; private set; } = 1;

    bool wasLevelWonBefore;

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;

    public DailyLogInBonusManager dailyLogInBonus { get; } = new();
    public ExpeditionReminderPrompter reminderPrompter { get; } = new();

    /// <summary>The first level is played with the cards of its layout alone, and without undos.</summary>
    public bool ShouldEnableStockWaste() => expeditionCurrentLevel > 1;
    public bool AreUndosEnabled() => expeditionCurrentLevel > 1;

    /// <summary>On the second level they come with the sentence that explains them.</summary>
    public bool AreWildcardsEnabled() => expeditionCurrentLevel > 2 || expeditionCurrentLevel == 2 && HasSeen(SituationalHint.Wildcard);

    /// <summary>So many cards of the second deck lie under the stock, others each time.</summary>
    public static int GetExtraCardsValue() => KTRAdManager.instance.GetAdParamInt("ExtraCards", UsualExtraCards);

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        rewardMeterController.SaveMyData(writer);
        coinPurse.SaveMyData(writer);
        inventory.SaveMyData(writer);
        KeepLevels(new(writer));
        dailyLogInBonus.SaveMyData(writer);
        reminderPrompter.SaveMyData(writer);
        KeepVideos(new(writer));
        SaveHints(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        rewardMeterController.LoadMyData(reader);
        coinPurse.LoadMyData(reader);
        inventory.LoadMyData(reader);
        KeepLevels(new(reader));
        dailyLogInBonus.LoadMyData(reader);
        reminderPrompter.LoadMyData(reader);
        KeepVideos(new(reader));
        LoadHints(reader);
    }

    void KeepLevels(KeptValues kept)
    {
        expeditionCurrentLevel = Math.Max(1, kept.Keep(CurrentLevelKey, expeditionCurrentLevel, 1));
        highestUnlockedLevel = Math.Max(1, kept.Keep(HighestLevelKey, highestUnlockedLevel, 1));
        wasLevelWonBefore = kept.Keep("CurrentLevelHasBeenWon", wasLevelWonBefore);
        giftLevel = kept.Keep(GiftLevelKey, giftLevel, FirstGiftLevel);
    }
}
