/*
 * Rebuilds the deal from the saved cards, whose order in the file is the deal's order.
 */
namespace Gildrun.Game;

public sealed partial class Deal
{
    internal static Deal LoadNativeGame(GildrunNativeGameStateData earlier)
    {
        var deal = new Deal(Type.Random);
        deal.cardOrderList.AddRange(earlier.cards.Select(static card => new CardRankSuit(card.rank, card.suit)));
        return deal;
    }
}
