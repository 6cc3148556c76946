/*
 * Counts how many of the latest matches, no more than the target asks for, lie less than
 * withinGameSecondWindow before the newest one.
 */
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Pairs and Kings that left within some seconds.</summary>
public sealed class GildrunGoalStatMatchWithinTime : KTRGoalStatInt
{
    public int withinGameSecondWindow { get; init; }

    public override int progressCurVal => pendingValue;

    public override bool Evaluate(GameLogic game)
    {
        var matches = game.logicState.GetAllMatchMoves().Take(progressMaxVal).ToArray();
        // With a target of 3 and a window of 10, times of 50, 45 and 40 give 2. Without matches
        // the lambda doesn't run, so matches[0] is not read.
        return SetPendingValue(matches.Count(match => matches[0].gameplayTimestamp - match.gameplayTimestamp < withinGameSecondWindow));
    }

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        arguments.Add(withinGameSecondWindow.ToString());
    }
}
