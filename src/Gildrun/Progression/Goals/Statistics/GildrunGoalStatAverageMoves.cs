/*
 * Holds a win's moves against the whole-number average kept by the base class: with an average of
 * 120, 119 moves are enough and 120 are not.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>A win in fewer moves than usual.</summary>
public sealed class GildrunGoalStatAverageMoves() : GildrunGoalStatAverage(GildrunStatistics.AverageMoves, "AVERAGE MOVES")
{
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(((int)average).ToDelimitedString());
    protected override bool IsBetter(KTRGameWonResult result) => result.moves < average;
}
