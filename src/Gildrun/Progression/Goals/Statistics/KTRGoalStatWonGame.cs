using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Asks of a won game whether it was of the right kind. Nothing else is ever enough.</summary>
public abstract class KTRGoalStatWonGame : KTRGoalStatBase
{
    public sealed override bool IsAchieved() => false;
    public abstract override bool EvaluateGameWin(GameLogic game);
}
