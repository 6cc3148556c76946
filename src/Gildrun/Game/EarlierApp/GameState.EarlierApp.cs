using static Gildrun.Game.GildrunNativeGameStateData;

namespace Gildrun.Game;

public sealed partial class GameState
{
    const int GILDRUN_LAYOUT_ID = (int)GildrunPlayfield.Layouts.Gildrun;
    const int STANDARD_GILDRUN_STOCK_INDEX = 28;
    const int STANDARD_GILDRUN_WASTE_A_INDEX = 29;
    const int STANDARD_GILDRUN_WASTE_B_INDEX = 30;
    const int STANDARD_GILDRUN_FOUNDATION_INDEX = 31;
    const int ExtraCardsIndex = 32;
    const int WildcardsIndex = 33;

    /// <summary>Its moves can't be taken back any more.</summary>
    internal static GameState LoadNativeGame(GildrunNativeGameStateData earlier)
    {
        var cards = earlier.cards;
        // The last one of the stock lay open.
        var open = Array.FindLastIndex(cards, static card => card.stack == Pile.StockAndFirstWaste);
        int[] piles = [.. cards.Select((card, i) => i == open ? STANDARD_GILDRUN_WASTE_A_INDEX : StackOf(card))];
        return new()
        {
            layoutId = GILDRUN_LAYOUT_ID,
            cards =
            [
                .. cards.Select((card, i) => new GameStateCard((int)card.rank, (int)card.suit, piles[i], CountBelow(i))),
                // What only expeditions need lies beside the table.
                .. cards.Select(static (card, i) => new GameStateCard((int)card.rank, (int)card.suit, ExtraCardsIndex, i)),
                .. cards.Select(static (_, i) => new GameStateCard(0, 0, WildcardsIndex, i)),
            ],
        };

        // The numbers of a pile may have gaps, since the first waste was part of the stock.
        int CountBelow(int card) => cards.Index().Count(other => piles[other.Index] == piles[card]
            && (other.Item.index, other.Index).CompareTo((cards[card].index, card)) < 0);
    }

    static int StackOf(CardPosStruct card) => card.stack switch
    {
        Pile.Tableau => GetNativeTableauStackIndex(card.index, card.tRank),
        Pile.Foundation => STANDARD_GILDRUN_FOUNDATION_INDEX,
        Pile.SecondWaste => STANDARD_GILDRUN_WASTE_B_INDEX,
        _ => STANDARD_GILDRUN_STOCK_INDEX,
    };

    static int GetNativeTableauStackIndex(int row, int place) => place + row * (row + 1) / 2;
}
