using Engine.Tests.Web;
using Gildrun.Online;
using Gildrun.Platform;

namespace Gildrun.Tests.Online;

public sealed class ConsentServiceTests : IDisposable
{
    /// <summary>
    /// Start and ShowNotice only store their callbacks, so nothing happens until a test calls one.
    /// A broken service throws in Start before anything is stored.
    /// </summary>
    sealed class Service : IConsentPlatform
    {
        public Action ready = null!, failed = null!, shown = null!, closed = null!;

        public bool IsBroken { get; init; }
        public bool MustAsk { get; init; }
        /// <summary>
        /// One purpose accepted and one refused, which is reported as "Partial" below.
        /// </summary>
        public IReadOnlyCollection<bool> Answers => [true, false];
        public void Reset() { }
        public void Start(Action ready, Action failed) => (this.ready, this.failed) = IsBroken ? throw new NotSupportedException() : (ready, failed);
        public void ShowNotice(Action shown, Action closed) => (this.shown, this.closed) = (shown, closed);
    }

    GameStage stage = null!;
    KTRConsentManagementHandler handler = null!;
    int completions;

    /// <summary>
    /// Platform, address and preferences are static and would reach into other tests.
    /// </summary>
    public void Dispose()
    {
        IConsentPlatform.Current = null;
        KTRConsentNoticeAnalytics.postbackAddress = "";
        Preferences.DeleteAll();
        stage.Dispose();
    }

    [Theory]
    [InlineData("DE", "is silent", 5)]
    [InlineData("DE", "fails", 0)]
    [InlineData("DE", "is broken", 0)]
    [InlineData("DE", "has nothing to ask", 0)]
    [InlineData("US", "is silent", 0)]
    public void The_game_never_waits_long_for_the_service(string country, string service, float seconds)
    {
        var platform = new Service { IsBroken = service == "is broken" };
        Check(platform, country);
        if (service == "fails") platform.failed();
        if (service == "has nothing to ask") platform.ready();
        var waited = 0f;
        // Frames are counted as 0.05 seconds each, so 5 seconds are about 100 of them. The limit
        // of 10 turns an endless wait into a failed comparison.
        for (; completions == 0 && waited < 10; waited += 0.05f) stage.RunFrame();
        Assert.Equal(seconds, waited, tolerance: 0.2f);
    }

    [Fact]
    public void It_waits_for_a_player_who_reads_and_reports_what_was_shown_and_answered()
    {
        using var server = new LocalServer(LocalServer.Answer("200 OK", ""));
        KTRConsentNoticeAnalytics.postbackAddress = server.Address;
        var platform = new Service { MustAsk = true };
        Check(platform, "DE");
        platform.ready();
        stage.RunFor(0.1f);
        platform.shown();
        // Far longer than the 5 seconds after which a silent service is given up, so a notice on
        // screen has to stop that clock.
        stage.RunFor(30);
        Assert.Equal(0, completions);

        platform.closed();
        stage.RunFor(1);
        // A failure reported after the answer must not let the game go on a second time.
        platform.failed();
        stage.RunFor(0.1f);
        Assert.Equal(1, completions);

        // The report arrives at the server outside the game's frames, so it is waited for in real
        // time.
        Assert.True(SpinWait.SpinUntil(() => server.Questions.Count > 0, 5000));
        Assert.Contains($"\"cmp_tracking_id\":\"{KTRConsentNoticeAnalytics.GetCMPId()}\"", server.Questions.Single());
        // Takes away the earlier events, so that Single finds just the one sent next.
        GameStage.TakeEvents();
        handler.HandleAdParamsReady();
        Assert.Equal("Partial", GameStage.TakeEvents().Single()["parameter_didomi_accept"]);
    }

    void Check(Service platform, string country)
    {
        stage = new(arguments: ["--country", country, "--events", Path.Combine(Folders.Data, "events")]);
        handler = new SceneObject("Consent").Add<KTRConsentManagementHandler>();
        IConsentPlatform.Current = platform;
        // Goes by the country in the stage's arguments, so the stage has to exist, and
        // CheckConsentManagement needs the result.
        KTRUserDataRightsFlags.SetUserDataRightsDesignationBasedOnLocale();
        handler.CheckConsentManagement(() => completions++);
    }
}
