using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>Two named cards that leave together. As soon as both lie free they shine, hints show nothing else, and a tap on one takes the other.</summary>
public sealed class GildrunDealObjectiveStatMatchCards : GildrunGoalStatRandomMatch
{
    const int CardsInSuit = 13;

    bool goalCardsUncovered;

    public override void ImportStatValueFromDealObjective(int value, int secondaryValue, string text)
    {
        saveGoalStatData = true;
        (card1, card2) = (ByNumber(value), ByNumber(secondaryValue));
        ResetGoalStatProgress();
    }

    public override bool Evaluate(GameLogic game)
    {
        var isMatched = base.Evaluate(game);
        if (isMatched) game.SparkleWithNextMatch();
        ShowFreePair(game);
        return isMatched;
    }

    public override bool AttemptOverrideTapToMoveLogic(GameLogic game, KTRCard tapped) =>
        FindFreePair(game) is var (first, second)
        && (tapped == first && game.PerformTapMove(first, second) || tapped == second && game.PerformTapMove(second, first));

    public override IEnumerable<UsefulMove> GetUsefulObjectiveMoves(GameLogic game, IReadOnlyList<UsefulMove> moves)
    {
        if (FindFreePair(game) is var (first, second)) return [new(UsefulMove.Kind.Match, first, second)];

        // They wait for each other.
        return moves.Where(move => !IsWanted(move.Card) && !IsWanted(move.Partner));
    }

    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.AddRange(
    [
        KTRCard.GetCardRankName(card1.Rank), KTRCard.FormatSuitToGoldTMPLabel(card1.Suit),
        KTRCard.GetCardRankName(card2.Rank), KTRCard.FormatSuitToGoldTMPLabel(card2.Suit),
    ]);

    void ShowFreePair(GameLogic game)
    {
        var free = FindFreePair(game);
        if (free is null) game.hintManager.ClearCardHighlights();
        else if (!goalCardsUncovered) game.hintManager.HighlightCards(free.Value.First, free.Value.Second);
        goalCardsUncovered = free is not null;
    }

    /// <summary>Null as long as one of them is covered, or gone.</summary>
    (KTRCard First, KTRCard Second)? FindFreePair(GameLogic game)
    {
        var deck = game.playfield.deck;
        return deck.GetCard(card1.Rank, card1.Suit) is { } first && deck.GetCard(card2.Rank, card2.Suit) is { } second
            && game.IsValidMatch(first, second) ? (first, second) : null;
    }

    bool IsWanted(KTRCard? card) => card.OrNull() is { } any && ((any.suit, any.rank) == card1 || (any.suit, any.rank) == card2);

    // Suit after suit, each from the Ace to the King.
    static (Suit, Rank) ByNumber(int number) => ((Suit)((number - 1) / CardsInSuit + 1), (Rank)((number - 1) % CardsInSuit + 1));
}
