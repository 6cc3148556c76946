using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;

namespace Gildrun.Expedition;

/// <summary>The player's coins, and what the present level has brought and cost.</summary>
public sealed class GildrunCoinPurse : KTRISaveable
{
    public const int NEW_PLAYER_COINS = 5000;

    const string CoinAmountKey = "coinAmount";

    readonly List<CurrencyTransaction> currencyTransactions = [];

    /// <summary>Another number is to be shown.</summary>
    public KTREvent onCurrencyUpdate { get; } = new();

    public int CoinAmount { get; private set; } = NEW_PLAYER_COINS;

    /// <summary>Without those that still fly.</summary>
    public int ShownAmount => Math.Max(0, CoinAmount - currencyTransactions.Sum(static coins => coins.InFlight));

    public int coinsEarnedForCurrentExpeditionLevel { get; private set; }
    public int coinsSpentOnCurrentExpeditionLevel { get; private set; }

    /// <summary>They are the player's at once. Those of the table and of the day belong to the present level.</summary>
    public void AddRewardedCoins(CoinRewardSource source, int amount)
    {
        AddCoins(amount);
        if (source is not (CoinRewardSource.DoubleLevelCoins or CoinRewardSource.WatchVideoForCoins or CoinRewardSource.IntermediateReward))
            coinsEarnedForCurrentExpeditionLevel += amount;
        // There are many pairs, and the chests of the days say more.
        if (amount > 0 && source is not (CoinRewardSource.CardMatch or CoinRewardSource.DailyRewardBonus or CoinRewardSource.DoubleDailyRewardBonus))
            ReportEarned(source.ToString(), amount);
    }

    public static void ReportEarned(string location, int amount) =>
        GildrunAnalyticsManager.gameInstance.QueueEvent(AnalyticsServices.FlurryAndTD, "Currency_Earned", new Dictionary<string, string>
        {
            ["parameter_num_currency_earned"] = amount.ToString(CultureInfo.InvariantCulture),
            ["parameter_currency_location_earned"] = location,
        });

    /// <summary>Takes back what an undone move had brought.</summary>
    public void RemoveRewardedCoins(int amount)
    {
        AddCoins(-amount);
        coinsEarnedForCurrentExpeditionLevel = Math.Max(0, coinsEarnedForCurrentExpeditionLevel - amount);
    }

    /// <summary>False when there are too few. Then none is spent.</summary>
    public bool SpendCoins(int cost, CoinSpentSource source)
    {
        if (CoinAmount < cost) return false;

        CoinAmount -= cost;
        coinsSpentOnCurrentExpeditionLevel += cost;
        Count("lifetimeCurrencySpent", cost);
        onCurrencyUpdate.Trigger();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "Currency_Spent", new Dictionary<string, string>
        {
            ["parameter_num_currency_spent"] = cost.ToString(CultureInfo.InvariantCulture),
            ["parameter_currency_location_spent"] = source.ToString(),
        });
        return true;
    }

    /// <summary>For a player who has lost them: never takes any.</summary>
    public void RestoreCoins(int amount)
    {
        CoinAmount = Math.Max(CoinAmount, amount);
        onCurrencyUpdate.Trigger();
    }

    /// <summary>A new level begins.</summary>
    public void ResetTrackedCoins()
    {
        coinsEarnedForCurrentExpeditionLevel = coinsSpentOnCurrentExpeditionLevel = 0;
        LandAll();
    }

    /// <summary>Hides coins that were added until they have flown to where they are shown.</summary>
    public CurrencyTransaction CreateTransaction(int amount)
    {
        var transaction = new CurrencyTransaction(amount, HandleLanding);
        if (amount > 0) currencyTransactions.Add(transaction);
        onCurrencyUpdate.Trigger();
        return transaction;
    }

    /// <summary>What still flies is counted: the coins of all moves are seen, or none of them.</summary>
    public void LandAll()
    {
        while (currencyTransactions is [.., var last]) last.Complete();
    }

    /// <summary>What other computers have earned and spent, too. New players get their first coins but once.</summary>
    public void MergeWith(KTRDataMergeReader cloud)
    {
        CoinAmount = Math.Max(0, cloud.GetMergedInt(MergeStrategy.Delta, CoinAmount, CoinAmountKey, NEW_PLAYER_COINS));
        onCurrencyUpdate.Trigger();
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        CoinAmount = kept.Keep(CoinAmountKey, CoinAmount, -1) is >= 0 and var coins ? coins : NEW_PLAYER_COINS;
        coinsEarnedForCurrentExpeditionLevel = kept.Keep("coinsAwardedForCurrentLevel", coinsEarnedForCurrentExpeditionLevel);
        coinsSpentOnCurrentExpeditionLevel = kept.Keep("coinsSpentOnCurrentLevel", coinsSpentOnCurrentExpeditionLevel);
    }

    void AddCoins(int amount)
    {
        CoinAmount = (int)Math.Clamp((long)CoinAmount + amount, 0, int.MaxValue);
        Count("lifetimeCurrencyEarned", amount);
        onCurrencyUpdate.Trigger();
    }

    void HandleLanding(CurrencyTransaction transaction)
    {
        if (transaction.InFlight == 0) currencyTransactions.Remove(transaction);
        onCurrencyUpdate.Trigger();
    }

    static void Count(string record, int amount) => GameManager.instance.gameLogic.stats.GetRecord<KTRStatistics.CumulativeRecord>(record)!.Update(amount);
}
