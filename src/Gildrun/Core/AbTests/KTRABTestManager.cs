using Gildrun.Ads;
using Gildrun.Engagement;

namespace Gildrun.Core;

/// <summary>Gives the player a lasting number from 1 to 100 and a place in each A/B test. A game may add its own reactions.</summary>
public partial class KTRABTestManager : KTRSingletonManagerBehaviour<KTRABTestManager>
{
    public const int MAX_USER_SEGMENT_VALUE = 100;
    const string USER_SEGMENT_KEY = "user_remote_segment";

    public List<KTRABTestScriptableObject> scriptableObjectConfigs = [];
    public bool shouldReportUserSegmentToFirebase;

    readonly OrderedDictionary<string, KTRABTest> activeABTests = [];
    (string Test, string Bucket)? pendingLink;
    bool hasLoadedData;
    bool? isNewUser;

    public int userSegmentValue { get; private set; }

    public KTRABTest? GetTestByName(string testName) => activeABTests.GetValueOrDefault(testName);

    /// <summary>In the order of their creation.</summary>
    public KTRABTest[] GetActiveABTests() => [.. activeABTests.Values];

    public override void LoadMyData(KTRIStorageReader reader)
    {
        userSegmentValue = reader.GetInt(USER_SEGMENT_KEY, Dice.Next(1, MAX_USER_SEGMENT_VALUE + 1));
        CreateABTests();
        foreach (var test in activeABTests.Values) test.LoadMyData(reader);
        hasLoadedData = true;
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(USER_SEGMENT_KEY, userSegmentValue);
        foreach (var test in activeABTests.Values) test.SaveMyData(writer);
    }

    public override void DoFirstUpdate() => KTRAdManager.instance.RegisterOnAdParamsReadyCB(HandleAdParams);

    /// <summary>Places the player in all tests, once the saved state is loaded.</summary>
    public void InitializeTests(bool isNewUser)
    {
        this.isNewUser = isNewUser;
        if (pendingLink is { } link) HandleLaunchUrl(link.Test, link.Bucket);
        pendingLink = null;
        if (KTRAdManager.instance.OrNull()?.adParamsReceived == true) HandleAdParams();
        foreach (var test in activeABTests.Values) test.Init(isNewUser);
    }

    /// <summary>Tells tests that wait for it something about the player. A player who turns out to belong to one takes part at once.</summary>
    public void SetUserProperty(string key, string? value)
    {
        foreach (var test in activeABTests.Values)
        {
            if (test.config.customTargetedUserScriptableObject.OrNull() is not KTRABUserPropertyCondition condition) continue;

            condition.SetProperty(key, value);
            if (isNewUser is { } asNewUser) test.Init(asNewUser);
        }
    }

    public void SetUserProperties(IReadOnlyDictionary<string, string?> userProperties)
    {
        foreach (var (key, value) in userProperties) SetUserProperty(key, value);
    }

    /// <summary>A link that leads into a bucket. After the tests have begun, it counts from the next start on.</summary>
    public void HandleLaunchUrl(string testName, string bucketName)
    {
        if (!hasLoadedData)
        {
            pendingLink = (testName, bucketName);
            return;
        }

        foreach (var test in activeABTests.Values)
        {
            var config = test.config;
            if (!Same(config.bucketSelectedAnalyticEvent, testName) && !Same(config.testCollapsedAnalyticEvent, testName)) continue;
            if (!config.allowBucketingViaLaunchUrl) return;
            if (Array.Find(config.buckets, bucket => Same(bucket.reportedName, bucketName)) is not { } wanted) continue;

            test.ForceUserIntoTestAndBucket(wanted.id);
            return;
        }
    }

    public virtual void HandleUserBucketSelected(KTRABTest test, KTRABTest.Bucket bucketSelected) =>
        KTRAnalyticsManager.instance.OrNull()?.LogEvent(test.config.selectedAnalyticsServices, test.config.bucketSelectedAnalyticEvent);

    public virtual void HandleAbTestCollapsed(KTRABTest test) =>
        KTRAnalyticsManager.instance.OrNull()?.LogEvent(test.config.selectedAnalyticsServices, test.config.testCollapsedAnalyticEvent);

    void CreateABTests()
    {
        // A start-up that failed half way begins again here.
        activeABTests.Clear();
        foreach (var config in scriptableObjectConfigs)
        {
            if (KTRABTest.CreateNew(config, this) is not { } test) continue;
            if (!activeABTests.TryAdd(test.testName, test)) KTRLogger.LogError("Trying to override existing A/B test: " + test.testName);
        }
    }

    /// <summary>The server may end tests. Before the tests begin, it isn't known yet who is eligible.</summary>
    void HandleAdParams()
    {
        if (isNewUser is not { } asNewUser) return;

        foreach (var test in activeABTests.Values)
        {
            var config = test.config;
            if (!config.shouldCollapseViaAdParams || config.shouldCollapseEligibleUsersOnly && !test.IsUserEligibleForTest(asNewUser)) continue;

            var state = KTRAdManager.instance.GetAdParamInt(config.adParamToCollapse, 0);
            if (state != 0 && Array.Find(config.testCollapseConfig, collapse => collapse.remoteParamValue == state) is { } found)
                test.CollapseToBucket(found.bucketToCollapseTo, found.futureUsersOnly, KTRABTest.CollapseSource.AdParams);
        }
    }

    static bool Same(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);
}
