using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>The score of a won game.</summary>
public sealed class KTRGoalStatScore : KTRGoalStatInt
{
    public override bool EvaluateGameWin(GameLogic game) => SetPendingValue(game.gameWonResult?.score ?? 0);
}
