namespace Gildrun.Core;

/// <summary>An A/B test as this player sees it. Whether they take part, and in which bucket, is decided once per installation.</summary>
public sealed partial class KTRABTest : KTRISaveable
{
    readonly KTRABTestManager manager;
    Bucket? userBucket;
    Bucket? collapsedBucket;
    CollapseSource collapseSource;
    bool collapseForFutureUsersOnly;
    bool initialTestPlacementHappened;
    bool dataLoaded;
    bool initialized;

    KTRABTest(KTRABTestScriptableObject config, KTRABTestManager manager) => (this.config, this.manager) = (config, manager);

    public KTRABTestScriptableObject config { get; }
    public string testName => config.testName;
    public bool isUserInTest { get; private set; }

    /// <summary>Whether the test is over for this player, and one bucket holds for all.</summary>
    public bool isCollapsed { get; private set; }

    int forcedBucketId
    {
        get => Preferences.GetInt(testName + ".forcedBucketId", -1);
        set => Preferences.Set(testName + ".forcedBucketId", value);
    }

    /// <summary>Null, after a report, when the test makes no sense.</summary>
    public static KTRABTest? CreateNew(KTRABTestScriptableObject config, KTRABTestManager manager)
    {
        var problem =
            config.testName.Length == 0 ? "invalid test name" :
            config.buckets.Length < 2 ? "invalid number of buckets" :
            config.targetedUserTypes == 0 || config.targetedUserPlatforms == 0 || config.targetedUserDevices == 0 ? "invalid targeted users" :
            null;
        if (problem is null) return new(config, manager);

        KTRLogger.LogError("KTRABTest() initialized with " + problem);
        return null;
    }

    /// <summary>The bucket that holds for this player; null when they don't take part.</summary>
    public Bucket? GetBucket() => isCollapsed && collapsedBucket is not null ? collapsedBucket : GetUserBucket();

    public string GetBucketName()
    {
        if (GetBucket() is { name.Length: > 0 } bucket) return bucket.name;

        KTRLogger.LogErrorFormat("KTRABTest({0}) Test Bucket is null or has an empty name string", testName);
        return "";
    }

    /// <summary>The player's own bucket, also once the test is over.</summary>
    public Bucket? GetUserBucket() => isUserInTest ? userBucket : null;

    public Bucket? GetBucketWithID(int bucketID) => Array.Find(config.buckets, bucket => bucket.id == bucketID);

    /// <summary>Decides what is still open. Once it is decided, any other time in a run does nothing.</summary>
    public void Init(bool isNewUser)
    {
        if (initialized) return;

        if (!dataLoaded)
        {
            KTRLogger.LogErrorFormat("KTRABTest({0}).Init() called without LoadMyData() being called", testName);
            return;
        }

        // A link leads into a test whatever its condition says.
        if (!initialTestPlacementHappened && forcedBucketId < 0 && config.customTargetedUserScriptableObject.OrNull()?.IsTargetedUser() == false) return;

        if (!initialTestPlacementHappened) PlaceUser(isNewUser);
        else if (isUserInTest && !isCollapsed && collapsedBucket is not null && !collapseForFutureUsersOnly) Collapse(collapsedBucket);
        initialized = true;
    }

    public bool IsUserEligibleForTest(bool isNewUser) => isUserInTest || IsTargetedUser(isNewUser);

    /// <summary>From the next <see cref="Init"/> on, this bucket holds for all, or for all who come later.</summary>
    public void CollapseToBucket(int bucketID, bool futureUsersOnly, CollapseSource source)
    {
        collapsedBucket = GetBucketWithID(bucketID);
        collapseForFutureUsersOnly = futureUsersOnly;
        collapseSource = source;
    }

    /// <summary>From the next <see cref="Init"/> on, the player is in this bucket.</summary>
    public void ForceUserIntoTestAndBucket(int bucketID)
    {
        if (isCollapsed && collapseSource == CollapseSource.AdParams || GetUserBucket()?.id == bucketID) return;

        initialTestPlacementHappened = false;
        forcedBucketId = bucketID;
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        initialTestPlacementHappened = reader.GetBool(Key("InitialTestPlacement"), false);
        isUserInTest = reader.GetBool(Key("IsUserInTest"), false);
        userBucket = GetBucketWithID(reader.GetInt(Key("UserBucketID"), -1));
        isCollapsed = reader.GetBool(Key("IsCollapsed"), false);
        collapseSource = (CollapseSource)reader.GetInt(Key("CollapseSource"), 0);
        collapsedBucket = GetBucketWithID(reader.GetInt(Key("CollapsedBucket"), -1));
        collapseForFutureUsersOnly = reader.GetBool(Key("CollapseForFutureUsersOnly"), false);
        dataLoaded = true;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool(Key("InitialTestPlacement"), initialTestPlacementHappened);
        writer.SetBool(Key("IsUserInTest"), isUserInTest);
        if (GetUserBucket() is { } own) writer.SetInt(Key("UserBucketID"), own.id);
        writer.SetBool(Key("IsCollapsed"), isCollapsed);
        writer.SetInt(Key("CollapseSource"), (int)collapseSource);
        if (collapsedBucket is null) return;

        writer.SetInt(Key("CollapsedBucket"), collapsedBucket.id);
        writer.SetBool(Key("CollapseForFutureUsersOnly"), collapseForFutureUsersOnly);
    }

    /// <summary>The first bucket whose weight reaches this share, 0 to 1, of all weights.</summary>
    public Bucket PickBucket(double share)
    {
        var left = share * config.buckets.Sum(bucket => (double)bucket.weight);
        foreach (var bucket in config.buckets)
        {
            if (bucket.weight > left) return bucket;
            left -= bucket.weight;
        }
        return config.buckets[0];
    }

    string Key(string name) => $"{testName}.{name}";

    void PlaceUser(bool isNewUser)
    {
        isUserInTest = IsTargetedUser(isNewUser);
        initialTestPlacementHappened = true;
        if (!isUserInTest) return;

        if (collapsedBucket is not null)
        {
            isCollapsed = true;
        }
        else if (userBucket is null || forcedBucketId >= 0)
        {
            userBucket = GetBucketWithID(forcedBucketId) ?? PickBucket(Dice.Value);
            forcedBucketId = -1;
            manager.HandleUserBucketSelected(this, userBucket);
        }
    }

    void Collapse(Bucket bucket)
    {
        isCollapsed = true;
        if (bucket == userBucket) return;

        forcedBucketId = -1;
        manager.HandleAbTestCollapsed(this);
    }

    bool IsTargetedUser(bool isNewUser) => forcedBucketId >= 0
        || config.targetedUserTypes.HasFlag(isNewUser ? UserTypes.New : UserTypes.Existing)
        && config.targetedUserPlatforms.HasFlag(UserPlatforms.Android)
        && config.targetedUserDevices.HasFlag(KTRUtil.IsDeviceTablet() ? UserDevices.Tablet : UserDevices.Phone)
        && config.targetedUserAdditionalCheck?.Invoke() != false
        && manager.userSegmentValue >= config.targetSegmentMin
        && manager.userSegmentValue <= config.targetSegmentMax;
}
