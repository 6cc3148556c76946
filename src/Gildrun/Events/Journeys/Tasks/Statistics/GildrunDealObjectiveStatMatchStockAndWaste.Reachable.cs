using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Events;

// Two cards of the stock meet on the piles once all those between them have gone into the layout. This counts such pairs, rather
// too many than too few: nobody may be told that a task is out of reach when it isn't.
public sealed partial class GildrunDealObjectiveStatMatchStockAndWaste
{
    bool AreEnoughPairsLeft(GameLogic game)
    {
        if (!game.AreStockPileRunsAvailable() && !game.CanDrawCard()) return false;

        var (pileA, pileB) = (game.playfield.wasteStacks[0], game.playfield.wasteStacks[1]);
        // In the order in which they pass.
        KTRCard[] stock = [.. pileB.cards, .. pileA.cards, .. game.playfield.stock.cards.Reverse()];
        return progressCurVal + CountPotentialStockWasteMatches(game.playfield.tableaus, stock, progressMaxVal - progressCurVal) >= progressMaxVal;
    }

    /// <summary>Stops at <paramref name="target"/>.</summary>
    static int CountPotentialStockWasteMatches(TableauCardStack[] places, KTRCard[] stock, int target)
    {
        var count = 0;
        // Kings leave alone.
        var isGone = Array.ConvertAll(stock, static card => card.rank == Rank.King);
        for (var distance = 1; distance < stock.Length; distance++)
        {
            for (var (a, b) = (0, distance); b < stock.Length; a++, b++)
            {
                if (!GildrunMatchCardStack.CardsMakeGildrunMatch(stock[a], stock[b]) || !CanLeaveBetween(a, b)) continue;

                isGone[a] = isGone[b] = true;
                if (++count >= target) return count;
            }
        }
        return count;

        bool CanLeaveBetween(int a, int b)
        {
            for (var i = a + 1; i < b; i++)
            {
                if (isGone[i]) continue;

                KTRCard[] others = [.. stock.Where((_, other) => other != a && other != i && other != b)];
                if (!Array.Exists(places, place => place.GetTopCard() is { } partner && GildrunMatchCardStack.CardsMakeGildrunMatch(stock[i], partner)
                    && CanPlayfieldCardBeUncovered(place, places, others))) return false;

                isGone[i] = true;
            }
            return true;
        }
    }

    static bool CanPlayfieldCardBeUncovered(TableauCardStack place, TableauCardStack[] places, KTRCard[] stock) =>
        place.stacksCoveringMe.TrueForAll(above => above.GetTopCard() is not { } card
            || DoesMatchExistForPlayfieldCard(card, places, stock) && CanPlayfieldCardBeUncovered(above, places, stock));

    static bool DoesMatchExistForPlayfieldCard(KTRCard card, TableauCardStack[] places, KTRCard[] stock) =>
        card.rank == Rank.King
        || Array.Exists(places, place => place.GetTopCard() is { } other && GildrunMatchCardStack.CardsMakeGildrunMatch(card, other))
        || Array.Exists(stock, other => GildrunMatchCardStack.CardsMakeGildrunMatch(card, other));
}
