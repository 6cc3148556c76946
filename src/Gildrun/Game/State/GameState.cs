/*
 * Turns the table into a form that can be saved, and back. GenerateFromCurrGame writes down the
 * pile and the place of each card; LoadCardsIntoStacks leaves it to PutCards to lay them out again
 * from the bottom up, which stops at the first error. An entry's place in the list tells which
 * deck it belongs to, so saving and loading must use the same order.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>A table of this game as it was left: the deck in the order of the deal, then the second deck, then the wildcards.</summary>
public sealed partial class GameState : KTRGameState
{
    /// <summary>A saved table has so many entries, whatever lies on it.</summary>
    const int ALL_CARDS_COUNT = 156;
    const int NumbersInMove = 4;

    public static GameState GenerateFromCurrGame(GildrunPlayfield playfield, GildrunGameLogicState state)
    {
        // Needs a deal in progress. The union below keeps a card at its first place, so cards
        // missing from the order come after the others.
        var order = state.currDeal!.cardOrderList;
        // The deck follows once more, since a damaged order must not cost cards.
        var deck = order.Select(card => playfield.deck.GetCard(card.rank, card.suit)).OfType<KTRCard>().Union(playfield.deck.myCards);
        var cards = new GameStateCard[ALL_CARDS_COUNT];
        foreach (var (i, card) in deck.Concat(playfield.extraCardsDeck.myCards).Concat(playfield.wildcards).Index()) cards[i] = PlaceOf(card);
        // Both stacks are read from the top, the newest move first, so they are turned round to be
        // kept oldest first.
        return new()
        {
            layoutId = playfield.currLayoutId,
            cards = cards,
            movesStack = [.. state.moveDataStack.Reverse()],
            totalMovesStack = [.. state.totalMovesDataStack.Reverse()],
        };
    }

    /// <summary>Puts all cards where they lay. The piles must be empty; a damaged table leaves some of them so.</summary>
    public void LoadCardsIntoStacks(GildrunPlayfield playfield)
    {
        if (PutCards(playfield) is not { } error) return;

        KTRLogger.LogError(error);
        loadingError = true;
    }

    protected override void SaveUndoStack(KTRIStorageWriter writer) => writer.SetString(MOVES_KEY, KTRUtil.SerializeIntArrayToString(
        movesStack.SelectMany(static move => (int[])[move.fromStackIdx, move.toStackIdx, move.numCards, move.type])));

    protected override bool LoadUndoStack(KTRIStorageReader reader)
    {
        var text = reader.GetString(MOVES_KEY, null) ?? "";
        // The fourth value of a move is not saved and comes back as 0.
        movesStack = [.. KTRUtil.ParseListOfIntArraysFromString(text, NumbersInMove)
            .Select(static move => new KTRMoveData(move[0], move[1], move[2], 0, move[3], isUndo: false))];
        if (movesStack.Length > 0 || string.IsNullOrWhiteSpace(text)) return true;

        KTRLogger.LogError("Error loading GameState Undos = " + text);
        return false;
    }

    /// <summary>
    /// A card on no pile gets -1 twice, which PutCards refuses, since no pile holds -1 cards.
    /// </summary>
    static GameStateCard PlaceOf(KTRCard card) => card.myStack.OrNull() is { } stack
        ? new((int)card.rank, (int)card.suit, stack.stackIndex, stack.GetCardIndex(card))
        : new((int)card.rank, (int)card.suit, -1, -1);

    /// <summary>What is wrong with the table, if anything is.</summary>
    string? PutCards(GildrunPlayfield playfield)
    {
        const string wrongCards = "Error loading saved game cards into stacks";
        const string wrongWildcards = "Error loading saved game wildcards into stacks";

        var (deck, extraCards, wildcards) = (playfield.deck, playfield.extraCardsDeck, playfield.wildcards);
        var firstWildcard = deck.myCards.Count + extraCards.myCards.Count;
        // Checked before ChangeLayout, so a table refused here leaves the playfield as it was.
        if (cards.Length < firstWildcard + wildcards.Count || playfield.GetNumPlayfieldCardsForLayout(layoutId) == 0) return wrongCards;

        playfield.ChangeLayout(layoutId);
        // Lowest places first, over all piles: a card saved at place 2 must find just two cards in
        // its pile. Gaps and doubles show up that way.
        foreach (var (i, saved) in cards.Take(firstWildcard + wildcards.Count).Index().OrderBy(static entry => entry.Item.indexInStack))
        {
            var isWildcard = i >= firstWildcard;
            var card = isWildcard ? wildcards[i - firstWildcard]
                : (i < deck.myCards.Count ? deck : extraCards).GetCard((Rank)saved.rank, (Suit)saved.suit);
            var stack = playfield.GetCardStackAtIndex(saved.stackIndex);
            // A card that already lies somewhere was saved twice, or the piles were not empty.
            if (card is null || card.myStack.Exists() || stack is null || stack.cards.Count != saved.indexInStack)
                return isWildcard ? wrongWildcards : wrongCards;
            if (isWildcard && stack.type is KTRCardStack.StackType.TABLEAU or KTRCardStack.StackType.EXTRA_CARDS)
                return $"Error loading saved game wildcards into unexpected stack type: {stack.type}";

            stack.AddAlways(card);
        }
        // Moves are checked last, when the cards already lie. The target of a move may be -1;
        // otherwise both piles must exist.
        return movesStack.All(move => IsOnTable(move.fromStackIdx) && (move.toStackIdx == -1 || IsOnTable(move.toStackIdx))) ? null : wrongCards;

        bool IsOnTable(int stackIndex) => playfield.GetCardStackAtIndex(stackIndex) is not null;
    }
}
