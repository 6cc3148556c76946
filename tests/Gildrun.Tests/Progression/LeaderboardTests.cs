/*
 * Checks nicknames and the leaderboards of the daily deals, from a win to the rows a player sees.
 * Win deals the challenge of a day, plays its solution and waits for the results, while Box and
 * Board read the open window. Some tests point the manager at a local server with a fixed answer;
 * BoardsOf instead reads what is stored in the data folder. Results lie in files there and would
 * reach the next test, so Dispose deletes them after closing the stage.
 */
using Engine.Tests.Web;
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Progression;

public sealed class LeaderboardTests : IDisposable
{
    // By the clock of the stage.
    static readonly DateTime today = new(2026, 12, 22);

    GameStage stage = new();

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;
    /// <summary>
    /// Null when no message box is open, so a test can wait for it to come or go. Board, in
    /// contrast, throws when its window is closed.
    /// </summary>
    static KTRMessageBoxElements? Box => KTRUIManager.instance.GetShowingUI<KTRMessageBoxController>()?.currentlyDisplayedElement;
    static KTRLeaderboardElements Board => KTRUIManager.instance.GetShowingUI<KTRLeaderboardController>()!.currentlyDisplayedElement;
    /// <summary>
    /// Not a copy: each use walks the active rows again and so sees a board that has been filled
    /// anew.
    /// </summary>
    static IEnumerable<KTRLeaderboardEntryElements> Rows => Board.entryContainer.AllInChildren<KTRLeaderboardEntryElements>(inactiveToo: false);

    public void Dispose()
    {
        stage.Dispose();
        // The stage is closed first, so the game that uses these files is gone before they are
        // deleted.
        Array.ForEach(DealResults.FilesIn(Folders.Data), File.Delete);
    }

    [Theory]
    [InlineData("", "200 OK", "OK", "The field is empty. Please write a nickname.")]
    [InlineData(" . ", "200 OK", "OK", "A full stop alone can’t be a nickname. Please choose another.")]
    [InlineData("Ada", "200 OK", "ERR D", "Someone else has this nickname. Please choose another.")]
    [InlineData("Ada", "200 OK", "ERR 42", "The leaderboards did not answer. Please try again later.")]
    [InlineData("Ada", "500 Oh", "OK", "The leaderboards did not answer. Please try again later.")]
    [InlineData("Ada", "200 OK", "OK", null)]
    public void A_name_is_the_players_once_the_server_has_accepted_it(string name, string status, string answer, string? refusal)
    {
        using var server = new LocalServer(LocalServer.Answer(status, answer));
        Days.baseURL = server.Address;
        UIManager.instance.ShowNicknameUpdate();
        stage.RunFor(0.5f);
        Box!.inputField.Text = name;
        // Enter, by an impatient player.
        Box.inputField.Confirmed.Invoke();
        // A second Enter before the answer may not send a second question. None at all is right as
        // well, for a name that is refused before the server is asked.
        Box.inputField.Confirmed.Invoke();
        stage.RunUntil(() => Box is null or { inputErrorText.Enabled: true });

        Assert.Equal(refusal, Box?.inputErrorText.Text);
        // A full stop is what stands for a player without a name. That is why " . " is refused
        // though this server would accept it, and why a refused player still has ".".
        Assert.Equal(refusal is null ? name : ".", GameManager.instance.nicknameManager.nickname);
        Assert.True(server.Questions.Count(static question => question.StartsWith("GET /name")) <= 1);
    }

    [Fact]
    public void The_first_place_on_a_board_asks_for_a_name_once_which_then_stands_there()
    {
        Win(today);
        Assert.NotNull(Box);
        Box.closeButton.Clicked.Invoke();
        // Another first place, on another day, with the name still missing. The question was
        // closed once and may not come back by itself.
        Win(today.AddDays(-1));
        Assert.Null(Box);

        KTRUIManager.instance.GetShowingUI<KTRResultsController>()!.currentlyDisplayedElement.leaderboardButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Board.nicknameButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Box!.inputField.Text = "Ada";
        Box.inputField.Confirmed.Invoke();
        // There is a row even without a name, and it must change in the open window. Single also
        // fails if the rename adds a second row.
        stage.RunUntil(() => Rows.Single().nameLabel.Text == "Ada");

        // The server has heard of the wins that waited for a name.
        Assert.All([today, today.AddDays(-1)], day =>
            stage.RunUntil(() => BoardsOf(day).firstPlayLeaderboard.entries is [{ name: "Ada" }]));
    }

    [Fact]
    public void A_win_without_a_name_stays_on_the_boards_of_its_day()
    {
        Win(today);
        var score = Logic.gameWonResult!.score;
        GameManager.instance.OnPause(true);
        stage.Dispose();
        stage = new(isNewPlayer: false);
        // The deal of the day before comes in between because Deal waits for the date of the
        // present deal. If today's were still on the table, that wait would end at once and prove
        // nothing about reloaded boards.
        Deal(today.AddDays(-1));
        Deal(today);
        Assert.Equal(score, Logic.currDeal!.scoreLeaderboard.entries.Single().score);
    }

