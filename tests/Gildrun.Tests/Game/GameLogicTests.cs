/*
 * Plays deals through the game logic in a small window and checks undo, saving, clock, statistics
 * and score. Some tests end the program by disposing of the stage and build another with
 * isNewPlayer: false, which goes on from what was saved. Logic and Table therefore look up the
 * current GameManager at each use; a reference kept across a restart would point into the old
 * program. UndoAll, StartAgain and Look bring the table to a known point and compare it there.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using static Gildrun.Game.GameLogic;

namespace Gildrun.Tests.Game;

public sealed class GameLogicTests : IDisposable
{
    GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;
    static GildrunPlayfield Table => GameManager.instance.playfield;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(GildrunPlayfield.Layouts.Gildrun)]
    [InlineData(GildrunPlayfield.Layouts.Crab)]
    public void A_deal_is_played_undone_resumed_and_won(GildrunPlayfield.Layouts layout)
    {
        var line = stage.DealWinnable(layout);
        // Look gives text, not cards, so it can still be compared after a restart. Cards that lie
        // face down carry a question mark, so a wrongly turned card shows as well.
        var start = Look();
        foreach (var step in line.SkipLast(1)) stage.Play(step);
        var nearlyWon = Look();
        UndoAll();
        Assert.Equal(start, Look());

        // The table is the same wherever the program was ended, and everything can be undone.
        for (var i = 0; i < line.Length - 1; i++)
        {
            // The restart at step 0 covers a table with nothing left to undo, the later ones a
            // game under way.
            if (i % 9 == 0) StartAgain();
            stage.Play(line[i]);
        }
        Assert.Equal(nearlyWon, Look());
        StartAgain();
        UndoAll();
        Assert.Equal(start, Look());

        foreach (var step in line) stage.Play(step);
        // Saving while the last card flies takes the win along; its arrival changes nothing.
        StartAgain();
        Assert.False(Logic.IsGameInProgress());
        Assert.Equal(1, Logic.stats.numGamesEverWon);
        // One of the first goals has brought 50 more.
        Assert.Equal((2u, 50u), (GameManager.instance.playerProfile.progressionLevel, GameManager.instance.playerProfile.progressionExp));
    }

    [Fact]
    public void The_stock_begins_anew_four_times_and_no_press_is_lost_meanwhile()
    {
        stage.FinishDeal();
        var start = Look();
        // A pass takes one draw for each card in the stock and one for the open card. With 23 in
        // the stock, five passes and the four new beginnings between them make 5 × 24 + 4 = 124
        // presses.
        var presses = 5 * (Table.stock.cards.Count + 1) + 4;
        for (var i = 0; i < presses; i++)
        {
            Logic.OnMoveStockButtonPressed();
            // Only one frame passes between presses, so they arrive while cards still fly, and
            // each one has to count as a move.
            stage.RunFrame();
        }
        Assert.Equal((presses, 4), (Logic.logicState.movesMade, Logic.GetStockPileRunsMade()));
        Assert.False(Logic.CanDrawCard() || Logic.CanRefreshStock());

        UndoAll();
        Assert.Equal(start, Look());
    }

    [Fact]
    public void Escape_takes_back_one_move_and_held_one_after_another()
    {
        stage.FinishDeal();
        GameManager.instance.gameSettings.backButtonUndo = true;
        // Nine moves are more than the 1 + 7 undone at most, so the upper limit below cannot be
        // kept just by running out of moves.
        for (var i = 0; i < 9; i++) Logic.OnMoveStockButtonPressed();

        Assert.Equal(1, UndoneIn(0.1f));
        Assert.InRange(UndoneIn(1.2f), 2, 7);

        int UndoneIn(float seconds)
        {
            var before = Logic.logicState.undosUsed;
            stage.Host.Send(HostEvent.KeyDown(Engine.Input.Key.Escape));
            stage.RunFor(seconds);
            stage.Host.Send(HostEvent.KeyUp(Engine.Input.Key.Escape));
            stage.RunFor(1);
            return Logic.logicState.undosUsed - before;
        }
    }

    [Theory]
    [InlineData("minimised", HostEventKind.Minimised, HostEventKind.Restored)]
    [InlineData("behind another one", HostEventKind.Unfocused, HostEventKind.Focused)]
    [InlineData("closing, and behind another one", HostEventKind.Unfocused, HostEventKind.Focused)]
    [InlineData("on a computer that sleeps", null, null)]
    public void The_clock_of_a_deal_stands_still_while_the_window_is(string what, HostEventKind? leaving, HostEventKind? returning)
    {
        stage.FinishDeal();
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(5);
        if (what.StartsWith("closing"))
        {
            UIManager.instance.ShowPlayMenu();
            stage.RunFor(1);
            // No frame runs between dismissing the menu and losing the focus, so the menu is still
            // closing then.
            UIManager.instance.DismissPlayMenu();
        }
        var before = Logic.gameplayTime;
        Send(leaving);
        // Sleep is time that passes without frames: the next frame finds 60 seconds gone at once.
        // In the other cases the frames go on and the clock has to ignore them.
        if (leaving is null) stage.Host.Advance(60);
        else stage.RunFor(60);
        Send(returning);
        // The second that had begun, and a long frame.
        Assert.InRange(Logic.gameplayTime - before, 0, 2);

        before = Logic.gameplayTime;
        stage.RunFor(5);
        Assert.InRange(Logic.gameplayTime - before, 4.9f, 5.1f);

        void Send(HostEventKind? happened)
        {
            if (happened is { } kind) stage.Host.Send(new HostEvent(kind));
            stage.RunFrame();
        }
    }

    [Fact]
    public void A_new_window_size_brings_all_that_flies_to_rest()
    {
        // Stops as soon as the first card of the layout shows its face, with the deal still under
        // way.
        stage.RunWhile(() => Table.tableaus[0].GetTopCard()!.sideShown == KTRCard.Side.Back);
        Assert.Equal(KTRGameLogic.State.Dealing, Logic.gameState);
        Resize();
        Assert.Equal(KTRGameLogic.State.Normal, Logic.gameState);
        while (Logic.CanDrawCard()) Logic.OnMoveStockButtonPressed();
        var drawn = Table.wasteStacks[1].cards.ToArray();

        Logic.OnMoveStockButtonPressed();
        stage.RunFor(0.2f);
        Resize();

        Assert.Equal(drawn[0], Table.wasteStacks[0].GetTopCard());
        // The first card drawn lies open again and the rest go back in reverse, so the next pass
        // runs in the same order.
        Assert.Equal(drawn[1..].Reverse(), Table.stock.cards);
        Assert.All(Table.allStacks.SkipLast(3).SelectMany(static stack => stack.cards), static card =>
            Assert.Equal(card.myStack!.GetPositionForCard(card), card.Transform.LocalPosition));

        void Resize()
        {
            // Swapping the sides gives a new size on each call: from 320 by 200 to 200 by 320 and
            // back.
            stage.Host.Resize(stage.Host.Height, stage.Host.Width);
            stage.RunFrame();
        }
    }

    [Fact]
    public void Whoever_ends_the_program_by_force_loses_little_even_while_the_stock_begins_anew()
    {
        stage.FinishDeal();
        stage.RunFor(1.5f);
        while (Logic.CanDrawCard()) Logic.OnMoveStockButtonPressed();
        var moves = Logic.logicState.movesMade;
        stage.RunFor(0.5f);
        // The save of the draws falls due while the cards fly back.
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(1);
        // Unlike StartAgain, this ends without OnPause, so only a save that the game made by
        // itself can be found afterwards.
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);

        Assert.Equal(moves + 1, Logic.logicState.movesMade);
    }

    [Fact]
    public void A_damaged_table_costs_its_deal_and_another_one_can_be_had()
    {
        stage.FinishDeal();
        Logic.OnMoveStockButtonPressed();
        // A proper save comes first, so that the cards are the one damaged entry.
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        var store = KTRStorageManager.instance.GetStorageWriter(KTRUtil.GetPersistentDataPath());
        store.SetString("GameStateCards", "1 1 99999 0 ");
        KTRStorageManager.instance.WriteStorageValues(KTRUtil.GetPersistentDataPath());
        var started = Logic.stats.numGamesEverStarted;
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);

        Assert.False(Logic.IsGameInProgress());
        Logic.DealNextGame();
        stage.FinishDeal();
        Assert.Equal(23, Table.stock.cards.Count);
        Assert.Equal(started + 1, Logic.stats.numGamesEverStarted);
    }

    // Whoever only looks has lost nothing, nor has whoever tries again.
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(1, true, 0)]
    [InlineData(1, false, 1)]
    public void A_deal_that_was_begun_and_left_is_lost(int moves, bool triesAgain, int lost)
    {
        stage.FinishDeal();
        for (var i = 0; i < moves; i++) Logic.OnMoveStockButtonPressed();
        if (triesAgain) Logic.DealReplay();
        else Logic.DealNewRandomGame();

        Assert.Equal(lost, Logic.stats.numGamesEverLost);
    }

    [Fact]
    public void A_random_deal_is_collected_with_all_moves_unless_covered_cards_could_be_taken()
    {
        Logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, seed: 12);
        stage.FinishDeal();
        Logic.OnMoveStockButtonPressed();
        Logic.PerformUndo();

        var report = Logic.MakeDealReport(gameWon: false)!;
        Assert.Equal((12, "False"), (report["s"], report["w"]));
        // The draw stays in the list, and the undo follows as a move of its own with "u":"t".
        Assert.Matches("""^\[{.*"u":"f".*"u":"t".*}\]$""", (string)report["m"]!);

        GameManager.instance.gameSettings.houseRulesCoveredCards = true;
        stage.RunFor(0.5f);
        Logic.OnMoveStockButtonPressed();
        // The first moves were made under the usual rule, yet the whole deal now yields no report.
        Assert.Null(Logic.MakeDealReport(gameWon: false));
    }

    [Fact]
    public void A_number_names_a_deal_and_the_same_number_again_is_a_replay()
    {
        Assert.Equal((123, false), Deal("123"));
        Assert.Equal((123, true), Deal("123"));
        Assert.Equal((0, false), Deal("no number"));

        static (int Seed, bool IsReplay) Deal(string number)
        {
            Logic.DealGameForDealDescription(new(KTRDealBase.Type.Numbered, number));
            return (Logic.currDeal!.randomSeed, Logic.logicState.isCurrGameReplay);
        }
    }

    /// <summary>
    /// The figures fit two straight slopes: 50000 for up to 15 moves, down to 0 at 100, and 25000
    /// for up to 10 seconds, down to 0 at 120. So 50 moves bring 50000 × 50 / 85 = 29412, and 65
    /// seconds bring 25000 × 55 / 110 = 12500.
    /// </summary>
    [Theory]
    [InlineData(15, 10, 75000)]
    [InlineData(50, 65, 29412 + 12500)]
    [InlineData(100, 120, 0)]
    [InlineData(1, 1000, 50000)]
    public void Few_moves_and_little_time_are_worth_more(int moves, int seconds, int bonus) =>
        Assert.Equal(700 + bonus, CalcFinalScore(700, moves, seconds, GildrunPlayfield.Layouts.Gildrun));

    /// <summary>
    /// Undoes without frames in between and then gives the cards time to settle. The loop ends only
    /// if PerformUndo takes entries off the stack.
    /// </summary>
    void UndoAll()
    {
        while (Logic.logicState.moveDataStack.Count > 0) Logic.PerformUndo();
        stage.RunFor(0.5f);
    }

    void StartAgain()
    {
        var before = (Look(), Logic.logicState.movesMade);
        GameManager.instance.OnPause(true);
        stage.RunFor(1);
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        // A deal won by the last move is over after the restart, so there is no table to compare.
        if (Logic.IsGameInProgress()) Assert.Equal(before, (Look(), Logic.logicState.movesMade));
    }

    /// <summary>Every pile with its cards, and the score.</summary>
    static string Look() => Logic.CalculateGameScore() + string.Concat(Table.allStacks.SkipLast(2).Select(static stack =>
        " " + string.Concat(stack.cards.Select(static card => card.ToSimpleString() + (card.sideShown == KTRCard.Side.Back ? "?" : "")))));
}
