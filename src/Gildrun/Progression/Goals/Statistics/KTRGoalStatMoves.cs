using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Moves of one game, as the player sees them counted.</summary>
public sealed class KTRGoalStatMoves : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.movesMade);
}
