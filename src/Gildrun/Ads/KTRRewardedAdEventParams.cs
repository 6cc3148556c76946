namespace Gildrun.Ads;

/// <summary>What a feature tells of a video that it offers: where, and what it is worth. Reported with each step.</summary>
public sealed class KTRRewardedAdEventParams(string gameLocation, string rewardType, int rewardAmount)
{
    public Dictionary<string, object?> ToDictionary() => new()
    {
        ["Entry_Point"] = gameLocation,
        ["Reward_Detail"] = $"{rewardType}_{rewardAmount}",
        ["Gained_Reward"] = rewardAmount,
    };
}
