/*
 * Checks that a table and its moves survive being written as text to a key-value store, and how
 * damaged text is dealt with. PlayAndSave sets up a table by hand and saves it, a test may then
 * spoil one entry of the store, and Load reads it into a new GameState. Load puts cards on the
 * playfield only when loadingError is false, and the tests clear the stacks beforehand, so what
 * lies there came from loading.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public sealed class GameStateTests : IDisposable
{
    readonly GameStage stage = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so the stage has to stand above this one, which
    /// reads GameManager.instance.
    /// </summary>
    readonly GildrunPlayfield playfield = GameManager.instance.playfield;
    readonly GildrunGameLogicState state = new();
    readonly KTRDictionaryStorage store = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_saved_table_comes_back_card_by_card_with_its_moves()
    {
        PlayAndSave();
        var before = Table();
        playfield.ClearAllStacks();
        // Another layout is set so that loading has to bring back the saved one too.
        playfield.ChangeLayout((int)GildrunPlayfield.Layouts.Crab);

        var saved = Load();

        Assert.False(saved.loadingError);
        Assert.Equal(before, Table());
        // The last number is the time of the move. It comes back as 0 for the moves that can be
        // undone and is kept in the full list.
        Assert.Equal(["28 30 1 2 0", "3 -1 1 1 0"], saved.movesStack.Select(Text));
        Assert.Equal(["28 30 1 2 5", "3 -1 1 1 6", "4 5 1 1 7.5"], saved.totalMovesStack.Select(Text));

        static string Text(KTRMoveData move) => $"{move.fromStackIdx} {move.toStackIdx} {move.numCards} {move.type} {move.gameplayTimestamp}";
    }

    // Whatever happened to the text, the program must start, and no half of a table may be taken for the whole.
    [Theory]
    [InlineData("GameStateCards", "1 1 0")]
    [InlineData("GameStateCards", "1 1 0 0 ")]
    [InlineData("GameStateCards", "", " 28 0 ", " 999 0 ")]
    [InlineData("GameStateCards", "", " 28 0 ", " -7 0 ")]
    [InlineData("GameStateCards", "", " 28 0 ", " 28 99999 ")]
    [InlineData("GameStateCards", "", " 28 0 ", " 28 -1 ")]
    [InlineData("GameStateCards", "", " 28 3 ", " 28 2 ")]
    [InlineData("GameStateCards", "", "0 0 33 0 ", "0 0 5 0 ")]
    [InlineData("GameStateUndos", "1 2 3")]
    [InlineData("GameStateUndos", "500 2 1 1 ")]
    public void A_damaged_table_is_given_up(string key, string text, string? whole = null, string? damaged = null)
    {
        PlayAndSave();
        var saved = store.GetString(key, null)!;
        // Without this, a pattern that no longer occurs would leave the text whole, and the case
        // would damage nothing.
        if (whole is not null) Assert.Contains(whole, saved);
        store.SetString(key, whole is null ? text : saved.Replace(whole, damaged));
        playfield.ClearAllStacks();

        Assert.True(Load().loadingError);
    }

    [Fact]
    public void Damaged_reports_cost_no_game()
    {
        PlayAndSave();
        store.SetString("GameStateTotalMoves", "{\"moveData\":[null,");
        playfield.ClearAllStacks();

        var saved = Load();

        Assert.False(saved.loadingError);
        // Unlike the undo entry above, the full list may be lost: the moves that can be undone
        // take its place.
        Assert.Equal(saved.movesStack, saved.totalMovesStack);
    }

    [Fact]
    public void Removed_pairs_come_back_in_their_order_without_damaged_ones()
    {
        state.matchDataStack.Push(new(3, 6, 1, 7));
        state.matchDataStack.Push(new(4, 13));
        state.AddMatchStreakBonus(20);
        state.SaveMyData(store);
        Assert.Equal("4 13,3 6 1 7,", store.GetString("MatchDataStackKey", ""));
        // The damaged entries hold a letter, a single number and a number beyond the range of int;
        // each is dropped without its neighbours.
        store.SetString("MatchDataStackKey", "4 13,x 1,9,99999999999 1,3 6 1 7,");
        store.SetString("MatchStreaksBonuses", "20,x,");

        var kept = new GildrunGameLogicState();
        kept.LoadMyData(store);

        // The text and the stack both run from newest to oldest, so loading has to push from the
        // end of the text.
        Assert.Equal([new(4, 13), new(3, 6, 1, 7)], kept.matchDataStack);
        Assert.Equal([20], kept.matchStreakBonuses);
    }

    void PlayAndSave()
    {
        state.PrepareForNewDeal(Deal.CreateRandomDeal((int)GildrunPlayfield.Layouts.Gildrun, 1), isReplay: false);
        playfield.ClearAllStacks();
        playfield.ChangeLayout(state.currDeal!.layoutId);
        playfield.AddDealCardsToStacks(state.currDeal);
        // The cards are moved directly from stack to stack, past the game logic, so the two lists
        // of moves are filled by hand below.
        KTRCardStack.TransferTopCardAlways(playfield.stock, playfield.wasteStacks[1]);
        KTRCardStack.TransferTopCardAlways(playfield.stock, playfield.wasteStacks[1]);
        KTRCardStack.TransferTopCardAlways(playfield.tableaus[3], playfield.foundation);
        KTRMoveData[] moves = [new(28, 30, 1, 5, 2, false), new(3, -1, 1, 6, 1, false)];
        foreach (var move in moves)
        {
            state.moveDataStack.Push(move);
            state.totalMovesDataStack.Push(move);
        }
        // This move goes into the full list only, so that a mix-up of the two lists would show.
        state.totalMovesDataStack.Push(new(4, 5, 1, 7.5f, 1, true));
        GameState.GenerateFromCurrGame(playfield, state).SaveMyData(store);
    }

    GameState Load()
    {
        var saved = new GameState();
        saved.LoadMyData(store);
        if (!saved.loadingError) saved.LoadCardsIntoStacks(playfield);
        return saved;
    }

    string[] Table() => [.. Enumerable.Range(0, playfield.wildcardStack.stackIndex + 1).Select(i => playfield.GetCardStackAtIndex(i)!.ToString())];
}
