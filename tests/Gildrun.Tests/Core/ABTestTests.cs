/*
 * Checks how players get into the buckets of an A/B test, stay there, and are moved by links,
 * conditions and the server. Start plays one launch of the program: it builds fresh managers,
 * loads from store, initializes the tests and saves again. Calling it twice in a test therefore
 * shows what survives a restart. The configuration buttons is shared by those launches, and
 * changing it between them is like shipping a new setup to a known player.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Tests.Core;

public sealed class ABTestTests : IDisposable
{
    sealed class GameTests : KTRABTestManager
    {
        public readonly List<string> Selected = [];

        /// <summary>
        /// Selected shows when a bucket was newly drawn: it stays empty on a launch that finds a
        /// bucket in the store.
        /// </summary>
        public override void HandleUserBucketSelected(KTRABTest test, KTRABTest.Bucket bucketSelected)
        {
            base.HandleUserBucketSelected(test, bucketSelected);
            Selected.Add(bucketSelected.name);
        }
    }

    sealed class Condition : KTRABCustomTargetedUserScriptableObject
    {
        public bool Holds;
        public override bool IsTargetedUser() => Holds;
    }

    /// <summary>
    /// What the server has decided, as a file that is read during a launch. It is deleted after a
    /// test, or the next one would start with its ABTestState.
    /// </summary>
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");
    readonly OffscreenHost host = new();
    readonly Loop loop;
    readonly SceneObject root;
    readonly KTRDictionaryStorage store = new();
    /// <summary>
    /// Round has weight 1 and Square 0, so a draw gives Round. A player in Square must have come
    /// there by a link or by the server, unless a test changes the weights.
    /// </summary>
    readonly KTRABTestScriptableObject buttons = new()
    {
        testName = "Buttons",
        buckets = [new(0, 1, "Round"), new(1, 0, "Square", "sq")],
        bucketSelectedAnalyticEvent = "ab_buttons",
        abTestBucketParameterName = "buttons",
    };

    public ABTestTests()
    {
        loop = new(host);
        root = new("Managers");
    }

    public void Dispose()
    {
        root.DestroyNow();
        host.Dispose();
        Preferences.DeleteAll();
        File.Delete(parameters);
    }

    /// <summary>
    /// The weights 1, 0 and 1 add up to 2. A share of 0.49 lands at 0.98, inside bucket 0, and 0.5
    /// lands at 1, where the empty bucket 1 is passed over for bucket 2. A share of 1 lies past the
    /// last bucket and falls back to the first.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.49, 0)]
    [InlineData(0.5, 2)]
    [InlineData(1, 0)]
    public void Buckets_are_drawn_by_weight(double share, int bucket)
    {
        buttons.buckets = [new(0, 1), new(1, 0), new(2, 1)];
        Assert.Equal(bucket, Start(isNewUser: true).GetTestByName("Buttons")!.PickBucket(share).id);
    }

    [Fact]
    public void A_place_is_drawn_once_and_kept()
    {
        var first = Start(isNewUser: true);
        Assert.Equal("Round", first.GetTestByName("Buttons")!.GetBucketName());
        Assert.Equal(["Round"], first.Selected);

        // With the weights turned round a new draw could only give Square, so Round must come from
        // the store.
        buttons.buckets = [new(0, 0, "Round"), new(1, 1, "Square")];
        var second = Start(isNewUser: false);
        Assert.Equal("Round", second.GetTestByName("Buttons")!.GetBucketName());
        Assert.Empty(second.Selected);
    }

    [Theory]
    [InlineData(KTRABTest.UserTypes.New, KTRABTest.UserPlatforms.All, 1, 100, true)]
    [InlineData(KTRABTest.UserTypes.Existing, KTRABTest.UserPlatforms.All, 1, 100, false)]
    [InlineData(KTRABTest.UserTypes.All, KTRABTest.UserPlatforms.iOS, 1, 100, false)]
    [InlineData(KTRABTest.UserTypes.All, KTRABTest.UserPlatforms.All, 41, 100, false)]
    [InlineData(KTRABTest.UserTypes.All, KTRABTest.UserPlatforms.All, 40, 40, true)]
    public void Only_players_that_a_test_is_for_take_part(
        KTRABTest.UserTypes types, KTRABTest.UserPlatforms platforms, int segmentMin, int segmentMax, bool takesPart)
    {
        (buttons.targetedUserTypes, buttons.targetedUserPlatforms) = (types, platforms);
        (buttons.targetSegmentMin, buttons.targetSegmentMax) = (segmentMin, segmentMax);
        // Stored before the launch that loads it. Segment 40 is inside 40 to 40 but outside 41 to
        // 100, so both limits belong to the range.
        store.SetInt("user_remote_segment", 40);
        Assert.Equal(takesPart, Start(isNewUser: true).GetTestByName("Buttons")!.isUserInTest);
    }

    [Fact]
    public void A_link_leads_into_a_bucket_now_or_at_the_next_start()
    {
        // The link arrives before anything is loaded and still counts. Capitals do not matter, and
        // SQ is matched with the short name of Square.
        var manager = Start(isNewUser: false, before: early => early.HandleLaunchUrl("AB_Buttons", "SQ"));
        Assert.Equal("Square", manager.GetTestByName("Buttons")!.GetBucketName());

        manager.HandleLaunchUrl("ab_buttons", "round");
        Assert.Equal("Square", manager.GetTestByName("Buttons")!.GetBucketName());
        // The bucket stays as it is while the program runs, and the link is only noted. Start
        // saved before the link came, so the note needs a save of its own.
        manager.SaveMyData(store);
        Assert.Equal("Round", Start(isNewUser: false).GetTestByName("Buttons")!.GetBucketName());
    }

    [Fact]
    public void A_test_with_a_condition_waits_until_it_holds_or_a_link_leads_into_it()
    {
        var condition = new Condition();
        buttons.customTargetedUserScriptableObject = condition;
        var test = Start(isNewUser: true).GetTestByName("Buttons")!;
        Assert.False(test.isUserInTest);

        condition.Holds = true;
        // Initializing the same test again is enough to let the player in once the condition
        // holds.
        test.Init(isNewUser: true);
        Assert.Equal("Round", test.GetBucketName());

        // The condition fails again, and the link leads in all the same.
        condition.Holds = false;
        var linked = Start(isNewUser: false, before: early => early.HandleLaunchUrl("ab_buttons", "sq"));
        Assert.Equal("Square", linked.GetTestByName("Buttons")!.GetBucketName());
    }

    [Fact]
    public void What_becomes_known_of_a_player_leads_into_the_tests_that_wait_for_it()
    {
        buttons.customTargetedUserScriptableObject = new KTRABUserPropertyCondition
        {
            userConditions = [new() { key = "Country", value = "US" }, new() { key = "plan", value = "free" }],
        };
        var manager = Start(isNewUser: true);
        // The country fits, whatever its capitals, but the plan does not, and both are needed. The
        // country is remembered, so the plan alone completes the match below.
        manager.SetUserProperties(new Dictionary<string, string?> { ["COUNTRY"] = "us", ["plan"] = "paid" });
        Assert.Empty(manager.Selected);

        manager.SetUserProperty("plan", "Free");
        Assert.Equal(["Round"], manager.Selected);
    }

    [Theory]
    [InlineData(2, false, "Square")]
    [InlineData(2, true, "Round")]
    [InlineData(3, false, "Round")]
    public void The_server_ends_a_test_for_all_or_for_later_players(int state, bool futureUsersOnly, string bucket)
    {
        // Puts the player into Round before the server has spoken, which makes this someone the
        // test already knew.
        Start(isNewUser: true);
        // State 2 moves players to bucket 1, Square, or only those who come later. Nothing is set
        // up for state 3, so Round stays.
        buttons.testCollapseConfig = [new(2, 1, futureUsersOnly)];
        File.WriteAllText(parameters, $$"""{"ABTestState": {{state}}}""");

        var manager = Start(isNewUser: false);
        Assert.Equal(bucket, manager.GetTestByName("Buttons")!.GetBucketName());
        // A link cannot lead back out of a bucket the server has chosen, not even after a restart.
        manager.HandleLaunchUrl("ab_buttons", "round");
        manager.SaveMyData(store);
        Assert.Equal(bucket, Start(isNewUser: false).GetTestByName("Buttons")!.GetBucketName());
    }

    [Fact]
    public void Events_carry_the_buckets_and_the_players_number()
    {
        store.SetInt("user_remote_segment", 40);
        var columns = new Dictionary<string, object>();
        var manager = Start(isNewUser: true);
        manager.PopulatePlayerData(columns);

        // The bucket goes under the parameter name of the test, and the segment is sent as text.
        Assert.Equal(new Dictionary<string, object> { ["buttons"] = "Round", ["user_remote_segment"] = "40" }, columns);
        Assert.Equal("Buttons-Round", manager.GetActiveABTestServiceData());
        Assert.Equal("Buttons: 0/Round (Original)", manager.GetDescriptionOfABTest(0));
    }

    [Fact]
    public void Without_tests_there_is_only_the_players_number()
    {
        // Start has already added buttons when this runs, so clearing the list leaves no test at
        // all.
        var manager = Start(isNewUser: true, before: early => early.scriptableObjectConfigs.Clear());
        Assert.InRange(manager.userSegmentValue, 1, 100);
        Assert.Equal("(No Tests)", manager.GetActiveABTestServiceData());
    }

    /// <summary>A start of the program with what the last one saved.</summary>
    GameTests Start(bool isNewUser, Action<GameTests>? before = null)
    {
        // Ends the previous launch first. The children are copied, because destroying them changes
        // the list being walked.
        foreach (var last in root.Children.ToArray()) last.DestroyNow();
        var managers = new SceneObject("Run", root);
        managers.Add<KTRAnalyticsManager>();
        var ads = managers.Add<KTRAdManager>();
        var manager = managers.Add<GameTests>();
        manager.scriptableObjectConfigs.Add(buttons);
        // Runs ahead of loading, the place for a link that opened the program.
        before?.Invoke(manager);

        manager.LoadMyData(store);
        manager.DoFirstUpdate();
        ads.InitializeAds();
        loop.RunFrame();
        // Saved data, ads and one frame come first, since a bucket is kept or drawn here. Saving
        // straight after lets the next Start find it.
        manager.InitializeTests(isNewUser);
        manager.SaveMyData(store);
        return manager;
    }
}
