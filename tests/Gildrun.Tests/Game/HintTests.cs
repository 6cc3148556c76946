/*
 * Checks which moves are suggested and in what order, when a player is told that nothing is left
 * to do, and what the banner says. Deal builds a whole deck from letters for ranks, so that a test
 * names only the cards that matter, and Describe turns moves back into such letters. Time passes
 * only when a test runs the stage, and reading Said runs it too, which counts in the tests that
 * watch the clock.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Game;

public sealed class HintTests : IDisposable
{
    const string Ranks = "A23456789TJQK";

    readonly GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// In the third row the free cards stand at places 1 to 7. Place 4 rests, through the rows
    /// above, on 15 cards, places 3 and 5 on 14, place 2 on 11 and place 1 on 6. So the Twos at 4
    /// and 3 come first, then the King at 5, then the Twos at 2 and 1.
    /// </summary>
    [Theory]
    [InlineData("6722229", "7", "6-7 7-6")]  // a pair of the layout before one with the waste
    [InlineData("2672227", "T", "6-7 6-7")]  // equal rows: the one further left
    [InlineData("2222K34", "J", "J-2 J-2 K J-2 J-2")]  // what lies on more cards first: in the middle
    [InlineData("2222K34", "5", "K Draw")]  // a King does not keep from drawing
    public void Hints_come_from_the_best_to_the_least(string free, string drawn, string moves)
    {
        Deal(free, drawn);
        Assert.Equal(moves, string.Join(' ', Logic.hintManager.GetUsefulMovesList().Select(Describe)));
    }

    [Fact]
    public void Two_waste_cards_are_a_useful_pair_only_where_the_wastes_must_be_cleared()
    {
        Deal("2222344", "67");
        // The Six opened the first pile. This draw lays the Seven there and sends the Six to the
        // second pile, so the two tops make 13, while no free card fits either.
        Logic.OnMoveStockButtonPressed();
        Assert.Equal("Draw", Describe(Logic.hintManager.GetUsefulMovesList()[0]));

        GameManager.instance.gameSettings.hardModeOption = true;
        Deal("2222344", "67");
        Logic.OnMoveStockButtonPressed();
        Assert.Equal("7-6", Describe(Logic.hintManager.GetUsefulMovesList()[0]));
    }

    [Fact]
    public void Whoever_can_only_draw_in_vain_is_told_so()
    {
        // The free Sevens and Eights need Sixes and Fives, and all eight of those lie covered, so
        // no draw can ever help.
        Deal("7777888", "JJJJTTTT9999", covered: "66665555444433332222");
        for (var i = 0; i < 25; i++) Logic.OnMoveStockButtonPressed();
        // Waits as long as the check further down does, so that a message which is merely late
        // would not pass for none.
        stage.RunFor(6);
        Assert.False(KTRUIManager.instance.IsViewDisplayed());

        // All cards were seen, and none of them helps.
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(6);
        Assert.True(KTRUIManager.instance.IsViewDisplayed());
    }

    // With passes left but no card to pass, too.
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Whose_last_pair_leaves_nothing_to_do_is_told_so(int passes)
    {
        Deal("6733322", "");
        Logic.logicState.stockPileRunsAllowed = passes;
        // Only the lowest row stays. The tapped Six takes the Seven with it, and 3, 3, 3, 2 and 2
        // remain, with no partner among them and no stock.
        foreach (var stack in Table.allStacks[..21].Concat([Table.stock, Table.wasteStacks[0]])) KTRCardStack.TransferAllCardsAlways(stack, Table.foundation);

        Logic.HandleCardClicked(Table.tableaus[21].GetTopCard()!);
        stage.RunFor(7);

        Assert.True(KTRUIManager.instance.IsViewDisplayed());
    }

    [Theory]
    [InlineData(true, false, "The table is clear. Now the stock and both piles.")]
    [InlineData(true, true, "The table is clear. Now the stock and both piles.")]
    [InlineData(false, false, "")]
    public void Whoever_has_cleared_the_layout_of_a_hard_game_hears_what_is_left_to_do(bool hasStock, bool isQuiet, string said)
    {
        GameManager.instance.gameSettings.hardModeOption = true;
        GameManager.instance.gameSettings.isReducedAnimationsEnabled = isQuiet;
        Deal("6722223", "3");
        // Places 21 and 22 hold the Six and the Seven, so one tap clears the layout.
        foreach (var stack in Table.tableaus.Where(static place => place.stackIndex is not (21 or 22))) KTRCardStack.TransferAllCardsAlways(stack, Table.foundation);
        Logic.logicState.stockPileRunsAllowed = 1;
        if (!hasStock)
        {
            // Now one card is left, on the second pile, and nothing can be drawn. The banner would
            // promise a way on that does not exist, so none is expected.
            KTRCardStack.TransferAllCardsAlways(Table.stock, Table.foundation);
            KTRCardStack.TransferAllCardsAlways(Table.wasteStacks[0], Table.wasteStacks[1]);
        }

        Logic.HandleCardClicked(Table.tableaus[21].GetTopCard()!);
        stage.RunFor(1.5f);

        Assert.Equal(said, Said);
    }

    [Fact]
    public void All_useful_moves_are_shown_when_asked_for_and_a_touch_ends_them()
    {
        Deal("6722229", "7");
        Ask();
        // Each reading of Said takes 0.15 itself, so the three checks come 0.15, 1.4 and 2.65
        // after the question.
        Assert.Equal("Move 1 of 2", Said);
        stage.RunFor(1.1f);
        Assert.Equal("Move 2 of 2", Said);
        stage.RunFor(1.1f);
        Assert.Equal("", Said);

        Ask();
        TouchTable();
        Assert.Equal("", Said);

        // Whoever waits gets one without asking.
        stage.RunFor(14);
        Assert.False(Logic.hintManager.ShowingHints());
        stage.RunFor(2);
        Assert.True(Logic.hintManager.ShowingHints());
    }

    [Fact]
    public void The_pair_of_the_wastes_waits_for_a_second_tap()
    {
        Deal("2222344", "67");
        Logic.OnMoveStockButtonPressed();
        var top = Table.wasteStacks[0].GetTopCard()!;
        Logic.HandleCardClicked(top);
        Assert.Equal("The piles’ top cards make 13. Click again.", Said);

        // Another card was meant.
        Logic.HandleCardClicked(Table.tableaus[^1].GetTopCard()!);
        Assert.Equal("", Said);
        // The tap on the Four took back the first one, so this counts as a first tap again and the
        // card must stay on its pile.
        Logic.HandleCardClicked(top);
        Assert.Same(Table.wasteStacks[0], top.myStack);
        Logic.HandleCardClicked(top);
        Assert.Same(Table.foundation, top.myStack);
    }

    static GildrunPlayfield Table => GameManager.instance.playfield;

    /// <summary>What is to be read over the table.</summary>
    string Said
    {
        get
        {
            // Gives the banner time to appear or vanish. The label may keep its last text, so the
            // opacity decides whether anything is to be read.
            stage.RunFor(0.15f);
            var banner = UIManager.instance.hintBanner.Object;
            return banner.Get<Group>()!.Alpha > 0 ? banner.GetInChildren<Label>()!.Text : "";
        }
    }

    // The touch of the button must not end what the button asks for.
    void Ask()
    {
        TouchTable();
        Logic.PerformHints();
    }

    void TouchTable()
    {
        stage.Host.Send(HostEvent.Press, HostEvent.Release);
        // Runs frames so that the touch is dealt with before the caller goes on; otherwise it
        // could end hints asked for afterwards.
        for (var i = 0; i < 2; i++) stage.RunFrame(0.01f);
    }

    /// <summary>Deals the usual layout with these free cards, from the left, and a stock from which these ranks are drawn first.</summary>
    void Deal(string free, string drawn, string covered = "")
    {
        // The order starts with the 21 covered places, then come the seven free ones from index
        // 21, then the stock. As cards are drawn from the end, the wanted ranks are appended in
        // reverse, and the first of them opens the waste. So free needs seven letters and covered
        // at most 21.
        var left = string.Concat(Enumerable.Repeat(Ranks, 4)).ToList();
        // Removes one card for each letter. A fifth card of a rank finds nothing to remove, and
        // the deck would grow beyond 52.
        foreach (var rank in free + drawn + covered) left.Remove(rank);
        var rest = string.Concat(left);
        var hidden = 21 - covered.Length;
        var order = covered + rest[..hidden] + free + rest[hidden..] + string.Concat(drawn.Reverse());

        var deal = new Deal(KTRDealBase.Type.Numbered);
        // Numbers the cards of a rank in the order they come: the first Seven becomes 71, the next
        // 72.
        deal.LoadEncodedDealOrder(string.Join(' ', order.Select((rank, i) => $"{rank}{1 + order[..i].Count(earlier => earlier == rank)}")));
        Logic.DealGame(deal, isReplay: false);
        stage.FinishDeal();
    }

    /// <summary>
    /// A King goes without a partner and is written as one letter, a pair as two, and other moves
    /// by the name of their kind.
    /// </summary>
    static string Describe(UsefulMove move) => move.What != UsefulMove.Kind.Match ? move.What.ToString()
        : move.Partner is { } partner ? $"{Rank(move.Card!)}-{Rank(partner)}" : Rank(move.Card!);

    static string Rank(KTRCard card) => Ranks.Substring((int)card.rank - 1, 1);
}
