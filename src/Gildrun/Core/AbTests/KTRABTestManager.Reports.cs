/*
 * Turns the player's A/B test state into entries for event data, a Firebase user property and
 * lines of text for people. It all reads activeABTests and userSegmentValue, which LoadMyData
 * fills; until then the number is 0 and no test is listed. PopulatePlayerData passes tests to
 * AddBucket, which writes each bucket under the parameter name from that test's config.
 */
using System.Globalization;
using Gildrun.Engagement;

namespace Gildrun.Core;

public partial class KTRABTestManager
{
    /// <summary>
    /// Set at the first clash, so that later ones overwrite without logging again.
    /// </summary>
    bool hasSeenDuplicatePlayerDataParameterProblemThisSession;

    /// <summary>Adds the player's buckets and number to what is reported with each event.</summary>
    public void PopulatePlayerData(IDictionary<string, object> playerDataDictionary)
    {
        // When running tests share a parameter name, the last created wins; among collapsed ones
        // the first does, as its key then exists.
        foreach (var test in activeABTests.Values)
            if (!test.isCollapsed) AddBucket(playerDataDictionary, test);
        // A test that is over never hides one that runs.
        foreach (var test in activeABTests.Values)
            if (test.isCollapsed && !playerDataDictionary.ContainsKey(test.config.abTestBucketParameterName)) AddBucket(playerDataDictionary, test);
        // Written last, so it replaces anything a test stored under this key.
        playerDataDictionary[USER_SEGMENT_KEY] = userSegmentValue.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Lets the service for analytics know the player's number.</summary>
    public void ReportFirebaseUserProperties()
    {
        if (shouldReportUserSegmentToFirebase)
            KTRAnalyticsManager.instance.firebaseAnalyticsManager?.SetUserProperty(USER_SEGMENT_KEY, userSegmentValue.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>All tests and buckets in one line, for the player's support.</summary>
    public string GetActiveABTestServiceData() => activeABTests.Count == 0 ? "(No Tests)" : string.Join(",", activeABTests.Values.Select(
        test => $"{(test.isCollapsed ? "(collapsed)" : "")}{test.testName}-{test.GetBucket()?.reportedName ?? "(No Bucket)"}"));

    /// <summary>What is so about one test, for the developer.</summary>
    public string GetDescriptionOfABTest(int activeTestIndex)
    {
        if (activeTestIndex < 0 || activeTestIndex >= activeABTests.Count) return "(None)";

        var test = activeABTests.GetAt(activeTestIndex).Value;
        if (test.GetUserBucket() is not { } own) return "(None)";

        var name = string.IsNullOrWhiteSpace(own.name) ? "(None)" : own.name;
        // isCollapsed isn't asked here: a collapse that leaves the player in the same bucket still
        // reads "Original".
        return $"{test.testName}: {own.id}/{name} ({(test.GetBucket() == own ? "Original" : "Collapsed")})";
    }

    void AddBucket(IDictionary<string, object> playerData, KTRABTest test)
    {
        if (test.GetBucket() is not { } bucket) return;

        var key = test.config.abTestBucketParameterName;
        if (key.Length == 0)
        {
            KTRLogger.LogError("You must set abTestBucketParameterName for " + test.testName);
            return;
        }
        // The key may also come from the caller, so filling the same dictionary twice counts as a
        // clash.
        if (playerData.ContainsKey(key) && !hasSeenDuplicatePlayerDataParameterProblemThisSession)
        {
            hasSeenDuplicatePlayerDataParameterProblemThisSession = true;
            KTRLogger.LogErrorFormatAsException("[KTRABTestManager] Player Data Dictionary Key '" + key +
                "' already exists (parameter conflict between active tests!). Overwriting value...");
        }
        playerData[key] = bucket.reportedName;
    }
}
