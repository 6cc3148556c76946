using Gildrun.Game;
using Gildrun.Puzzles;

namespace Gildrun.Progression;

/// <summary>The win that brings the last piece of a picture.</summary>
public sealed class KTRGoalStatCompletePuzzle : KTRGoalStatWonGame
{
    public override bool RequirementsForAllowingGoalMet() => KTRPuzzleManager.instance.IsLastPieceNext();
    public override bool EvaluateGameWin(GameLogic game) => game.ShouldAttemptToAwardPuzzlePieces() && KTRPuzzleManager.instance.IsLastPieceNext();
}
