using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A win of a deal that the player had before.</summary>
public sealed class KTRGoalStatWinReplay : KTRGoalStatBase
{
    bool isAchieved;

    public override bool IsAchieved() => isAchieved;
    public override bool EvaluateGameWin(GameLogic game) => isAchieved = game.currDeal is { isDealReplay: true };
    public override void ResetGoalStatProgress() => isAchieved = false;
}