    [Fact]
    public void A_day_whose_boards_cannot_be_had_shows_no_results_of_another()
    {
        Deal(today);
        // Puts a result on the boards of today, so there is something that could wrongly stay in
        // view when the boards of the day before fail to load.
        Days.UpdateWinningDealLeaderboards(Logic.currDeal!, new(false, score: 900, time: 70, moves: 40, 0, 0, false, false, false));
        UIManager.instance.ShowLeaderboardForWinningDeal(Logic.currDeal, showSMHTWButton: false);
        stage.RunFor(0.5f);
        using var server = new LocalServer(LocalServer.Answer("200 OK", "<html>"));
        Days.baseURL = server.Address;
        Board.previousLeaderboardButton.targetButton.Clicked.Invoke();
        stage.RunUntil(() => Box is not null);
        Board.leaderboardToggle.onSelectionChanged!(2);

        Assert.Empty(Rows);
        Assert.Equal("–", Board.personalBestValueLabel.Text);
    }

    [Fact]
    public void A_board_ends_with_its_last_place_and_marks_that_of_the_player_who_may_have_had_no_name_then()
    {
        GameManager.instance.nicknameManager.SetUpdatedNickname("Ada");
        // A day on which no other test wins.
        var deal = BoardsOf(today.AddDays(-9));
        // Scores fall from 3,000, so the entries are already in order. Entry 3 has no name, 2,997
        // points and rank 4, and is shown as Ada's. Times fall too: the last entry has 90 - 29 =
        // 61 seconds, the best time of 1:01, though only 25 rows are shown and it has none.
        for (var i = 0; i < 30; i++) deal.scoreLeaderboard.entries.Add(new(i == 3 ? "." : $"Player {i}", 3000 - i, time: 90 - i, moves: 50));
        UIManager.instance.ShowLeaderboardForWinningDeal(deal, showSMHTWButton: false);

        Assert.Equal(25, Rows.Count());
        Assert.Equal(("Rank 4", "Ada", "2,997"), Rows.Select(static row => (row.rankLabel.Text, row.nameLabel.Text, row.valueLabel.Text)).ElementAt(3));
        Assert.Equal(("2,997", "Best time: 1:01"), (Board.personalBestValueLabel.Text, Board.footerText.Text));
        Board.leaderboardToggle.onSelectionChanged!(2);
        Assert.Empty(Rows);
        Assert.Equal("–", Board.personalBestValueLabel.Text);
    }

    [Fact]
    public void The_boards_lead_from_day_to_day_and_to_the_solution_of_the_deal_on_the_table()
    {
        // Days to come are not played ahead.
        GameManager.instance.firebaseRemoteConfig.SetUseLocalDefaults(true);
        Deal(today);
        UIManager.instance.ShowDailyChallengesUI();
        stage.RunUntil(() => KTRUIManager.instance.IsShowingUI<KTRDailyChallengesController>());
        stage.RunFor(0.5f);
        KTRUIManager.instance.GetShowingUI<KTRDailyChallengesController>()!.currentlyDisplayedElement.leaderboardButton.Clicked.Invoke();
        stage.RunFor(0.5f);

        Board.nextLeaderboardButton.targetButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Assert.Equal("The next day’s leaderboard is not open yet.", Box!.mainText.Text);
        Box.button2.Clicked.Invoke();
        stage.RunFor(0.5f);
        Board.previousLeaderboardButton.targetButton.Clicked.Invoke();
        var boards = KTRUIManager.instance.GetShowingUI<KTRLeaderboardController>()!;
        stage.RunUntil(() => boards.currentDeal?.date == today.AddDays(-1));
        // The button for the solution belongs to the deal on the table, which is still today's, so
        // it is hidden on the board of the day before.
        Assert.False(Board.smhtwButton.Object.Active);

        Board.nextLeaderboardButton.targetButton.Clicked.Invoke();
        Board.smhtwButton.Clicked.Invoke();
        stage.RunFor(1);
        Assert.True(Logic.IsGameBeingReplayed());
        Assert.False(KTRUIManager.instance.IsShowingUI<KTRDailyChallengesController>());
    }

    /// <summary>
    /// Asks the deal server's own class, with no network between, and builds a new deal at each
    /// call, so a test can repeat it until a result has arrived. The type needs its full name here
    /// because this class has a method called Deal.
    /// </summary>
    static Deal BoardsOf(DateTime day) => Gildrun.Game.Deal.CreateWinningDeal(
        KTRWinDealParser.ParseXml(new DealServer(Folders.Data).Answer(new($"http://any/deal?c={day:yyyy-MM-dd}"))!)!, KTRDealBase.Type.Daily, day);

    void Win(DateTime day)
    {
        Deal(day);
        foreach (var move in Logic.currDeal!.GetSolutionMoves()!)
        {
            Logic.HandleMoveMade(move);
            // Each move has to end before the next one. The last may be held up by the animation
            // of the win, so the wait stops there too and leaves the rest to the loop below.
            stage.RunWhile(() => Logic.IsMoveUnderWay() && !Logic.IsWaitingOnAnimationForGameWon());
        }
        stage.RunWhile(static () => !KTRUIManager.instance.IsShowingUI<KTRResultsController>(), () =>
        {
            stage.RunFor(1);
            if (KTRUIManager.instance.IsViewDisplayed()) KTRUIManager.instance.OnAndroidBackButtonPressed();
        });
        // Questions wait until the results were read.
        stage.RunFor(4);
    }

    void Deal(DateTime day)
    {
        // The manager has to know the date of the stage before a day is asked for. The deal may
        // come later than the call, hence the second wait, which ends at once if a deal of that
        // day is already on the table.
        stage.RunUntil(() => Days.now.Date == today);
        Logic.DealDailyChallenge(day);
        stage.RunUntil(() => Logic.currDeal?.date == day);
        stage.FinishDeal();
    }
}
