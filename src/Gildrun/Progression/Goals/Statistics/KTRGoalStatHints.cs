using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Hints asked for in one game.</summary>
public sealed class KTRGoalStatHints : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.hintsUsed);
}
