using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>A deal of this game.</summary>
public sealed class Deal : KTRDealBase
{
    const int MostExtraShuffles = 5;
    const int SuitCount = 4;

    public Deal(int layout = (int)GildrunPlayfield.Layouts.Gildrun) => layoutId = layout;

    public static Deal CreateRandomDeal(int layout, int seed)
    {
        var deal = new Deal(layout);
        deal.CreateRandomShuffle(seed);
        return deal;
    }

    public override KTRDeck GetDeck() => GameManager.instance.playfield.deck;

    public override void Shuffle(int seed) =>
        Shuffle(cardOrderList, seed, GameManager.instance.playfield.GetNumPlayfieldCardsForLayout(layoutId));

    /// <summary>Shuffles on, a few times at most, while all four cards of one rank lie in the layout: they block one another too often.</summary>
    internal static void Shuffle(List<CardRankSuit> order, int seed, int cardsInLayout)
    {
        order.Shuffle(seed);
        for (var i = 1; i <= MostExtraShuffles && IsFourOfAnyRankOnBoardArea(order, cardsInLayout); i++) order.Shuffle(seed + i);
    }

    static bool IsFourOfAnyRankOnBoardArea(List<CardRankSuit> order, int cardsInLayout) =>
        order.Take(cardsInLayout).CountBy(static card => card.rank).Any(static count => count.Value == SuitCount);
}
