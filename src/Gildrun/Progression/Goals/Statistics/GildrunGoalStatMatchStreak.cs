using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Pairs and Kings without a draw between them. The player sees the present run, and the best one counts.</summary>
public sealed class GildrunGoalStatMatchStreak : KTRGoalStatInt
{
    public override int progressCurVal => pendingValue;

    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.CountLatestMatches());
}
