using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Screens;

public sealed class ResultsTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    readonly KTRGameWonResult won = new(wasReplay: false, score: 1234, time: 65, moves: 51, undosUsed: 0, hintsUsed: 0,
        newBestScore: true, newBestTime: false, newBestMoves: false);

    public ResultsTests() => stage.FinishDeal();

    static KTRResultsElements Results => UIManager.instance.GetShowingUI<KTRResultsController>()!.currentlyDisplayedElement;
    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_table_counts_up_marks_a_record_and_leads_to_the_next_deal()
    {
        Logic.ShowCongrats(won);
        var results = Results;
        Assert.Equal(["0", "0:00", "0"], results.resultRows.Select(static row => row.leftColumnValue.Text));

        stage.RunFor(2.5f);

        Assert.Equal("Your best score yet", results.subHeaderLabel.Text);
        Assert.Equal(["1,234", "1:05", "51"], results.resultRows.Select(static row => row.leftColumnValue.Text));
        Assert.Equal([true, false, false], results.resultRows.Select(static row => row.personalRecordStar.Object.Active));
        var deal = Logic.currDeal;
        results.buttonTwo.Clicked.Invoke();
        stage.RunFor(0.5f);
        Assert.NotSame(deal, Logic.currDeal);
        Assert.Equal("NextDeal", Logic.currDeal!.dealEntryPoint);
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void Escape_leads_to_the_play_menu()
    {
        Logic.ShowCongrats(won);
        stage.RunFor(0.5f);
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);

        Assert.IsType<KTRPlayMenuController>(UIManager.instance.GetTopmostUI());
    }

    [Fact]
    public void A_deal_that_many_have_played_is_compared_with_the_best_of_all()
    {
        var deal = Deal.CreateWinningDeal(new() { gameId = 42 }, KTRDealBase.Type.Winning);
        deal.scoreLeaderboard.entries.Add(new("Ann", 2000, 40, 60));
        deal.movesLeaderboard.entries.Add(new("Ann", 2000, 40, 60));
        Logic.logicState.currDeal = deal;
        won.winningDealLeaderboardResults = new(bestScoreRank: 2, bestTimeRank: 2, bestMovesRank: 1, firstPlayRank: -1);
        Logic.ShowCongrats(won);

        Assert.Equal(("Top 10 in score and moves", "Deal 42"), (Results.subHeaderLabel.Text, Results.infoLabel.Text));
        Assert.Equal(["2,000 Rank 2", "0:40 Rank 2", "60 Rank 1"],
            Results.resultRows.Select(static row => $"{row.rightColumnValue.Text} {row.leaderboardRanking.Text}"));
    }
}
