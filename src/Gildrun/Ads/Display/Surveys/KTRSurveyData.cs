using Gildrun.Core;

namespace Gildrun.Ads;

/// <summary>A survey, who it is meant for, and who plays.</summary>
public sealed record KTRSurveyData
{
    // The survey.
    public string surveyUrl { get; init; } = "";
    public int surveyVersion { get; init; } = 1;
    public int minDaysBetweenPrompts { get; init; } = 3;
    public int maxSurveyPrompts { get; init; } = 2;

    // Who it is meant for; what is empty leaves out nobody.
    public IReadOnlyList<string> validAppVersions { get; init; } = [];
    public IReadOnlyList<DevicePlatform> validPlatforms { get; init; } = [];
    public bool isSurveyForExistingUsersOnly { get; init; }
    public string requiredABTestName { get; init; } = "";

    /// <summary>-1 for any.</summary>
    public int requiredABTestBucketId { get; init; } = -1;

    /// <summary>The remote value that names the player's group, the groups, and an address of its own for each.</summary>
    public string requiredFirebaseBucketGroup { get; init; } = "";
    public IReadOnlyList<string> requiredFirebaseTestNames { get; init; } = [];
    public IReadOnlyList<string> firebaseOverrideUrls { get; init; } = [];

    // Who plays, where and when.
    public string currentAppVersion { get; init; } = "";
    public bool isExistingUser { get; init; }

    /// <summary>The tests in which the player takes part, and the bucket in each.</summary>
    public IReadOnlyDictionary<string, int> activeABTests { get; init; } = new Dictionary<string, int>();
    public IReadOnlyDictionary<string, string> firebaseABTests { get; init; } = new Dictionary<string, string>();
    public bool isEnglish { get; init; } = true;
    public bool isInternetAccessible { get; init; } = true;
    public DateTime currentTime { get; init; }
    public DateTime currentVersionInstallTime { get; init; }
}
