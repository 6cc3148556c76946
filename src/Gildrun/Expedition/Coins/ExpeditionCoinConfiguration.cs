using System.Globalization;
using Gildrun.Ads;

namespace Gildrun.Expedition;

/// <summary>
/// What the expedition pays, and what things cost there. "dotnet run -c Release --project tests/Solver expedition" lets a player
/// who is made up travel with these numbers, and shows what becomes of their coins.
/// </summary>
public sealed class ExpeditionCoinConfiguration : DataAsset
{
    /// <summary>By level; the last ones count from there on.</summary>
    public LevelPrices[] prices =
    [
        new(LastLevel: 10, Start: 150, Undo: 40, WildCard: 180, Recycle: 120, AddCards: [100, 180, 280]),
        new(LastLevel: 40, Start: 320, Undo: 50, WildCard: 200, Recycle: 140, AddCards: [110, 200, 320]),
        new(LastLevel: 100, Start: 400, Undo: 55, WildCard: 220, Recycle: 160, AddCards: [120, 220, 360]),
        new(LastLevel: int.MaxValue, Start: 400, Undo: 60, WildCard: 240, Recycle: 180, AddCards: [130, 240, 400]),
    ];

    /// <summary>For each pair since the last draw: the first, the second and so on. Later ones bring as much as the last.</summary>
    public int[] CoinsRewardedForMatch = [12, 14, 16, 18, 21, 24, 27, 30];

    /// <summary>For the first cleared row, the second and so on.</summary>
    public int[] RewardedCoinsForClearedRows = [10, 15, 20, 25, 30, 40, 50];

    /// <summary>For each card that a won level leaves in the stock.</summary>
    public int CoinsRewardedForRemainingStockpile = 5;

    /// <summary>In a gift on the way.</summary>
    public int intermediateRewardCurrency = 400;

    /// <summary>For a short break. So many can be had in so many seconds.</summary>
    public int CoinsRewardedForAd = 300;
    public int RewardedAdsAllowedBeforeCooldown = 3;
    public int RewardedAdsForCoinsCooldownSeconds = 3600;

    /// <summary>The first level is a gift.</summary>
    public int GetPlayerLevelCoinCost(int level) => level == 1 ? 0 : PricesFor(level).Start;

    public int GetPriceForInventoryItem(InventoryItemType item, int level) => item switch
    {
        InventoryItemType.Undo => PricesFor(level).Undo,
        InventoryItemType.WildCard => PricesFor(level).WildCard,
        _ => PricesFor(level).Recycle,
    };

    /// <param name="draws">How often they were bought in this level.</param>
    public int GetExtraCardsCost(int draws, int level) => At(PricesFor(level).AddCards, draws);

    /// <param name="streak">How many pairs went before since the last draw.</param>
    public int GetCoinsRewardedForMatch(int streak) => Multiply(At(CoinsRewardedForMatch, streak));

    public int GetCoinsRewardedForRemainingStockpile() => Multiply(CoinsRewardedForRemainingStockpile);

    /// <summary>For the rows between two counts of cleared ones.</summary>
    public int GetRewardedCoinsForClearedRows(int before, int after)
    {
        var coins = 0;
        for (var row = before; row < after; row++) coins += Multiply(At(RewardedCoinsForClearedRows, row));
        return coins;
    }

    LevelPrices PricesFor(int level) => Array.Find(prices, range => level <= range.LastLevel) ?? prices[^1];

    static int At(int[] values, int index) => values[Math.Min(index, values.Length - 1)];

    static int Multiply(int coins) => (int)MathF.Ceiling(coins * GetEarningsMultiplierValue());

    static float GetEarningsMultiplierValue() =>
        float.TryParse(KTRAdManager.instance.GetAdParamString("EarningMultiplier", ""), CultureInfo.InvariantCulture, out var value) && value > 0 && float.IsFinite(value) ? value : 1;
}
