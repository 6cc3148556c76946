/*
 * Reads the moves of a won game from the newest back to the last draw and counts the matches among
 * them; other kinds of move are passed over without ending the run.
 */
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A win with many pairs and Kings after the last draw.</summary>
public sealed class GildrunGoalStatWinWithStreak : KTRGoalStatWonGame
{
    public int numMatchesNeeded { get; init; }

    public override bool EvaluateGameWin(GameLogic game) => game.logicState.moveDataStack
        .TakeWhile(static move => move.type != (int)GameLogic.MoveType.Draw)
        .Count(static move => move.type == (int)GameLogic.MoveType.Match) >= numMatchesNeeded;

    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(numMatchesNeeded.ToString());
}
