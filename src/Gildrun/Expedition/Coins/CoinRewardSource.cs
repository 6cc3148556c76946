namespace Gildrun.Expedition;

/// <summary>What brings coins. Most are reported by these names.</summary>
public enum CoinRewardSource
{
    CardMatch = 0, RowClear = 1, RemainingStockpile = 2, DoubleLevelCoins = 3, WatchVideoForCoins = 4,
    DailyRewardBonus = 6, IntermediateReward = 7, DoubleDailyRewardBonus = 8,
}
