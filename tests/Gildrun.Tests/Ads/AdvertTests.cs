/*
 * Checks the advert manager from request to end: who is told what, what is counted and what is
 * reported. Library takes the place of the real advert library, and a test plays its part by
 * setting HasAdvert and IsOnScreen and by calling Close, Reward or Report. Ask and AskForVideo
 * write down each callback as a word in one list, so a test compares the whole sequence. Events of
 * the game are read through GameStage, after those from the start have been cleared away.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Platform;

namespace Gildrun.Tests.Ads;

public sealed class AdvertTests : IDisposable
{
    /// <summary>Does what a test says.</summary>
    sealed class Library : Vantrel
    {
        public bool HasAdvert, IsOnScreen;
        public string Network = "";

        public override bool displayAd() => HasAdvert;
        public override bool displayRewardedAd() => HasAdvert;
        public override bool isAdDisplaying() => IsOnScreen;
        public override string getLastDisplayAdNetworkName() => Network;
        public void Close() => FireAdDismissed();
        public void Reward(bool isEarned) => FireAdRewarded(isEarned);
        public void Report(string json) => FireLogAdData(json);
    }

    sealed class Manager : KTRAdManager
    {
        /// <summary>
        /// Field initializers run before the base constructor, so the library exists however early
        /// CreateLibrary is called.
        /// </summary>
        public readonly Library Library = new();
        public bool HasMoves;
        protected override Vantrel CreateLibrary() => Library;
        protected override bool IsInMidGame => HasMoves;
    }

    sealed class Partner : KTRSponsoredAdManager
    {
        /// <summary>
        /// Holds the manager's callback, so that the test decides when the partner's advert ends.
        /// </summary>
        public Action? Close;
        public override void ShowSponsoredAd(Action onAdDismissed) => Close = onAdDismissed;
        public override void EvaluateCampaignActivity() { }
        public override void SetActiveCampaignRewardStatusSeen() { }
    }

    readonly string file = Path.Combine(Folders.Data, "adverts.txt");
    readonly GameStage stage;
    readonly Manager ads;
    readonly List<string> heard = [];

    public AdvertTests()
    {
        stage = new(1280, 800, "--events", file);
        // The stage comes with a manager of its own, which has to go before the one with the
        // scripted library takes its place. Empty storage gives each test fresh counts, and the
        // first deal is finished so that tests begin in a running game.
        KTRAdManager.instance.DestroyNow();
        ads = new SceneObject("Adverts").Add<Manager>();
        ads.LoadMyData(new KTRDictionaryStorage());
        ads.InitializeAds();
        stage.FinishDeal();
    }

    public void Dispose()
    {
        stage.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void Whoever_asks_hears_one_end()
    {
        Ask();
        Assert.Equal(["none"], heard);

        ads.Library.HasAdvert = true;
        Ask();
        // Asking while an advert is showing is answered with "none" and leaves the first one
        // alone.
        Ask();
        Assert.Equal(["none", "started", "none"], heard);
        Assert.True(ads.ShouldIgnoreInputBelowAd());

        ads.Library.Close();
        // A library may report the same end twice; "finished" must still be heard once, which
        // makes four words in all.
        ads.Library.Close();
        stage.RunFrame();
        Assert.Equal("finished", heard[^1]);
        Assert.Equal(4, heard.Count);
        Assert.False(ads.isShowingAd);
    }

    [Fact]
    public void Cards_are_dealt_once_the_advert_has_gone_but_learners_see_none()
    {
        var logic = GameManager.instance.gameLogic;
        ads.Library.HasAdvert = ads.Library.IsOnScreen = true;
        // This deal is the tutorial, so no advert starts although the library has one. The next
        // deal has a layout and a seed and does start one, which holds the cards back until Close.
        logic.DealNewRandomGame();
        Assert.Equal((true, false), (logic.IsTutorialDeal(), ads.isShowingAd));

        logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, seed: 1);
        stage.RunFor(3);
        Assert.Equal(KTRGameLogic.State.Dealing, logic.gameState);
        ads.Library.Close();
        stage.RunFor(3);
        Assert.Equal(KTRGameLogic.State.Normal, logic.gameState);
    }

    [Theory]
    [InlineData(false, "started finished")] // it never came
    [InlineData(true, "started")]
    public void Waiting_for_an_advert_has_an_end(bool isOnScreen, string expected)
    {
        (ads.Library.HasAdvert, ads.Library.IsOnScreen) = (true, isOnScreen);
        Ask();
        // Eight seconds are enough to give up on an advert that never reached the screen, but one
        // that is on screen may last longer.
        stage.RunFor(8);
        Assert.Equal(expected, string.Join(' ', heard));

        // One that has gone without a word makes way for the next.
        (ads.Library.HasAdvert, ads.Library.IsOnScreen) = (false, false);
        // In the second case the old advert is still open, so this request first ends it with
        // "finished" and is then told "none".
        Ask();
        Assert.Equal("started finished none", string.Join(' ', heard));
    }

    /// <summary>
    /// Null stands for a video that closes without a word about the reward, which counts as a
    /// failure and not as skipped.
    /// </summary>
    [Theory]
    [InlineData(true, "started rewarded", "RVRequested RVStarted RVRewarded RVCompleted")]
    [InlineData(false, "started skipped", "RVRequested RVStarted RVSkipped RVCompleted")]
    [InlineData(null, "started none", "RVRequested RVStarted RVFailed")]
    public void A_video_brings_its_reward_only_to_its_end(bool? isEarned, string expected, string reported)
    {
        stage.RunFrame();
        GameStage.TakeEvents();
        ads.Library.HasAdvert = true;
        AskForVideo();
        // A second request during a video is dropped in silence; unlike Ask, it adds no "none" to
        // the list.
        AskForVideo();
        if (isEarned is { } earned) ads.Library.Reward(earned);
        ads.Library.Close();
        stage.RunFrame();

        Assert.Equal(expected, string.Join(' ', heard));
        Assert.Equal(isEarned == true ? 1 : 0, ads.rvsWatchedInCurrentGame);
        // Only an earned reward holds back the next interstitial.
        Assert.Equal(isEarned != true, ads.ShouldShowInterstitial());
        // "Coins_50" joins the name and amount that AskForVideo passes, which singles out the
        // events of this video.
        var events = GameStage.TakeEvents().Where(static told => told.GetValueOrDefault("parameter_Reward_Detail") is "Coins_50" && !told.ContainsKey("services"));
        Assert.Equal(reported, string.Join(' ', events.Select(static told => told["td_session_event"])));
    }

    [Fact]
    public void A_video_that_brings_a_new_game_counts_for_that()
    {
        stage.RunFrame();
        ads.Library.HasAdvert = true;
        // The reward itself deals a new game. The count must be 1 afterwards, so the video belongs
        // to the game it brought and isn't lost with the old one.
        ads.DisplayRewardedVideo(argOnAdRewarded: GameManager.instance.gameLogic.DealNewRandomGame);
        ads.Library.Reward(true);
        ads.Library.Close();
        stage.RunFrame();
        Assert.Equal(1, ads.rvsWatchedInCurrentGame);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_an_advert_interrupts_is_reported(bool hasMoves)
    {
        stage.RunFrame();
        GameStage.TakeEvents();
        (ads.Library.HasAdvert, ads.HasMoves) = (true, hasMoves);
        Ask();
        ads.Library.Close();
        stage.RunFrame();
        // The event is expected only if the advert came in the middle of a game, which HasMoves
        // decides here.
        Assert.Equal(hasMoves, GameStage.TakeEvents().Exists(static told => told["td_session_event"] is "AdAfterGameStart"));
    }

    [Fact]
    public void A_partner_steps_in_where_the_library_has_nothing()
    {
        var partner = new SceneObject("Partner").Add<Partner>();
        Ask();
        partner.sponsoredAdsEnabled = true;
        Ask();
        partner.Close!();
        Assert.Equal(["none", "started", "finished"], heard);
        // The partner's advert counts as an interstitial but not as a paid one.
        Assert.Equal((1, 0), (ads.interstitialAdsShownLifetime, ads.paidInterstitialAndRVAdsShownLifetime));
    }

    [Fact]
    public void Adverts_are_counted_by_day_and_by_who_pays()
    {
        var store = new KTRDictionaryStorage();
        // Yesterday's 3 are forgotten, so two adverts make 2 today. The lifetime count goes from 8
        // to 10. The other two have no stored value and start from the same 8: interstitials reach
        // 10, paid ones 9, because "Internal" doesn't pay.
        store.SetDateTime("ADMANAGER_lastDayAdShown", KTRDateTime.Today.AddDays(-1));
        store.SetInt("ADMANAGER_adsShownToday", 3);
        store.SetInt("ADMANAGER_adsShownLifetime", 8);
        ads.LoadMyData(store);

        ads.Library.HasAdvert = true;
        foreach (var network in new[] { "", "Internal" })
        {
            ads.Library.Network = network;
            Ask();
            ads.Library.Close();
            stage.RunFrame();
        }
        ads.SaveMyData(store);
        // Loading again on the same day must bring back the same numbers without starting the day
        // anew.
        ads.LoadMyData(store);
        Assert.Equal((2, 10, 10, 9),
            (ads.adsShownToday, ads.adsShownLifetime, ads.interstitialAdsShownLifetime, ads.paidInterstitialAndRVAdsShownLifetime));
    }

    /// <summary>
    /// The pause after a reward lasts 30 seconds, and the limit itself is already free. The
    /// reported reason names the seconds gone by, not those left.
    /// </summary>
    [Theory]
    [InlineData(29, false)]
    [InlineData(30, true)]
    public void After_a_reward_the_player_is_spared(int seconds, bool mayCome)
    {
        var store = new KTRDictionaryStorage();
        store.SetDateTime("lastTimeRewarded", KTRDateTime.UtcNow.AddSeconds(-seconds));
        ads.LoadMyData(store);
        Assert.Equal(mayCome, ads.ShouldShowInterstitial());

        var reported = new Dictionary<string, string>();
        ads.TakeAdStatus(reported);
        Assert.Equal(mayCome ? null : "Rewarded Cooldown: 29", reported.GetValueOrDefault("ad_error_info"));
    }

    /// <summary>
    /// Prices are per thousand, so 2 earns 0.002. Where the price is 0 the floor counts: 1.2 gives
    /// 0.0012 and the source "floor". The tier Internal makes the type CP, the name Rewarded makes
    /// it RWD, and without either it is INT. An empty name becomes AdData.
    /// </summary>
    [Theory]
    [InlineData("Ad", "tier=Internal price=2 PlacementId=Table qvx_global_id=secret", "Ad CP Table 0.002 price 2")]
    [InlineData("Rewarded", "price=0 priceFloor=1.2", "Rewarded RWD Unknown 0.0012 floor 1.2")]
    [InlineData("", "", "AdData INT Unknown 0. None 0")]
    public void What_an_advert_earns_is_reported(string name, string facts, string expected)
    {
        stage.RunFrame();
        GameStage.TakeEvents();
        var entries = facts.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static fact => fact.Split('=')).Prepend(["td_session_event", name]);
        ads.Library.Report(Json.Write(new { eventdata = entries.Select(static entry => new { key = entry[0], value = entry[1] }) }));
        stage.RunFrame();

        var events = GameStage.TakeEvents();
        string[] columns = ["af_adrev_ad_type", "placement_id", "af_revenue", "revenue_source", "revenue_vt2"];
        // One report gives two events: the first carries the name, the second the earnings.
        Assert.Equal(expected, $"{events[0]["td_session_event"]} {string.Join(' ', columns.Select(column => events[1][column]))}");
        // The global id is among the facts given to the manager but must not turn up in anything
        // reported.
        Assert.DoesNotContain("secret", Json.Write(events));
    }

    void AskForVideo() => ads.DisplayRewardedVideo(
        () => heard.Add("started"), () => heard.Add("rewarded"), () => heard.Add("skipped"), () => heard.Add("none"), new("shop", "Coins", 50));

    void Ask() => ads.DisplayAd(() => heard.Add("started"), () => heard.Add("finished"), () => heard.Add("none"));
}
