/*
 * Plays daily deals through the real game logic and checks their crowns, statistics, saving and
 * reporting. Deal brings the clock to a day and waits for its cards, and Win goes on to play the
 * stored solution to the end. Reports are checked with a DealServer that works on the same data
 * folder as the game, or with a LocalServer whose answers the test chooses. The stage field can be
 * replaced during a test, and Dispose closes the current one and then deletes the result files.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Engine.Tests.Web;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;
using static Gildrun.Daily.KTRDailyChallengeStatus;

namespace Gildrun.Tests.Daily;

public sealed class DailyDealTests : IDisposable
{
    // By the clock of the stage it is the 22nd.
    GameStage stage = new();

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    public void Dispose()
    {
        stage.Dispose();
        // Results left in the shared folder would show up on the boards of the next test.
        Array.ForEach(DealResults.FilesIn(Folders.Data), File.Delete);
    }

    [Theory]
    [InlineData("2026-12-22", CompletedOnTime)]
    [InlineData("2026-11-01", CompletedLate)]
    [InlineData("2037-12-31", CompletedOnTime)]
    [InlineData("2038-01-01", CompletedOnTime)] // begins anew
    public void The_solution_of_a_day_wins_its_deal_and_a_crown(string date, KTRDailyChallengeStatus crown)
    {
        // Today, 22 December, earns a crown on time and 1 November a late one. For the dates in
        // 2037 and 2038 Deal moves the clock to that day, so they count as on time too.
        var day = DateTime.Parse(date);
        Win(day);
        Assert.Equal(crown, Days.archives.GetStatusForDay(day));
        Assert.Equal(crown, Logic.dailyChallengeResults.crownEarned);
    }

    [Fact]
    public void The_bars_around_the_table_leave_for_the_crown_and_come_back_for_the_next_deal()
    {
        Win(new(2026, 12, 22));
        // Other screens may come before the crown, and the back button closes them. After 600
        // frames the loop gives up and the assertion below reports it.
        for (var i = 0; i < 600 && !Logic.IsCrownShowing(); i++)
        {
            stage.RunFrame();
            UIManager.instance.OnAndroidBackButtonPressed();
        }
        Assert.True(Logic.IsCrownShowing());
        Assert.False(UIManager.instance.IsHUDSetToShow);

        Logic.DealNewRandomGame();
        Assert.True(UIManager.instance.IsHUDSetToShow);
    }

    [Fact]
    public void No_day_ever_gets_another_deal()
    {
        // Twelve years of 365 days and three leap days make 4383.
        const int daysUntil2037 = 4383;
        var decks = File.ReadLines(Path.Combine(Resources.Root, "Data/days.txt")).Take(daysUntil2037).Select(static line => new SolvedDeal(line).Deck);
        // The hash covers the first day and the decks in order, so a changed, moved or inserted
        // deck fails here. Solutions and lines after these may change freely.
        Assert.Equal("6caebc2391da849c7b340267f23fe1d0c8eb0de79477880a830e7eae7a7d9611",
            Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes($"{DealServer.FirstDay:O}{string.Concat(decks)}"))));
    }

    [Fact]
    public void A_day_stays_the_same_day_for_players_who_travel()
    {
        // Converting a time to TimeZoneInfo.Local gives it the kind Local, which makes this the
        // zone where the kind could go wrong.
        stage.Host.TimeZone = TimeZoneInfo.Local;
        // Any other kind of time moves with the time zone when it is saved.
        Assert.Equal(DateTimeKind.Unspecified, Days.now.Kind);
    }

    [Fact]
    public void A_game_that_is_left_for_a_day_tried_before_counts_as_lost()
    {
        var day = new DateTime(2026, 12, 21);
        Deal(day);
        // A move makes the game count as begun, so that leaving it can count as a loss.
        Logic.OnMoveStockButtonPressed();
        Logic.DealNewRandomGame();
        stage.FinishDeal();
        Logic.OnMoveStockButtonPressed();
        // The count is read after the first daily game was left, so the one loss expected below
        // belongs to the random game.
        var lost = Logic.stats.numGamesEverLost;
        Deal(day);

        Assert.True(Logic.currDeal!.isDealReplay);
        Assert.Equal(lost + 1, Logic.stats.numGamesEverLost);
    }

    [Fact]
    public void A_reported_result_comes_back_with_the_boards_of_its_day()
    {
        var player = GameManager.instance.nicknameManager;
        player.SetUpdatedNickname("Ada & co");
        var server = new DealServer(Folders.Data);
        // The ampersand must be escaped, or it would end the name and begin another parameter.
        Ask("name", $"a={Uri.EscapeDataString("Ada & co")}&u={player.nicknameUuid}");
        var day = new DateTime(2026, 12, 21);
        Deal(day);
        var result = new KTRGameWonResult(false, score: 900, time: 70, moves: 40, 0, 0, false, false, false);
        Days.UpdateWinningDealLeaderboards(Logic.currDeal!, result);

        KTRWinDealParserResult? answer = null;
        // The report arrives in its own time, so the server is asked again and again for up to 30
        // seconds. The last parsed answer stays in the variable for the checks below.
        Assert.True(SpinWait.SpinUntil(() => (answer = KTRWinDealParser.ParseXml(Ask("deal", "c=2026-12-21")))!.scoreLeaderboard.entries.Count > 0, 30_000));
        foreach (var board in new[] { answer!.scoreLeaderboard, answer.movesLeaderboard, answer.firstPlayLeaderboard })
            Assert.Equal(("Ada & co", 900, 70, 40), board.entries.Select(entry => (entry.name, entry.score, entry.time, entry.moves)).Single());
        // The result must not leak onto the boards of the next day.
        Assert.Empty(KTRWinDealParser.ParseXml(Ask("deal", "c=2026-12-22"))!.scoreLeaderboard.entries);

        // Calls the server's Answer directly, without a connection.
        string Ask(string path, string query) => server.Answer(new($"http://here/{path}?{query}"))!;
    }

    [Fact]
    public void What_was_won_without_a_name_is_reported_once_there_is_one_and_waits_for_a_server_that_is_away()
    {
        DateTime[] days = [new(2026, 12, 20), new(2026, 12, 21)];
        // There is no nickname yet, so both wins have to be kept until one is set.
        foreach (var day in days)
        {
            Deal(day);
            Days.UpdateWinningDealLeaderboards(Logic.currDeal!, new(false, score: 900, time: 70, moves: 40, 0, 0, false, false, false));
        }
        var player = GameManager.instance.nicknameManager;
        player.SetUpdatedNickname("Ada");
        using (var away = new LocalServer(LocalServer.Answer("503 Away", "")))
        {
            Days.baseURL = away.Address;
            Days.ReportNamelessWins();
            stage.RunUntil(() => away.Questions.Count > 0);
            stage.RunFor(1);
            // Two wins are waiting, but after the first 503 the second must not be sent. The extra
            // second gives such a question time to turn up.
            Assert.Single(away.Questions);
        }

        var server = new DealServer(Folders.Data);
        server.Answer(new($"http://here/name?a=Ada&u={player.nicknameUuid}"));
        // Both wins must have survived the failed attempt in the save, and the reopened game has
        // to report them unasked. The name is registered first so that the boards can show it.
        stage = stage.Reopen(TimeSpan.Zero);
        stage.RunUntil(() => days.All(day => server.Answer(new($"http://here/deal?c={day:yyyy-MM-dd}"))!.Contains("Ada")));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Reported_results_outlast_a_damaged_file(int damaged)
    {
        var server = new DealServer(Folders.Data);
        server.Answer(new("http://here/name?a=Ada&u=1"));
        server.Answer(new("http://here/report?g=20261221&a=1&s=900"));
        // The text breaks off in the middle of the JSON, and the theory damages each of two files
        // in turn. The report that follows makes the server work with the damaged file, and the
        // 900 points must still be there.
        File.WriteAllText(DealResults.FilesIn(Folders.Data)[damaged], "{\"names\":{\"1\":\"A");
        server.Answer(new("http://here/report?g=20261221&a=1&s=800"));

        Assert.Contains("<score>900</score>", server.Answer(new("http://here/deal?c=2026-12-21")));
    }

    [Theory]
    [InlineData("DailyChallengeNamelessWins", "[")]
    [InlineData("GDR_DCM_DEAL_0ScoreTableNumEntries", int.MaxValue)]
    public void A_damaged_value_in_a_save_costs_itself_only(string key, object value)
    {
        Deal(new(2026, 12, 22));
        using var saved = new KTRDictionaryStorage();
        Days.SaveMyData(saved);
        // The snapshot is taken before the damage. Loading the damaged save and writing it again
        // must give exactly these values, so the bad one has to be dropped without taking its
        // neighbours along.
        var before = saved.TakeSnapshot();
        if (value is int number) saved.SetInt(key, number);
        else saved.SetString(key, (string)value);
        Days.LoadMyData(saved);
        Days.SaveMyData(saved);
        Assert.Equal(before, saved.GetDictionary());
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("<deal><id>1</id><deck>A1</deck><layout>7</layout><solution>[]</solution></deal>")]
    public void Without_a_deal_a_random_one_is_offered(string? answer)
    {
        // The three cases are a server that gives no answer, one with an empty body, and a deal
        // with an unusable deck and no moves. All end in the same message box.
        using var server = new LocalServer(answer is null ? null : LocalServer.Answer("200 OK", answer));
        Days.baseURL = server.Address;
        Logic.DealDailyChallenge(new(2026, 12, 1));
        stage.RunUntil(() => KTRUIManager.instance.IsShowingUI<KTRMessageBoxController>());
        // The signature is the last parameter.
        Assert.Contains(server.Questions, static question =>
            Regex.IsMatch(question, @"^GET /deal\?g=0&v=0&l=8&statRows=100&statTabs=3&p=android&c=2026-12-01&signature=[0-9a-f]{32} "));
    }

    /// <summary>
    /// Plays the stored solution move by move, each of which the logic must accept. The wait also
    /// ends when the game is waiting for the winning animation, which FinishCelebration then runs
    /// to its end.
    /// </summary>
    void Win(DateTime day)
    {
        Deal(day);
        foreach (var move in Logic.currDeal!.GetSolutionMoves()!)
        {
            Assert.True(Logic.HandleMoveMade(move));
            stage.RunWhile(() => Logic.IsMoveUnderWay() && !Logic.IsWaitingOnAnimationForGameWon());
        }
        stage.FinishCelebration();
    }

    void Deal(DateTime day)
    {
        // Only a later day moves the clock, to noon of that day. Midnight of today is not later
        // than now, so today and past days leave the clock alone.
        if (day > Days.now) stage.Host.Start = day.AddHours(12);
        stage.RunUntil(() => Days.now.Date >= day);
        Logic.DealDailyChallenge(day);
        stage.RunUntil(() => Logic.currDeal?.date == day);
        stage.FinishDeal();
    }
}
