using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>Passes through the stock, the first one included. The player sees how many are left after the present one.</summary>
public sealed class GildrunDealObjectiveStatNumStockCycles : KTRGoalStatInt
{
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.GetStockPileRunsMade());
    public override bool CanBeAchievedThisDeal(GameLogic game) => IsLimitKept();
    public override string GetObjectiveProgressText() => $"{Math.Max(0, progressMaxVal - 1 - progressCurVal)}/{progressMaxVal - 1}";
}
