namespace Gildrun.Expedition;

/// <summary>The coins of one pair, and what it has brought by filling the streak meter. All of it is the player's already; coins are seen when they reach the counter.</summary>
public sealed class MatchEarnings
{
    public MatchEarnings(GildrunCoinPurse purse, int forPair, int forRows, EarnedReward? reward)
    {
        (Total, Reward) = (forPair + forRows, reward);
        purse.AddRewardedCoins(CoinRewardSource.CardMatch, forPair);
        purse.AddRewardedCoins(CoinRewardSource.RowClear, forRows);
        (PairFlight, RowFlight) = (purse.CreateTransaction(forPair), purse.CreateTransaction(forRows));
        if (reward is not { Type: ExpeditionRewardType.Coins, Amount: var coins }) return;

        purse.AddRewardedCoins(CoinRewardSource.CardMatch, coins);
        RewardFlight = purse.CreateTransaction(coins);
    }

    public int Total { get; }
    public EarnedReward? Reward { get; }

    public CurrencyTransaction PairFlight { get; }
    public CurrencyTransaction RowFlight { get; }
    public CurrencyTransaction? RewardFlight { get; }
}
