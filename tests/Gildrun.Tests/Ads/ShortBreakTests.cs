/*
 * Plays the card of a rewarded break on a running stage and checks how it ends. Ask requests a
 * break with three callbacks, Do carries out one step by name, and Hear notes which callback came
 * and what the deal's clock said then. The constructor has to finish the deal and draw from the
 * stock first, so that a deal is under way before a break is asked for. The other tests cover the
 * message about a skipped break, a link that arrives during one, and a reward that starts a
 * movement.
 */
using Gildrun.Ads;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Ads;

/// <summary>The card that the player sees in place of a video.</summary>
public sealed class ShortBreakTests : IDisposable
{
    static readonly string reports = Path.Combine(Folders.Data, "reports.txt");

    readonly GameStage stage = new(arguments: ["--deal", "12", "--events", reports]);
    readonly List<string> heard = [];

    // From here on the clock of the deal goes on.
    float timeAtEnd;

    public ShortBreakTests()
    {
        stage.FinishDeal();
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(1.2f);
    }

    static GameLogic Logic => GameManager.instance.gameLogic;
    static ShortBreakController? Card => UIManager.instance.GetShowingUI<ShortBreakController>();

    public void Dispose()
    {
        stage.Dispose();
        File.Delete(reports);
    }

    [Fact]
    public void The_report_of_a_reward_counts_it_and_names_level_and_copy_of_the_game()
    {
        // Throws away what was reported up to now, so that the search below finds only what this
        // break reports.
        GameStage.TakeEvents();
        Ask();
        stage.RunFor(4);
        Do("take");
        stage.RunFor(1);
        var told = GameStage.TakeEvents().Find(static told => told["td_session_event"] is "RVRewarded" && told.ContainsKey("qv_global_id"))!;
        Assert.Equal((1L, "False", "1"), (told["stat_RV_watched"], told["parameter_previously_won"], told["parameter_level_id"]));
    }

    /// <summary>
    /// A "take" without a "wait" before it finds the button not yet interactable and does nothing,
    /// so "take cross" ends as skipped. Escape is no plain refusal: after the wait it brings the
    /// reward. Steps that follow the end, as in "cross cross escape", must not bring a second one.
    /// </summary>
    [Theory]
    [InlineData("wait take take", "rewarded")]
    [InlineData("resize wait take", "rewarded")]
    [InlineData("wait escape", "rewarded")]
    [InlineData("minimise wait take", "rewarded")]
    [InlineData("take cross", "skipped")]
    [InlineData("cross cross escape", "skipped")]
    [InlineData("cross resize wait", "skipped")]
    [InlineData("dismissed", "skipped")]
    public void Each_card_has_one_end_and_costs_the_deal_no_time(string steps, string expected)
    {
        var time = Logic.gameplayTime;
        // The second request comes while the first is still open. It must call nothing back, not
        // even "none", since exactly one word is expected in the end.
        Ask();
        Ask();
        stage.RunFor(1);
        foreach (var step in steps.Split(' ')) Do(step);
        stage.RunFor(1);

        Assert.Equal([expected], heard);
        Assert.False(UIManager.instance.IsViewDisplayed() || KTRAdManager.instance.isShowingAd);
        // The upper bound leaves less than a second of slack: 1.2 could become 2 at most. A second
        // or more passes between the request and its end, so a clock that ran on under the card
        // would leave the range.
        Assert.InRange(timeAtEnd, time, MathF.Ceiling(time));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_waits_for_the_news_of_a_skipped_break_goes_on_however_it_is_closed(bool byKey)
    {
        KTRAdManager.instance.ShowNoSkippingAdMessage(() => heard.Add("read"));
        stage.RunFor(1);
        // Both ways of closing must lead to the same callback, and to just one call of it.
        if (byKey) UIManager.instance.OnAndroidBackButtonPressed();
        else UIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.RunFor(1);
        Assert.Equal(["read"], heard);
    }

    [Fact]
    public void A_link_waits_until_the_card_has_gone()
    {
        Ask();
        stage.RunFor(0.5f);
        // The link comes while the card is open, which has to stay on top. Once the card is
        // closed, the view that the link asks for must still appear, so the link may be put off
        // but not lost.
        KTRLinkManager.instance.OnDeepLinkReceived("gildrun://launch?welcomeback");
        stage.RunFor(0.5f);
        Assert.Same(Card, UIManager.instance.GetTopmostUI());

        Do("cross");
        stage.RunFor(1);
        Assert.True(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void What_a_reward_sets_in_motion_is_not_cut_short()
    {
        // Empties the stock first, so that the press given as the reward finds nothing to draw.
        // The movement it sets off must still be running half a second after the card was taken.
        while (Logic.CanDrawCard())
        {
            Logic.OnMoveStockButtonPressed();
            stage.RunFor(1);
        }
        KTRAdManager.instance.DisplayRewardedVideo(argOnAdRewarded: Logic.OnMoveStockButtonPressed);
        stage.RunFor(3.5f);
        Do("take");
        stage.RunFor(0.5f);
        Assert.False(Logic.IsAtRest);
    }

    void Ask() => KTRAdManager.instance.DisplayRewardedVideo(
        argOnAdRewarded: () => Hear("rewarded"), argOnAdSkipped: () => Hear("skipped"), argOnNoAdShown: () => Hear("none"));

    /// <summary>
    /// Called from within the callbacks. The card must be gone from the screen before anyone hears
    /// of its end, or what they open next would meet it there.
    /// </summary>
    void Hear(string end)
    {
        Assert.Null(UIManager.instance.GetTopmostUI());
        timeAtEnd = Logic.gameplayTime;
        heard.Add(end);
    }

    void Do(string step)
    {
        // The card may be missing or already destroyed, and then the steps for its buttons do
        // nothing. Each step still runs a frame, whether or not it found something to press.
        var card = Card.OrNull()?.currentlyDisplayedElement;
        if (step == "wait") stage.RunFor(3);
        else if (step == "resize") stage.Host.Resize(800, 1280);
        else if (step == "minimise") Minimise();
        else if (step == "escape") UIManager.instance.OnAndroidBackButtonPressed();
        else if (step == "dismissed") UIManager.instance.DismissAllViewsImmediately();
        else if (step == "take" && card?.takeButton is { Interactable: true } take) take.Clicked.Invoke();
        else if (step == "cross" && card?.closeButton is { Object.Active: true } cross) cross.Clicked.Invoke();
        stage.RunFrame();
    }

    /// <summary>
    /// A single frame of 60 s passes while the window is minimised. The deal's clock must not gain
    /// from it, which the range check of the calling test would show.
    /// </summary>
    void Minimise()
    {
        stage.Host.Send(new HostEvent(HostEventKind.Minimised));
        stage.RunFrame(60);
        stage.Host.Send(new HostEvent(HostEventKind.Restored));
        stage.RunFrame();
    }
}
