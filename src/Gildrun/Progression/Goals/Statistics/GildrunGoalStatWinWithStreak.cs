using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A win with many pairs and Kings after the last draw.</summary>
public sealed class GildrunGoalStatWinWithStreak : KTRGoalStatBase
{
    bool isAchieved;

    public int numMatchesNeeded { get; init; }

    public override bool IsAchieved() => isAchieved;
    public override bool EvaluateGameWin(GameLogic game) => isAchieved = game.logicState.CountLatestMatches() >= numMatchesNeeded;
    public override void ResetGoalStatProgress() => isAchieved = false;
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(numMatchesNeeded.ToString());
}
