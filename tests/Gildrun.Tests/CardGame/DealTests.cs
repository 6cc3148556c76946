/*
 * Guards how deals are made, written as text, stored and ranked. In the text a card is a rank and
 * a digit for its suit, so that K1 is the King of Spades. Several tests send a deal through a
 * KTRDictionaryStorage under the prefix "CurrDeal" and look at what a fresh deal reads back. The
 * rest cover the solution sent by a server, the leaderboards and the choice between several wishes
 * for a deal.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Type = Gildrun.CardGame.KTRDealBase.Type;

namespace Gildrun.Tests.CardGame;

public class DealTests
{
    // Saved games, numbered deals and other players count on these orders.
    [Theory]
    [InlineData(0, "K27321112264715452T1K312929362Q48253J391J261247242J4T3414314K43263Q3449433T2T42331137483J134Q281Q1K18451")]
    [InlineData(4, "7341539442247451T1K3J49144Q433Q183133423T4J261J121Q28212T2623281K411T3Q322K1148471639293315472K243J35264")]
    public void A_seed_always_gives_the_same_deal(int seed, string order)
    {
        using var stage = new GameStage();

        var deal = Deal.CreateRandomDeal((int)GildrunPlayfield.Layouts.Gildrun, seed);

        Assert.Equal(order, deal.GetEncodedDealOrder());
        var read = new Deal(Type.Tutorial);
        // The space falls between the first two cards, and reading has to pass over it.
        read.LoadEncodedDealOrder(order.Insert(2, " "));
        Assert.Equal(deal.cardOrderList, read.cardOrderList);
        Assert.True(read.IsValidDeal());
        // Both orders contain 73 and 74 once each. Afterwards 74 is there twice and 73 is missing,
        // so the length is right but the deck is not.
        read.LoadEncodedDealOrder(order.Replace("73", "74"));
        Assert.False(read.IsValidDeal());
    }

    /// <summary>
    /// KS becomes K1, 1h becomes 14 and Td becomes T2. Spaces, line breaks and the case of the
    /// suit's letter make no difference.
    /// </summary>
    [Fact]
    public void A_deal_written_by_hand_becomes_the_same_code() =>
        Assert.Equal("K114T2", new KTRDealScriptableObject { dealOrder = "KS 1h\nTd" }.GetEncodedStringForDeal());

    /// <summary>
    /// Goes through the values of the enum, so a type added later is checked too: it fails here if
    /// it shares the DealKind of Random.
    /// </summary>
    [Fact]
    public void Every_type_of_deal_says_what_holds_for_it() =>
        Assert.All(Enum.GetValues<Type>().Except([Type.Invalid, Type.Random]), static type => Assert.NotSame(DealKind.Of(Type.Random), DealKind.Of(type)));

    [Theory]
    [InlineData(Type.Daily, "Daily #42 23/12/2026", 25)]
    [InlineData(Type.Winning, "Winning #42", 10)]
    [InlineData(Type.Winning, "Winning #42", 50, "50")]
    public void A_deal_from_a_server_is_kept_whole(Type type, string description, int slots, string? slotsOfServer = null)
    {
        // In a move, f and o arrive as the two stacks, s as the time and u as whether it is an
        // undo. The time "?" can't be read and becomes 0, without the move being lost.
        var sent = new KTRWinDealParserResult
        {
            gameId = 42, deck = "K114T2", layout = 12,
            solution = """[{"f":3,"o":-1,"c":1,"t":1,"u":"f","s":"7.89"},{"f":3,"o":-1,"c":1,"t":1,"u":"t","s":"?"}]""",
        };
        // A number sent by the server goes before the type's own number of places, which is 25 for
        // Daily and 10 for Winning.
        if (slotsOfServer is not null) sent.extraKeyValues["maxNumberOfScores"] = slotsOfServer;
        var deal = Deal.CreateWinningDeal(sent, type, new(2026, 12, 23, 18, 0, 0));
        deal.UpdateLeaderboards(Won(700), ["Ann", "."]);
        var store = new KTRDictionaryStorage();
        store.SaveMyDataWithPrefix(deal, "CurrDeal");

        var kept = new Deal();
        kept.LoadDealFromReader(store, "CurrDeal");

        Assert.Equal((description, "K114T2", "Crab"), (kept.GetDescription(), kept.GetEncodedDealOrder(), kept.GetAnalyticsNameForLayout()));
        // Two names were given with the result, but only "Ann" makes an entry.
        Assert.Equal((slots, "Ann"), (kept.movesLeaderboard.numSlots, kept.firstPlayLeaderboard.entries.Single().name));
        Assert.Equal([(3, -1, 7.89f, false), (3, -1, 0, true)],
            kept.GetSolutionMoves()!.Select(static move => (move.fromStackIdx, move.toStackIdx, move.gameplayTimestamp, move.isUndo)));
    }

    /// <summary>
    /// The text breaks off in the middle of a move. That must give a deal without moves and no
    /// exception.
    /// </summary>
    [Fact]
    public void A_damaged_solution_is_none() =>
        Assert.Equal(0, Deal.CreateWinningDeal(new() { solution = "[{\"f\":" }, Type.Winning).GetNumSolutionMoves());

    [Fact]
    public void Deals_of_earlier_versions_are_found_without_their_prefix()
    {
        // No layout is stored here, so 7 has to come from the reading itself, and the stored type
        // 4 has to be understood as Random.
        var store = new KTRDictionaryStorage();
        store.SetInt("CurrDealType", 4);
        store.SetString("CurrDealCardOrderList", "K114");
        var deal = new Deal();

        deal.LoadDealFromReader(store, "CurrDeal");

        Assert.Equal((Type.Random, 7, "K114"), (deal.type, deal.layoutId, deal.GetEncodedDealOrder()));
    }

    // The board holds 900, 800, 800 and 700.
    [Theory]
    [InlineData("Eve", 800, 2, "900 800Eve 800 800 700")]
    [InlineData("Cid", 800, 2, "900 800Cid 800 700")]
    [InlineData("Ann", 800, -1, "900 800 800 700")]
    [InlineData("Dan", 850, 2, "900 850Dan 800 800")]
    [InlineData("Eve", 600, -1, "900 800 800 700 600Eve")]
    [InlineData("", 999, -1, "900 800 800 700")]
    public void A_result_enters_the_leaderboard_above_equal_ones_but_never_below_an_older_one(string player, int score, int rank, string after)
    {
        // Eve's 800 goes in above the two equal ones. Cid's older 800 gives way to his new one,
        // and Dan's 700 to his 850, but Ann's 900 stays and her 800 is dropped. Eve's 600 comes
        // fifth with four places: the entry is kept, yet the rank is -1. A player without a name
        // is not entered.
        var board = new KTRWinDealLeaderboard(KTRWinDealLeaderboard.LeaderboardType.BestScore) { numSlots = 4 };
        KTRWinDealLeaderboardEntry[] others = [new("Ann", 900), new("Ben", 800), new("Cid", 800), new("Dan", 700)];
        board.entries.AddRange(others);

        Assert.Equal(rank, board.UpdateWithResults(Won(score), [player]));
        // Only entries that were not on the board before are written with their name, which shows
        // where the new one went.
        Assert.Equal(after, string.Join(' ', board.entries.Select(entry => others.Contains(entry) ? $"{entry.score}" : entry.score + entry.name)));
    }

    /// <summary>
    /// Random gives way to a definite type, and a description with details goes before one of the
    /// same type without them. Between two definite types the first wins, and no wishes at all give
    /// Invalid.
    /// </summary>
    [Theory]
    [InlineData("", Type.Invalid, "")]
    [InlineData("Random:", Type.Random, "")]
    [InlineData("Random: Numbered:7", Type.Numbered, "7")]
    [InlineData("Daily: Daily:2026-12-23", Type.Daily, "2026-12-23")]
    [InlineData("Numbered:5 Daily:2026-12-23", Type.Numbered, "5")]
    public void Those_who_ask_for_deals_agree_on_one(string asked, Type type, string info) => Assert.Equal(
        new(type, info), KTRDealDescription.GetCombinedDealDescription([.. asked.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static text =>
            text.Split(':')).Select(static parts => new KTRDealDescription(Enum.Parse<Type>(parts[0]), parts[1]))]));

    static KTRGameWonResult Won(int score) => new(false, score, 100, 50, 0, 0, false, false, false);
}
