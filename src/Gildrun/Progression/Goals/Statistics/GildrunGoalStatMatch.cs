using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Pairs and Kings that have left.</summary>
public sealed class GildrunGoalStatMatch : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.matchDataStack.Count);
}
