/*
 * Checks how the solution of a won deal is shown: that it runs to its end, leaves the statistics
 * alone, and asks before it ends a level in progress. WinWithSolution first plays a deal through
 * the game logic and packs the recorded moves into a new deal, which the tests hand to
 * ReplaySolutionForDeal.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;
using static Gildrun.Game.GameLogic;

namespace Gildrun.Tests.Game;

public sealed class ReplayTests : IDisposable
{
    readonly GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_solution_is_shown_to_its_end_and_counts_for_nothing(bool isSound)
    {
        var deal = WinWithSolution(isSound);
        // Read after the win, which counts itself, so that only the replay could change the
        // numbers.
        var before = (Logic.stats.numGamesEverStarted, Logic.stats.numGamesEverWon);
        Logic.ReplaySolutionForDeal(deal);
        Assert.False(Logic.CanCardsBeTouchedRightNow());
        stage.RunFor(0.5f);
        // The buttons around the table have gone, but not what marks its piles.
        Assert.Equal(1, Logic.playfield.wasteStacks[1].background.Mesh!.Colors?[0].A ?? 1);

        // The limit lets a replay that never ends fail at the next check instead of hanging the
        // test.
        for (var i = 0; i < 3000 && Logic.IsGameBeingReplayed(); i++) stage.RunFrame();
        Assert.False(Logic.IsGameBeingReplayed() || Logic.IsGameInProgress());
        Assert.Equal(before, (Logic.stats.numGamesEverStarted, Logic.stats.numGamesEverWon));
        Assert.Equal("", Logic.playfield.runsLabel.Text);
        stage.RunFor(1);
        var box = (KTRMessageBoxController)KTRUIManager.instance.GetTopmostUI()!;
        // The first button is offered only when the solution has really won.
        Assert.Equal(isSound, box.currentlyDisplayedElement.button1.Object.ActiveInTree);

        // Whoever closes the question is not left before an empty table.
        box.HandleBackButtonPressed();
        stage.RunFor(1);
        Assert.True(UIManager.instance.IsShowingUI<KTRPlayMenuController>());
    }

    [Fact]
    public void A_level_that_was_paid_for_is_not_given_up_for_a_solution_without_a_question()
    {
        var deal = WinWithSolution(isSound: true);
        Logic.DealExpeditionLevel(5);
        stage.FinishDeal();
        Logic.ReplaySolutionForDeal(deal);
        stage.RunFor(1);
        Assert.True(Logic.IsExpeditionDeal() && !Logic.IsGameBeingReplayed());

        // The second button agrees to give up the level, and only then may the replay deal its
        // cards.
        UIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.RunFor(5);
        Assert.True(Logic.IsGameBeingReplayed() && !Logic.playfield.tableaus[0].IsEmpty);
    }

    /// <summary>Plays a deal, and gives it back as a server would send it: with the moves that have won it.</summary>
    Deal WinWithSolution(bool isSound)
    {
        foreach (var step in stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun))
        {
            // Asked before the draw changes it; turning the pile over needs time before the next
            // move.
            var beginsAnew = !Logic.CanDrawCard();
            if (step.First is not { } first) Logic.OnMoveStockButtonPressed();
            else Logic.HandleMoveMade(new(StackOf(first), step.Second is { } second ? StackOf(second) : -1, 1, 0, (int)MoveType.Match, false));
            if (beginsAnew) stage.RunFor(1);
        }
        // The stack yields the latest move first, so it is reversed into the order of play. Only
        // pairs and draws belong to a solution; other recorded entries are dropped.
        var moves = Logic.logicState.totalMovesDataStack.Reverse().Where(static move => move.type is (int)MoveType.Match or (int)MoveType.Draw);
        // Leaving out the first move makes a solution that can not work out.
        var solution = KTRMoveData.ToMiniMoveData(isSound ? moves : moves.Skip(1))!;
        var deck = Logic.currDeal!.GetEncodedDealOrder();
        stage.RunFor(2);
        return Deal.CreateWinningDeal(
            new() { deck = deck, layout = (int)GildrunPlayfield.Layouts.Gildrun, solution = KTRMiniMoveData.ConvertListToJson(solution) }, KTRDealBase.Type.Winning);
    }

    /// <summary>
    /// Gives the stack a card lies on at this moment, so it must be asked anew for each move, as
    /// draws shift cards between piles.
    /// </summary>
    static int StackOf(int dealtCard) => Logic.currDeal!.GetCard(dealtCard)!.myStack!.stackIndex;
}
