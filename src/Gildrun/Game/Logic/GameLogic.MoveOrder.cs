using Gildrun.CardGame;

namespace Gildrun.Game;

// Which of several moves is the best: the order of hints, and of the partners that a tapped card can take.
public sealed partial class GameLogic
{
    /// <summary>The partner that a tapped card takes.</summary>
    public KTRCard? FindBestMatchForCard(KTRCard cardToMatch)
    {
        KTRCard? best = null;
        foreach (var match in FindAllMatchesForCard(cardToMatch))
        {
            // Both waste cards glow because the player has asked for this pair.
            if (hintManager.highlightingBothWasteCards && cardToMatch.myStack is WasteCardStack && match.myStack is WasteCardStack) return match;
            if (best is null || CompareUsefulMoves(cardToMatch, match, cardToMatch, best) < 0) best = match;
        }
        return best;
    }

    /// <summary>Negative when the first one is better. A move without a card can't be compared, and stays where it is.</summary>
    public static int CompareUsefulMoves(UsefulMove a, UsefulMove b) =>
        a.Card.OrNull() is { } movedA && b.Card.OrNull() is { } movedB ? CompareUsefulMoves(movedA, a.Partner, movedB, b.Partner) : 0;

    static int CompareUsefulMoves(KTRCard movedA, KTRCard? destinationA, KTRCard movedB, KTRCard? destinationB)
    {
        // A wildcard is worth keeping.
        var order = UsesWildcard(movedA, destinationA).CompareTo(UsesWildcard(movedB, destinationB));
        if (order != 0) return order;

        var (onTableauA, onTableauB) = (CountOnTableau(movedA, destinationA), CountOnTableau(movedB, destinationB));
        order = onTableauB.CompareTo(onTableauA);
        if (order != 0) return order;

        order = CountCoveredStacks(movedB, destinationB).CompareTo(CountCoveredStacks(movedA, destinationA));
        if (order != 0) return order;

        if (onTableauA > 0 && onTableauB > 0)
        {
            var (placeA, placeB) = (GetMoveTableauPosition(movedA, destinationA), GetMoveTableauPosition(movedB, destinationB));
            order = ((int)placeB.Y).CompareTo((int)placeA.Y);
            if (order == 0) order = ((int)placeA.X).CompareTo((int)placeB.X);
            if (order != 0) return order;
        }
        return MeanStackIndex(movedA, destinationA).CompareTo(MeanStackIndex(movedB, destinationB));
    }

    static bool UsesWildcard(KTRCard moved, KTRCard? destination) => moved.IsWildcard() || destination.IsWildcard();

    static int CountOnTableau(KTRCard moved, KTRCard? destination) =>
        (moved.myStack is TableauCardStack ? 1 : 0) + (destination?.myStack is TableauCardStack ? 1 : 0);

    /// <summary>How many cards lie under those of a move, also under one another.</summary>
    static int CountCoveredStacks(KTRCard moved, KTRCard? destination)
    {
        // A bit for each place of the layout.
        var covered = 0ul;
        FindCoveredStacks(moved.myStack, ref covered);
        FindCoveredStacks(destination?.myStack, ref covered);
        return BitOperations.PopCount(covered);
    }

    static void FindCoveredStacks(KTRCardStack? stack, ref ulong coveredStacks)
    {
        if (stack is not TableauCardStack tableau) return;

        foreach (var below in tableau.stacksCoveredByMe)
        {
            var bit = 1ul << below.stackIndex;
            if (below.IsEmpty || (coveredStacks & bit) != 0) continue;

            coveredStacks |= bit;
            FindCoveredStacks(below, ref coveredStacks);
        }
    }

    /// <summary>The middle between those cards of a move that lie in the layout, in its columns and rows.</summary>
    static Vector2 GetMoveTableauPosition(KTRCard moved, KTRCard? destination) =>
        (moved.myStack as TableauCardStack, destination?.myStack as TableauCardStack) switch
        {
            ({ } from, { } to) => (from.layoutCardData.position + to.layoutCardData.position) / 2,
            ({ } from, null) => from.layoutCardData.position,
            (null, { } to) => to.layoutCardData.position,
            _ => default,
        };

    static float MeanStackIndex(KTRCard moved, KTRCard? destination) =>
        destination is null ? moved.myStack!.stackIndex : (moved.myStack!.stackIndex + destination.myStack!.stackIndex) / 2f;
}
