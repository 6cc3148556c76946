/*
 * Remembers whether the deal was won at the last Evaluate; IsAchieved only reads that, and a reset
 * clears it.
 */
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>A table without cards.</summary>
public sealed class GildrunDealObjectiveStatWinDeal : KTRGoalStatBase
{
    bool gameWon;

    public override bool IsAchieved() => gameWon;
    public override bool Evaluate(GameLogic game) => gameWon = game.HasGildrunDealBeenWon();
    public override void ResetGoalStatProgress() => gameWon = false;
}
