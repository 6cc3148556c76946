using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Counts among all that has left the table what is of some kind.</summary>
public abstract class GildrunGoalStatMatchRecord : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.matchDataStack.Sum(Count));

    /// <summary>What a pair, or a lone King, adds.</summary>
    protected abstract int Count(GildrunMatchData match);
}
