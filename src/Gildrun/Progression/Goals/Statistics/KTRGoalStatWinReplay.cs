using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A win of a deal that the player had before.</summary>
public sealed class KTRGoalStatWinReplay : KTRGoalStatWonGame
{
    public override bool EvaluateGameWin(GameLogic game) => game.currDeal is { isDealReplay: true };
}
