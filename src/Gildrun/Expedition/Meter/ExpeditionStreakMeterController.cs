using System.Globalization;
using System.Text.Json;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;

namespace Gildrun.Expedition;

/// <summary>
/// Counts the pairs that are made without a draw in between, and says what they bring. Each step is remembered, so that it can be
/// taken back; who makes it again gets the same reward, and not another one.
/// </summary>
public sealed class ExpeditionStreakMeterController : KTRISaveable
{
    const string IndexKey = "meterRewardListIndexKey";
    const string RewardsKey = "meterRewardListKey";
    const string MovesKey = "movesListKey";
    const int FirstLevel = 3;

    static readonly KTRWeightedList<ExpeditionStreakMeterReward> rewardMeterRewards =
    [
        new() { rewardType = ExpeditionRewardType.ExtraCard, requiredStreak = 4, rewardAmount = 2, percentage = 45 },
        new() { rewardType = ExpeditionRewardType.Coins, requiredStreak = 5, rewardAmount = 50, percentage = 40 },
        new() { rewardType = ExpeditionRewardType.Wildcard, requiredStreak = 6, rewardAmount = 1, percentage = 15 },
    ];

    List<ExpeditionStreakMeterReward> rewards = [];
    List<ExpeditionStreakMove> moves = [];
    int rewardIndex;

    /// <summary>The most pairs that any reward asks for.</summary>
    public static int MostPairs { get; } = rewardMeterRewards.Max(static reward => reward.requiredStreak);

    /// <summary>What the player works towards; the first levels have nothing of the kind.</summary>
    public ExpeditionStreakMeterReward? currentMeterReward => rewards.ElementAtOrDefault(rewardIndex);

    public int currentStreak => moves is [.., var last] ? last.currentStreak : 0;

    /// <summary>Those of the present streak, the first one first.</summary>
    public IEnumerable<KTRCard.SuitColor> StreakColors => moves.TakeLast(currentStreak).Select(static move => move.suitColor);

    public void StartNewStreakDeal(int level)
    {
        rewards.Clear();
        moves.Clear();
        rewardIndex = 0;
        if (level >= FirstLevel) rewards.Add(rewardMeterRewards.GetRandomItem()!);
    }

    /// <summary>Returns what the pair has brought, if it has filled the meter.</summary>
    public EarnedReward? CountMatch(KTRCard.SuitColor color)
    {
        if (currentMeterReward is not { } reward) return null;

        AddStep(color, currentStreak + 1);
        if (currentStreak < reward.requiredStreak) return null;

        var earned = GetEarned(reward);
        if (++rewardIndex == rewards.Count) rewards.Add(rewardMeterRewards.GetRandomItem()!);
        AddStep(KTRCard.SuitColor.None, 0);
        GildrunAnalyticsManager.gameInstance.QueueEvent(AnalyticsServices.FlurryAndTD, "Reward_Meter_Earned", new Dictionary<string, string>
        {
            ["parameter_rewardmeter_gained"] = earned.Type == ExpeditionRewardType.ExtraCard ? "NormalCard" : earned.Type.ToString(),
            ["parameter_rewardmeter_amount"] = earned.Amount.ToString(CultureInfo.InvariantCulture),
            ["parameter_reward_meter_doubled"] = earned.IsDoubled.ToString(),
        });
        return earned;
    }

    /// <summary>A draw ends the streak.</summary>
    public void CountDraw()
    {
        if (currentMeterReward is not null) AddStep(KTRCard.SuitColor.None, 0);
    }

    /// <summary>Takes the last step back. Returns what it had brought.</summary>
    public EarnedReward? Undo()
    {
        if (moves.Count == 0) return null;

        moves.RemoveAt(moves.Count - 1);
        if (rewardIndex == 0 || moves is not [.., var last] || last.currentStreak != last.requiredStreak) return null;

        var earned = GetEarned(rewards[--rewardIndex]);
        moves.RemoveAt(moves.Count - 1);
        return earned;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(IndexKey, rewardIndex);
        writer.SetString(RewardsKey, RecordText.Write(rewards));
        writer.SetString(MovesKey, RecordText.Write(moves));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        rewards = Load<ExpeditionStreakMeterReward>(reader, RewardsKey);
        moves = Load<ExpeditionStreakMove>(reader, MovesKey);
        rewardIndex = Math.Clamp(reader.GetInt(IndexKey, 0), 0, Math.Max(0, rewards.Count - 1));
    }

    void AddStep(KTRCard.SuitColor color, int streak) =>
        moves.Add(new() { suitColor = color, currentStreak = streak, requiredStreak = currentMeterReward!.requiredStreak });

    EarnedReward GetEarned(ExpeditionStreakMeterReward reward)
    {
        var earned = new EarnedReward(reward.rewardType, reward.rewardAmount, [.. StreakColors]);
        return earned.IsDoubled ? earned with { Amount = 2 * reward.rewardAmount } : earned;
    }

    static List<T> Load<T>(KTRIStorageReader reader, string key)
    {
        try
        {
            return reader.GetString(key, "") is { Length: > 0 } text ? RecordText.Read<List<T>>(text) ?? [] : [];
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
            return [];
        }
    }
}
