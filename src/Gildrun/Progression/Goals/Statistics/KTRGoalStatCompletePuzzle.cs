using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>The win that brings the last piece of a picture.</summary>
public sealed class KTRGoalStatCompletePuzzle : KTRGoalStatWonGame
{
    /// <summary>The puzzles set this: whether the next piece would complete the player's picture.</summary>
    public static Func<bool> IsLastPieceNext { get; set; } = static () => false;

    public override bool RequirementsForAllowingGoalMet() => IsLastPieceNext();
    public override bool EvaluateGameWin(GameLogic game) => game.currDeal is { type: not KTRDealBase.Type.Daily } && IsLastPieceNext();
}
