namespace Gildrun.Ads;

/// <summary>What a feature tells of a video that it offers: where, and what it is worth. Reported with each step.</summary>
public sealed class KTRRewardedAdEventParams(string gameLocation, string rewardType, int rewardAmount)
{
    readonly Dictionary<string, object?> adParams = new()
    {
        ["Entry_Point"] = gameLocation,
        ["Reward_Detail"] = $"{rewardType}_{rewardAmount}",
        ["Gained_Reward"] = rewardAmount,
    };

    public void Add(string key, object value) => adParams[key] = value;

    /// <summary>The caller's own copy.</summary>
    public Dictionary<string, object?> ToDictionary() => new(adParams);
}
