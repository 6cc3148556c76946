/*
 * Checks the window that follows a won game, from its table of score, time and moves to the ways
 * out of it. Each test hands a result to the game logic of a finished deal, lets the stage run and
 * reads the window that is showing. One test swaps in a deal with leaderboards first, and another
 * attaches a piece of content of its own and follows it until the window is gone.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;
using static Gildrun.Screens.KTRResultsElements;

namespace Gildrun.Tests.Screens;

public sealed class ResultsTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    /// <summary>
    /// The values show how each row writes its number: 1234 becomes "1,234", 65 seconds become
    /// "1:05" and 51 stays plain. Just the score is a record, so one star of three is expected.
    /// </summary>
    readonly KTRGameWonResult won = new(wasReplay: false, score: 1234, time: 65, moves: 51, undosUsed: 0, hintsUsed: 0,
        newBestScore: true, newBestTime: false, newBestMoves: false);

    public ResultsTests() => stage.FinishDeal();

    /// <summary>
    /// Looked up anew at each use, so it works only while a results window is showing.
    /// </summary>
    static KTRResultsElements Results => UIManager.instance.GetShowingUI<KTRResultsController>()!.currentlyDisplayedElement;
    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    /// <summary>What a feature adds.</summary>
    sealed class Extra : KTRMultiLayoutElementBase, KTRResultsController.IModularContent
    {
        /// <summary>
        /// Notes the calls in the order they come, so the test can compare the whole life of the
        /// content in one go.
        /// </summary>
        public readonly List<string> Heard = [];

        public void Init(KTRResultsController results) => Heard.Add("made");
        public void ContainerWasShown(KTRResultsController results) => Heard.Add("shown");
        public void ContainerWillBeDismissed(KTRResultsController results) => Heard.Add("leaves");
        public void ContainerWasDismissed(KTRResultsController results) => Heard.Add("gone");
    }

    [Fact]
    public void The_table_counts_up_marks_a_record_and_leads_to_the_next_deal()
    {
        Logic.ShowCongrats(won);
        var results = Results;
        // No time has passed yet, so the counting values still stand at zero, the time already in
        // its own form.
        Assert.Equal(["0", "0:00", "0"], results.resultRows.Select(static row => row.leftColumnValue.Text));

        stage.RunFor(2.5f);

        Assert.Equal("Your best score yet", results.subHeaderLabel.Text);
        Assert.Equal(["1,234", "1:05", "51"], results.resultRows.Select(static row => row.leftColumnValue.Text));
        Assert.Equal([true, false, false], results.resultRows.Select(static row => row.personalRecordStar.Object.Active));
        // The deal is kept before the click, as the button replaces the current one.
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
        // The one entry gives the right column its values: 2000 points, 40 seconds as "0:40" and
        // 60 moves.
        deal.scoreLeaderboard.entries.Add(new("Ann", 2000, 40, 60));
        deal.movesLeaderboard.entries.Add(new("Ann", 2000, 40, 60));
        Logic.logicState.currDeal = deal;
        // The ranks come with the result and aren't worked out from the entries. The heading names
        // score and moves, the two whose leaderboards have an entry here, though the time has a
        // rank too.
        won.winningDealLeaderboardResults = new(bestScoreRank: 2, bestTimeRank: 2, bestMovesRank: 1, firstPlayRank: -1);
        Logic.ShowCongrats(won);

        Assert.Equal(("Top 10 in score and moves", "Deal 42"), (Results.subHeaderLabel.Text, Results.infoLabel.Text));
        Assert.Equal(["2,000 Rank 2", "0:40 Rank 2", "60 Rank 1"],
            Results.resultRows.Select(static row => $"{row.rightColumnValue.Text} {row.leaderboardRanking.Text}"));
    }

    [Theory]
    [InlineData(ModularContentSection.Header, ModularContentPlacement.Replacement, "Extra, table")]
    [InlineData(ModularContentSection.Stats, ModularContentPlacement.Before, "words, Extra, table")]
    [InlineData(ModularContentSection.Stats, ModularContentPlacement.After, "words, table, Extra")]
    [InlineData(ModularContentSection.Stats, ModularContentPlacement.Replacement, "words, Extra")]
    public void A_feature_adds_something_where_it_likes(ModularContentSection section, ModularContentPlacement placement, string expected)
    {
        Logic.ShowCongrats(won);
        Extra? extra = null;
        // The window is already showing, and the content must be made within this call, since
        // `extra` is used below before another frame runs.
        UIManager.instance.GetShowingUI<KTRResultsController>()!
            .AttachCustomContent(section, placement, [Template.For<Extra>("Extra", static _ => { })], made => extra = made);
        var results = Results;
        Dictionary<SceneObject, string> names = new()
        {
            [results.subHeaderLabel.Object] = "words", [results.embeddedContentStats[0]] = "table", [extra!.Object] = "Extra",
        };
        // Reads the order on screen from the siblings of the new content, leaving out hidden ones
        // and those without a name here. With a replaced header the words drop out, which gives
        // "Extra, table".
        Assert.Equal(expected, string.Join(", ", extra.Object.Parent!.Children.Where(static part => part.Active).Where(names.ContainsKey).Select(part => names[part])));

        // The window gets time to arrive before the button closes it, and time to leave
        // afterwards, so that all four calls can come.
        stage.RunFor(1);
        results.buttonOne.Clicked.Invoke();
        stage.RunFor(1);
        Assert.Equal(["made", "shown", "leaves", "gone"], extra.Heard);
    }
}
