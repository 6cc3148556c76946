using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>How often the stock was refilled, from the moment in which the player asks for it.</summary>
public sealed class GildrunGoalStatStockRuns : KTRGoalStatInt
{
    public override bool CanBeAchievedThisDeal(GameLogic game) => IsLimitKept();

    public override bool Evaluate(GameLogic game)
    {
        var isDraw = game.logicState.totalMovesDataStack.TryPeek(out var last) && last is { isUndo: false, type: (int)GameLogic.MoveType.Draw };
        return SetPendingValue(game.GetStockPileRunsMade() + (isDraw && game.CanRefreshStock() ? 1 : 0));
    }
}
