using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Games won one after another. Whoever begins the same deal again has not lost it.</summary>
public sealed class KTRGoalStatWinStreak : KTRGoalStatWinCount
{
    public override bool EvaluateGameLoss(GameLogic game, bool isReplayingSameDeal)
    {
        if (!isReplayingSameDeal) ResetGoalStatProgress();
        return IsAchieved();
    }
}
