/*
 * Counts the draws afresh from the move stack each time, so evaluating twice adds nothing twice.
 */
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Draws from the stock.</summary>
public sealed class GildrunGoalStatDrawsCount : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) =>
        SetPendingValue(game.logicState.moveDataStack.Count(static move => move.type == (int)GameLogic.MoveType.Draw));
}
