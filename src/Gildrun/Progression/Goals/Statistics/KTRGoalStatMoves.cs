using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Moves of one game, as the player sees them counted, or without those that were taken back.</summary>
public sealed class KTRGoalStatMoves : KTRGoalStatInt
{
    public bool countUndosAsMoves { get; init; } = true;

    public override bool CanBeAchievedThisDeal(GameLogic game) => IsLimitKept();

    public override bool Evaluate(GameLogic game) => SetPendingValue(countUndosAsMoves ? game.logicState.movesMade
        : game.logicState.moveDataStack.Count(static move => move.type is (int)GameLogic.MoveType.Match or (int)GameLogic.MoveType.Draw));
}
