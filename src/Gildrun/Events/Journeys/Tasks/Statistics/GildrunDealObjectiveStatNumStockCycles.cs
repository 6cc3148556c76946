using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>Passes through the stock, the first one included. The player sees which one it is.</summary>
public sealed class GildrunDealObjectiveStatNumStockCycles : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.GetStockPileRunsMade());
    public override bool CanBeAchievedThisDeal(GameLogic game) => IsLimitKept();
    public override string GetObjectiveProgressText() => $"{progressCurVal + 1}/{progressMaxVal}";
}
