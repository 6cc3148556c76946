using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Moves taken back in one game.</summary>
public sealed class KTRGoalStatUndos : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.undosUsed);
}
