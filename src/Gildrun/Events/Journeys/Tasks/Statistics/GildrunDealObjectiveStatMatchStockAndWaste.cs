/*
 * Follows how often the top cards of the two waste piles are matched, and tells whether enough
 * such pairs are still possible. Each Evaluate highlights the pair that lies ready and drops the
 * stored answer about what is possible, so that CanBeAchievedThisDeal works it out anew when next
 * asked. Taps and hints look for the pair again through FindPileTops; the two remembered cards
 * serve only to notice that it has changed.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>Pairs of the two piles' top cards. Where they fit, they shine, hints show them first, and one tap is enough.</summary>
public sealed partial class GildrunDealObjectiveStatMatchStockAndWaste : GildrunGoalStatMatchStockAndWaste
{
    KTRCard? uncoveredStockMatchCard, uncoveredWasteMatchCard;
    bool? canBeAchieved;

    public override bool Evaluate(GameLogic game)
    {
        var before = progressCurVal;
        var isEnough = base.Evaluate(game);
        // The answer holds for one state of the table only; null makes the next question search
        // again.
        canBeAchieved = null;
        if (progressCurVal > before) game.SparkleWithNextMatch();
        ShowPileTops(game);
        return isEnough;
    }

    public override bool CanBeAchievedThisDeal(GameLogic game) => canBeAchieved ??= IsAchieved() || AreEnoughPairsLeft(game);

    public override bool AttemptOverrideTapToMoveLogic(GameLogic game, KTRCard tapped) =>
        FindPileTops(game) is var (first, second) && (tapped == first && game.PerformTapMove(first, second) || tapped == second && game.PerformTapMove(second, first));

    public override IEnumerable<UsefulMove> GetUsefulObjectiveMoves(GameLogic game, IReadOnlyList<UsefulMove> moves)
    {
        if (FindPileTops(game) is not var (first, second)) return moves;

        // What takes one of them away would cost the pair.
        return moves.Where(static move => move.Card.OrNull()?.myStack is not WasteCardStack && move.Partner.OrNull()?.myStack is not WasteCardStack)
            .Prepend(new(UsefulMove.Kind.Match, first, second));
    }

    void ShowPileTops(GameLogic game)
    {
        var tops = FindPileTops(game);
        // A pair that stays is not highlighted twice. Without a pair both fields become null, so
        // the same two cards shine again if they return.
        if (tops is null) game.hintManager.ClearCardHighlights();
        else if (tops != (uncoveredStockMatchCard, uncoveredWasteMatchCard)) game.hintManager.HighlightCards(tops.Value.First, tops.Value.Second);
        (uncoveredStockMatchCard, uncoveredWasteMatchCard) = (tops?.First, tops?.Second);
    }

    /// <summary>
    /// Null unless there are exactly two piles, each has a top card, and the two cards match.
    /// </summary>
    static (KTRCard First, KTRCard Second)? FindPileTops(GameLogic game) =>
        game.playfield.wasteStacks is [var pileA, var pileB] && pileA.GetTopCard() is { } first && pileB.GetTopCard() is { } second
        && GildrunMatchCardStack.CardsMakeGildrunMatch(first, second) ? (first, second) : null;
}
