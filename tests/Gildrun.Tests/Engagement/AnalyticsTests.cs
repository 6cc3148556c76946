/*
 * Checks which analytics events the game tells, in what order, and what holds them back. The stage
 * writes events down, and TakeEvents hands over those told so far, so a test acts first and then
 * compares names and parameters. Tests that need a quiet start call StartWith, which sets one
 * remote parameter and drops the events of the start.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using static Gildrun.Engagement.AnalyticsServices;
using Type = Gildrun.CardGame.KTRDealBase.Type;

namespace Gildrun.Tests.Engagement;

public sealed class AnalyticsTests : IDisposable
{
    readonly string file = Path.GetTempFileName();
    readonly GameStage stage;

    public AnalyticsTests() => stage = new(arguments: ["--deal", "12", "--events", file]);

    static KTRAnalyticsManager Analytics => KTRAnalyticsManager.instance;

    /// <summary>
    /// The temporary file exists from the moment its name is made, so it has to be deleted here,
    /// after the stage that was told to write to it has ended.
    /// </summary>
    public void Dispose()
    {
        stage.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void Events_are_written_down_in_their_order_with_what_is_known_of_the_player()
    {
        stage.FinishDeal();
        GameManager.instance.gameLogic.OnMoveStockButtonPressed();
        stage.RunFor(1);
        GameManager.instance.gameLogic.PerformUndo();

        // A lookup keeps its keys in the order in which they first appear, so the keys below give
        // the order of events with repeats folded into one.
        var events = GameStage.TakeEvents().ToLookup(static told => (string)told["td_session_event"]!);
        Assert.Equal(
        [
            "StartRegion", "newUserInstall", "Game dealt", "GoalsResetWith0Completed", "GoalAssigned", "Start",
            "LoadingScreenDismissed", "AdParamsLoaded", "InstalledGameCheck", "Game first move", "ToolbarUndo",
        ],
        events.Select(static told => told.Key).Where(static name => !name.StartsWith("games_dealt")));
        Assert.Equal("12", events["Game dealt"].Single()["parameter_random_seed"]);
        var firstMove = events["Game first move"].Single();
        Assert.Equal("NewGame", firstMove["parameter_game_type"]);
        // The move is expected to bear the last number of a count from zero: if ten events carry
        // an eventsequence, it has 9.
        Assert.Equal((long)events.Sum(static told => told.Count(static one => one.ContainsKey("eventsequence"))) - 1, firstMove["eventsequence"]);
    }

    [Fact]
    public void What_players_go_on_with_after_the_deal_of_a_day_is_told()
    {
        stage.FinishDeal();
        var logic = GameManager.instance.gameLogic;
        var cards = logic.currDeal!.GetEncodedDealOrder();
        // The stage's day is 22 December, so the 21st is past and the 24th still to come, which
        // gives false and then true. The second daily deal follows the first, and the random deal
        // follows the second, hence one event for each.
        foreach (var day in (int[])[21, 24]) logic.DealGame(Deal.CreateWinningDeal(new() { deck = cards, layout = 7 }, Type.Daily, new(2026, 12, day)), isReplay: false);
        logic.DealNewRandomGame(7, seed: 1);

        var events = GameStage.TakeEvents();
        Assert.Equal(["DC_after_DC", "RD_after_DC"], events.Select(static told => (string)told["td_session_event"]!).Where(static name => name.EndsWith("_after_DC")));
        Assert.Equal([false, true], events.Where(static told => told.ContainsKey("parameter_is_future_dc"))
            .Select(static told => told["parameter_is_future_dc"]).Distinct());
    }

    /// <summary>
    /// With both services of a pair on, the event has no services entry and the lookup yields null.
    /// With one switched off, the entry names the one that is left.
    /// </summary>
    [Theory]
    [InlineData("", "", FlurryAndTD, null)]
    [InlineData("treasuredata", "false", FlurryAndTD, "Flurry")]
    [InlineData("appsflyer", "false", FirebaseAndAppsFlyer, "Firebase")]
    public void Parameters_switch_off_services(string key, string value, AnalyticsServices meantFor, string? otherServices)
    {
        StartWith(key, value);
        Analytics.LogEvent(meantFor, "told");
        Assert.Equal(otherServices, GameStage.TakeEvents().Single().GetValueOrDefault("services"));
    }

    /// <summary>
    /// The blocked names are a list with commas. Blanks around a name and empty entries do no harm,
    /// so "other, told,," still blocks "told".
    /// </summary>
    [Theory]
    [InlineData("treasuredata", "false")]
    [InlineData("RemoteAnalyticsBlocked", "other, told,,")]
    public void Parameters_hold_events_back(string key, string value)
    {
        StartWith(key, value);
        Analytics.LogEvent(TreasureData, "told");
        Assert.Empty(GameStage.TakeEvents());
    }

    [Fact]
    public void A_number_that_the_player_reaches_is_told_of_once()
    {
        StartWith("", "");
        using var store = new KTRDictionaryStorage();
        // Of these numbers 7 and 9 are told of, each by two events, while 6, 8 and the second 7
        // bring none. Saving and loading in each round proves that what was told is remembered in
        // the store.
        foreach (var games in (int[])[6, 7, 7, 8, 9])
        {
            Analytics.conversionAnalytics.LogEvent(KTRConversionEventType.GamesWon, games);
            Analytics.SaveMyData(store);
            Analytics.LoadMyData(store);
        }
        Assert.Equal(["games_won_7", "games_won_7", "games_won_9", "games_won_9"], GameStage.TakeEvents().Select(static told => told["td_session_event"]));
    }

    [Fact]
    public void A_player_who_is_still_there_is_told_of_once_for_each_of_some_days()
    {
        StartWith("", "");
        var install = new DateTime(2026, 12, 1, 23, 0, 0);
        using var store = new KTRDictionaryStorage();
        foreach (var day in (int[])[0, 1, 1, 2, 7])
        {
            // The time is an hour short of full days: for day 1 it is 22:00 on 2 December, 23
            // hours after the install. FirstDay is still expected, so calendar days count and not
            // spans of 24 hours.
            Analytics.FireDailyAnalyticsEvents(new(install, install.AddDays(day).AddHours(-1)));
            Analytics.SaveMyData(store);
            Analytics.LoadMyData(store);
        }
        Assert.Equal(["FirstDay", "SeventhDay"], GameStage.TakeEvents().Select(static told => told["td_session_event"]));
    }

    /// <summary>
    /// The second of running lets the events of the start come out before they are dropped.
    /// Parameters other than the given one keep their fallback, so an empty name changes none that
    /// has a name.
    /// </summary>
    void StartWith(string parameter, string value)
    {
        stage.RunFor(1);
        Analytics.OnAdParamsReady((asked, fallback) => asked == parameter ? value : fallback);
        GameStage.TakeEvents();
    }
}
