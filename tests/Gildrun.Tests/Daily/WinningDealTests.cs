/*
 * Plays the game on a stage without a player to test how winning deals are cached, fetched and
 * reported. The tests reach the running game through its singletons, so each waits with RunUntil
 * until the first deal lies on the table or the cache has filled. Where a server matters,
 * AnswerFrom puts a local one behind Deals.baseURL, and this must happen before FillCache or a
 * report asks it anything.
 */
using Engine.Tests.Web;
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Game;

namespace Gildrun.Tests.Daily;

public sealed class WinningDealTests : IDisposable
{
    readonly GameStage stage = new(1280, 800, "--show", "solvable", "--deal", "12", "--last-pair");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRPlayableWinningDealsManager Deals => KTRPlayableWinningDealsManager.instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_win_brings_the_boards_of_the_deal_and_another_one_that_can_be_won()
    {
        stage.RunUntil(static () => Logic.currDeal is { type: KTRDealBase.Type.Winning, gameId: 12 });
        stage.FinishDeal();
        Logic.HandleMoveMade(new(0, Logic.playfield.wasteStacks[0].stackIndex, 2, 0, (int)GameLogic.MoveType.Match, false));
        stage.RunUntil(static () => Logic.gameWonResult is { winningDealLeaderboardResults.newBestFirstPlay: true });

        var won = Logic.currDeal;
        stage.RunUntil(static () => Deals.HasCachedWinningDeals());
        Logic.DealNextGame();
        Assert.NotSame(won, Logic.currDeal);
        Assert.True(Logic.currDeal is { type: KTRDealBase.Type.Winning, isFromCache: true } next && next.GetNumSolutionMoves() > 0);
    }

    [Fact]
    public void The_deal_on_the_table_never_comes_next()
    {
        stage.RunUntil(static () => Logic.currDeal is { type: KTRDealBase.Type.Winning, gameId: 12 } && Deals.HasCachedWinningDeals());
        // The cached deal is taken out so that the next one has to come from the server below,
        // which offers deal 12, the one being played.
        Deals.DequeueWinningDeal();
        using var server = AnswerFrom("200 OK", deal: 12);
        Deals.FillCache();
        stage.RunUntil(static () => Deals.HasCachedWinningDeals());
        Logic.DealNextGame();

        Assert.NotEqual(12, Logic.currDeal!.gameId);
    }

    /// <summary>
    /// A failure is met with six questions, while a proper answer holding a deal of layout 7
    /// instead of Alien ends the asking after one.
    /// </summary>
    [Theory]
    [InlineData("404 Not Found", 6)]
    [InlineData("200 OK", 1)] // holds a deal of another layout
    public void A_server_without_a_deal_for_the_layout_is_left_alone(string status, int questions)
    {
        stage.RunUntil(static () => Logic.currDeal is { type: KTRDealBase.Type.Winning });
        stage.FinishDeal();
        Logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Alien);
        using var server = AnswerFrom(status, deal: 1);
        Deals.FillCache();
        stage.RunUntil(() => server.Questions.Count == questions);
        // RunUntil stops as soon as the count is reached, so a further second gives a surplus
        // question time to arrive.
        stage.RunFor(1);

        Assert.Equal(questions, server.Questions.Count);
        Assert.Null(Deals.DequeueWinningDeal());
    }

    [Fact]
    public void Only_a_random_deal_is_reported_as_one_more_that_can_be_won()
    {
        var result = new KTRGameWonResult(false, score: 900, time: 61, moves: 40, 0, 0, false, false, false);
        stage.RunUntil(static () => Logic.currDeal is { type: KTRDealBase.Type.Winning } && Deals.HasCachedWinningDeals());
        stage.FinishDeal();
        using var server = AnswerFrom("200 OK", deal: 1);
        // This report is for a winning deal and must send nothing. The same result for a random
        // deal does, so Assert.Single finds one question, with 900, 61 and 40 as g, t and m.
        Deals.ReportNewDealOrSolution(Logic.logicState, result);
        Logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, 5);
        Deals.ReportNewDealOrSolution(Logic.logicState, result);
        stage.RunUntil(() => server.Questions.Count > 0);

        Assert.Contains($"l=7&j=0&v=0&g=900&t=61&m=40&d={Logic.currDeal!.GetEncodedDealOrder()}&a=.&c=", Assert.Single(server.Questions));
    }

    /// <summary>
    /// The deal is made for layout 7 whatever the status. The caller disposes the server.
    /// </summary>
    static LocalServer AnswerFrom(string status, int deal)
    {
        var server = new LocalServer(LocalServer.Answer(status, new DealServer(Folders.Data).Answer(new($"http://here/deal?g={deal}&l=7"))!));
        Deals.baseURL = server.Address;
        return server;
    }
}
