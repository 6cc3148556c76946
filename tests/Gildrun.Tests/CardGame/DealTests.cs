using Gildrun.CardGame;
using Gildrun.Game;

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
        var read = new Deal();
        read.LoadEncodedDealOrder(order.Insert(2, " "));
        Assert.Equal(deal.cardOrderList, read.cardOrderList);
    }

    [Fact]
    public void A_deal_written_by_hand_becomes_the_same_code() =>
        Assert.Equal("K114T2", new KTRDealScriptableObject { dealOrder = "KS 1h\nTd" }.GetEncodedStringForDeal());
}
