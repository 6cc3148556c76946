/*
 * Tests how events and campaign links pass between the game and outside services for analytics,
 * attribution and install referrers. Small recorders stand in for the services: a test puts one
 * into a manager, initializes it, lets the stage run and then reads which calls arrived and in
 * what order. Events told before a service is ready are held, so the running time between steps
 * matters.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;

namespace Gildrun.Tests.Engagement;

public sealed class AttributionTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose()
    {
        stage.Dispose();
        // The current system is static and outlives the stage, so the store that one test puts
        // there must not reach the next test.
        IPhoneSystem.Current = new DesktopSystem();
    }

    /// <summary>
    /// Blanks become underscores. A colon, a digit at the start or a 41st character makes the whole
    /// name unusable and gives null; the long names here have 40 and 41 characters.
    /// </summary>
    [Theory]
    [InlineData("Game dealt", "Game_dealt")]
    [InlineData("Games Won: 1", null)]
    [InlineData("1st", null)]
    [InlineData("a123456789012345678901234567890123456789", "a123456789012345678901234567890123456789")]
    [InlineData("a1234567890123456789012345678901234567890", null)]
    public void The_service_takes_plain_names_of_40_letters(string name, string? taken) =>
        Assert.Equal(taken, KTRFirebaseAnalyticsManager.SanitizeFirebaseEventName(name));

    [Theory]
    [InlineData("true", "on, granted, user_remote_segment, early")]
    [InlineData("false", "off, denied")]
    public void A_service_that_is_switched_off_collects_nothing(string isOn, string expected)
    {
        stage.RunFor(1);
        var counter = new Counter();
        var manager = KTRAnalyticsManager.instance.firebaseAnalyticsManager = new(counter);
        KTRABTestManager.instance.shouldReportUserSegmentToFirebase = true;
        // This is told before the parameters and Initialize, so the manager has to hold it.
        // Switched on, it follows consent and the user property; switched off, it is dropped and
        // no instance id is fetched.
        manager.LogEvent<string>("early", null);
        KTRAnalyticsManager.instance.OnAdParamsReady((name, usual) => name == "firebaseAnalytics" ? isOn : usual);
        manager.Initialize();
        stage.RunFrame();
        Assert.Equal((expected, isOn == "true" ? "7" : null), (string.Join(", ", counter.Calls), manager.instanceId));
    }

    [Fact]
    public void Events_wait_for_the_service_and_a_deferred_link_counts_once()
    {
        var service = new Service();
        var manager = KTRAnalyticsManager.instance.appsFlyerManager = new(service);
        manager.Initialize();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FirebaseAndAppsFlyer, "first");
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, "elsewhere");
        Assert.Empty(service.Events);
        // Nothing may arrive before this wait. Other events of the start can come as well, so the
        // check picks out the two names whose order matters.
        stage.RunFor(8);
        Assert.Equal(["first", "QVID_Set"], service.Events.Where(static name => name is "first" or "QVID_Set"));
        Assert.DoesNotContain("elsewhere", service.Events);

        // The deep_link_value is empty, so the campaign "spring" is taken as the pending link
        // instead.
        manager.onConversionDataSuccess("""{"is_first_launch": true, "af_status": "non-organic", "deep_link_value": "", "campaign": "spring"}""");
        Assert.True(IsCampaignPending("spring"));
        Assert.Equal("spring", KTRAnalyticsManager.instance.appsFlyerCampaign);
        // The conversion data has already supplied the link of the install, so a deferred one is
        // ignored. A link opened directly still counts, with the campaign read from c in its
        // address.
        manager.OnUnifiedDeepLinkReceived(new Dictionary<string, object?> { ["deep_link_value"] = "late" }, isDeferred: true);
        Assert.False(IsCampaignPending("late"));
        manager.OnUnifiedDeepLinkReceived(new Dictionary<string, object?> { ["link"] = "https://games.example/?c=direct" }, isDeferred: false);
        Assert.True(IsCampaignPending("direct"));

        static bool IsCampaignPending(string campaign) => KTRLinkManager.instance.IsLinkPending("c", campaign);
    }

    [Fact]
    public void Services_forget_a_player_who_deletes_their_data_and_hear_no_more()
    {
        var (counter, service) = (new Counter(), new Service());
        var analytics = KTRAnalyticsManager.instance;
        (analytics.firebaseAnalyticsManager, analytics.appsFlyerManager) = (new(counter), new(service));
        analytics.firebaseAnalyticsManager.Initialize();
        analytics.appsFlyerManager.Initialize();
        stage.RunFor(8);

        GameManager.instance.DeleteGameData(argAllowSaving: false);
        analytics.LogEvent(AnalyticsServices.FirebaseAndAppsFlyer, "late");
        // Had "late" got through, it would stand at the end of both lists and push these entries
        // from their places.
        Assert.Equal(["off", "denied", "forgotten"], counter.Calls[^3..]);
        Assert.Equal("stopped", service.Events[^1]);
    }

    [Fact]
    public void A_busy_store_is_asked_three_times_and_its_answer_handed_over_once()
    {
        var store = new Store();
        IPhoneSystem.Current = store;
        var (referrer, answers) = (new KTRAndroidInstallReferrer(), new List<string>());
        referrer.WaitForInstallReferrerData(answers.Add);
        // The store answers with code 1 at once, and a single update asks it three times before
        // giving up without a referrer.
        referrer.DoFirstUpdate();
        Assert.Equal((3, null), (store.Questions, referrer.installReferrerString));

        store.Code = 0;
        // Code 0 brings the answer with the fourth question. The next update asks no more, and
        // waiting again after the answer was handed over adds no second one.
        referrer.DoFirstUpdate();
        referrer.DoFirstUpdate();
        referrer.WaitForInstallReferrerData(answers.Add);
        Assert.Equal(4, store.Questions);
        Assert.Equal(["utm_source=partner&utm_medium=cpc"], answers);
    }

    /// <summary>
    /// Writes calls down in one list, consent and settings along with events, so that a test can
    /// compare their order. The instance id is answered at once.
    /// </summary>
    sealed class Counter : IAnalyticsService
    {
        public List<string> Calls { get; } = [];
        public void SetCollectionEnabled(bool isEnabled) => Calls.Add(isEnabled ? "on" : "off");
        public void SetConsent(bool isGranted) => Calls.Add(isGranted ? "granted" : "denied");
        public void Reset() => Calls.Add("forgotten");
        public void SetUserProperty(string name, string value) => Calls.Add(name);
        public void GetInstanceId(Action<string?> answer) => answer("7");
        public void LogEvent(string name, IReadOnlyDictionary<string, object?>? parameters) => Calls.Add(name);
    }

    sealed class Service : IAttributionService
    {
        public List<string> Events { get; } = [];
        public string Id => "9";
        public void Start(string userId, bool sharesWithPartners) { }
        public void Stop() => Events.Add("stopped");
        public void LogEvent(string name, IReadOnlyDictionary<string, string> parameters) => Events.Add(name);
    }

    /// <summary>
    /// Naming the interface again lets this class replace one of its methods for calls through
    /// IPhoneSystem, while the rest comes from DesktopSystem.
    /// </summary>
    sealed class Store : DesktopSystem, IPhoneSystem
    {
        public int Code { get; set; } = 1;
        public int Questions { get; private set; }

        void IPhoneSystem.GetInstallReferrer(Action<int, string> answer)
        {
            Questions++;
            // The text is escaped and has capitals. The test expects it unescaped and in small
            // letters, so %3DPartner turns into =partner.
            answer(Code, "utm_source%3DPartner%26utm_medium%3DCPC");
        }
    }
}
