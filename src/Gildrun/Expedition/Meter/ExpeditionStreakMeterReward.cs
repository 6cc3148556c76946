using Gildrun.Core;

namespace Gildrun.Expedition;

/// <summary>What so many pairs without a draw in between bring.</summary>
public sealed class ExpeditionStreakMeterReward : KTRIWeightedItem
{
    public ExpeditionRewardType rewardType;
    public int requiredStreak;
    public int rewardAmount;

    /// <summary>How often it comes, of a hundred times.</summary>
    public int percentage;

    public int weight => percentage;
}
