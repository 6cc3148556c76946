using Gildrun.Engagement;

namespace Gildrun.Core;

/// <summary>What an A/B test is about: who takes part, what there is to choose from, and how it is reported and ended.</summary>
public sealed class KTRABTestScriptableObject : DataAsset
{
    /// <summary>The server's number and the bucket that everybody then gets.</summary>
    public sealed record CollapseConfig(int remoteParamValue, int bucketToCollapseTo, bool futureUsersOnly = false);

    public string testName = "";
    public KTRABTest.Bucket[] buckets = [new(0, 0.5f), new(1, 0.5f)];

    public KTRABTest.UserTypes targetedUserTypes = KTRABTest.UserTypes.All;
    public KTRABTest.UserPlatforms targetedUserPlatforms = KTRABTest.UserPlatforms.All;
    public KTRABTest.UserDevices targetedUserDevices = KTRABTest.UserDevices.All;
    public int targetSegmentMin = 1;
    public int targetSegmentMax = KTRABTestManager.MAX_USER_SEGMENT_VALUE;
    /// <summary>One more condition, if there is one.</summary>
    public Func<bool>? targetedUserAdditionalCheck;
    /// <summary>A condition that may come true later in the run.</summary>
    public KTRABCustomTargetedUserScriptableObject? customTargetedUserScriptableObject;

    public bool allowBucketingViaLaunchUrl = true;
    public bool shouldCollapseViaAdParams = true;
    public bool shouldCollapseEligibleUsersOnly = true;
    public string adParamToCollapse = "ABTestState";
    public CollapseConfig[] testCollapseConfig = [new(1, 0), new(2, 1)];

    public AnalyticsServices selectedAnalyticsServices = AnalyticsServices.TreasureData;
    public string bucketSelectedAnalyticEvent = "ab_TestName";
    public string testCollapsedAnalyticEvent = "ab_TestNameCollapse";
    public string abTestBucketParameterName = "abtest_bucket";
}
