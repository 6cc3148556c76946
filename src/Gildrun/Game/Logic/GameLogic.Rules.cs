using Gildrun.CardGame;
using Gildrun.Events;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    /// <summary>What a move does. Saved with the game.</summary>
    public enum MoveType
    {
        /// <summary>The top cards of two piles leave together; a King goes alone, to pile -1.</summary>
        Match = 1,
        /// <summary>Turns the next card of the stock, or begins the stock anew. It names no piles.</summary>
        Draw = 2,
        /// <summary>Marks where the stock began anew.</summary>
        Recycle = 3,
        /// <summary>One of the movements of cards that belong to the move before it.</summary>
        SubMove = 4,
        /// <summary>Brings cards of the second deck under the stock, for coins.</summary>
        ExtraCard = 5,
        WildcardPurchase = 6,
        /// <summary>A wildcard that the pair before has earned.</summary>
        WildcardReward = 7,
    }

    /// <summary>Whether a movement of cards belongs to the move before it, and is undone with that.</summary>
    public static bool IsPartOfMove(KTRMoveData move) => (MoveType)move.type is MoveType.SubMove or MoveType.WildcardReward;

    /// <summary>Whether the stock and the wastes must be cleared, too.</summary>
    public bool GetIsCurrGameHardMode() => logicState.hardModeCurrGame;

    /// <summary>Deals for which players are compared, or pay, know no house rule.</summary>
    public bool IsHouseRulesCoveredCardsEnabled() =>
        Settings.houseRulesCoveredCards && currDeal is { isExpeditionDeal: false, type: not KTRDealBase.Type.Daily };

    /// <summary>Whether the card is in play and nothing lies on it.</summary>
    public static bool IsCardMoveable(KTRCard? card) => card?.myStack switch
    {
        null or StockCardStack or GildrunFoundationCardStack => false,
        TableauCardStack tableau => tableau.CanRemoveWithoutHouseRules(card),
        var stack => stack.CanRemove(card),
    };

    /// <summary>Whether the two may leave together now, be it by the house rule.</summary>
    public bool IsValidMatch(KTRCard? cardToMatch, KTRCard? card) =>
        cardToMatch is not null && card is not null && cardToMatch != card &&
        (TableauCardStack.IsHouseRuleMatch(cardToMatch, card) || AttemptNonHouseRulesMatch(card, cardToMatch));

    /// <summary>All partners that the card has now: those of the deck in its order, then joined cards on the wastes.</summary>
    public List<KTRCard> FindAllMatchesForCard(KTRCard card)
    {
        var matches = new List<KTRCard>();
        foreach (var other in playfield.deck.myCards)
            if (IsValidMatch(other, card)) matches.Add(other);
        foreach (var other in playfield.extraCardsDeck.myCards)
            if (other.myStack is WasteCardStack && IsValidMatch(other, card)) matches.Add(other);
        foreach (var other in playfield.wildcards)
            if (other.myStack is WasteCardStack && IsValidMatch(other, card)) matches.Add(other);
        return matches;
    }

    /// <summary>A deal with a task is won when that is done, whatever still lies there.</summary>
    public bool HasGameBeenWon() => IsTaskInPlay ? Journey.Current!.HasCompletedDealObjective() : HasGildrunDealBeenWon();

    /// <summary>The cards that had to leave are gone.</summary>
    public bool HasGildrunDealBeenWon()
    {
        if (GetIsCurrGameHardMode() && !(playfield.stock.IsEmpty && WasteA.IsEmpty && WasteB.IsEmpty)) return false;

        return Array.TrueForAll(playfield.tableaus, static tableau => tableau.IsEmpty);
    }

    static bool AttemptNonHouseRulesMatch(KTRCard card, KTRCard match) =>
        match.myStack is GildrunMatchCardStack stack && IsCardMoveable(card) && IsCardMoveable(match) && stack.CanAdd(card);
}
