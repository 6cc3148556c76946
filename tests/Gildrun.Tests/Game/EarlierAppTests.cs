/*
 * Checks that a new player takes over the options and the game found in two binary files when the
 * program starts with --earlier-app. MakeOptions and MakeGame build those files field by field, so
 * the expected numbers in the tests can be traced to them. The files have to be in place before
 * the stage is built, and Dispose deletes them so that later tests do not find them.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public sealed class EarlierAppTests : IDisposable
{
    const int CardsInLayout = 28;

    static readonly string options = Path.Combine(Folders.Data, "Options.dat");
    static readonly string state = Path.Combine(Folders.Data, "State.dat");

    GameStage? stage;

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose()
    {
        stage?.Dispose();
        File.Delete(options);
        File.Delete(state);
    }

    [Fact]
    public void A_new_player_goes_on_with_the_game_and_the_best_results_of_the_earlier_app()
    {
        File.WriteAllBytes(options, MakeOptions());
        File.WriteAllBytes(state, MakeGame());
        Start();

        Assert.True(Logic.IsGameInProgress());
        var table = Logic.playfield;
        // The ends of the layout, the open card, and what went through the second waste and away.
        KTRCardStack[] piles = [table.tableaus[0], table.tableaus[27], table.wasteStacks[0], table.wasteStacks[1], table.foundation, table.stock];
        // Card 51, a King, is the last one of pile 2 and lies open; card 50, a Queen, is then the
        // top of the 16 left in the stock.
        Assert.Equal([(1, 1), (1, 2), (1, 13), (3, 8), (4, 2), (16, 12)], piles.Select(static pile => (pile.cards.Count, (int)pile.GetTopCard()!.rank)));
        Assert.Equal((61, 7, 3, 1, true), ((int)Logic.gameplayTime, Logic.logicState.movesMade, Logic.logicState.stockPileRunsAllowed, Logic.logicState.stockPileRunsMade, Logic.logicState.hardModeCurrGame));
        Assert.Equal((9000, 80, 30, 12), (Best("bestScore"), Best("bestTime"), Best("bestMoves_standard"), Logic.stats.numGamesEverWon));
        Assert.Equal(KTRHandedness.Left, GameManager.instance.gameSettings.handedness.value);

        stage!.RunFor(5);
        // 61 seconds from the file and 5 more.
        Assert.InRange(Logic.gameplayTime, 65, 67);

        static int Best(string key) => Logic.stats.GetRecord<KTRStatistics.SingleIntRecord>(key)!.value;
    }

    [Theory]
    [InlineData(1266, true)] // a whole file of other bytes
    [InlineData(400, false)]
    [InlineData(0, false)]
    public void A_damaged_game_gives_way_to_a_new_deal(int length, bool isNonsense)
    {
        // Ten bytes end inside the third number, so the options are damaged in each case too.
        File.WriteAllBytes(options, MakeOptions()[..10]);
        // A whole game has 18 bytes ahead of 52 cards of 24 bytes, which makes 1266. At 400 the
        // file breaks off inside the sixteenth card.
        var game = MakeGame()[..length];
        if (isNonsense) new Random(1).NextBytes(game);
        File.WriteAllBytes(state, game);
        Start();

        Assert.True(Logic.IsGameInProgress());
        Assert.Equal(0, Logic.logicState.movesMade);
        Assert.All(Logic.playfield.tableaus, static place => Assert.Single(place.cards));
    }

    [Fact]
    public void Saved_games_are_never_replaced()
    {
        stage = new();
        Logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, 5);
        stage.FinishDeal();
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();
        File.WriteAllBytes(options, MakeOptions());
        File.WriteAllBytes(state, MakeGame());
        // For a new player the switch and these files would bring in 12 wins, but here the save
        // made above has to prevail.
        stage = new(isNewPlayer: false, 1280, 800, "--earlier-app");

        Assert.Equal(5, Logic.currDeal!.randomSeed);
        Assert.Equal(0, Logic.stats.numGamesEverWon);
    }

    void Start() => stage = new(isNewPlayer: true, 1280, 800, "--earlier-app");

    static byte[] MakeOptions() => Write(static file =>
    {
        foreach (var best in (uint[])[80, 30, 9000]) file.Write(best);
        foreach (var flag in (bool[])[false, true, false, false]) file.Write(flag);
        file.Write((byte)12);
    });

    // Aces to Kings of one suit after another. Three have left, one more from the middle of the stock, and three lie on the second waste.
    static byte[] MakeGame() => Write(static file =>
    {
        foreach (var number in (uint[])[61, 7, 500, 1]) file.Write(number);
        file.Write(true);
        file.Write(false);
        for (var (i, row, place) = (0, 0, 0); i < 52; i++)
        {
            // Pile 0 is the layout, 1 the cards that have left, 2 the stock with the open card,
            // and 3 the second waste: 28 + 4 + 17 + 3 = 52.
            var pile = i < CardsInLayout ? 0 : i is < 31 or 40 ? 1 : i < 34 ? 3 : 2;
            file.Write((ushort)0);
            foreach (var number in (int[])[i % 13 + 1, i / 13 + 1, pile, pile == 0 ? row : i, place]) file.Write(number);
            file.Write((ushort)0);
            // Row r takes r + 1 cards, so rows 0 to 6 hold the 28 cards of the layout.
            if (++place > row) (row, place) = (row + 1, 0);
        }
    });

    static byte[] Write(Action<BinaryWriter> write)
    {
        using var file = new MemoryStream();
        write(new(file));
        return file.ToArray();
    }
}
