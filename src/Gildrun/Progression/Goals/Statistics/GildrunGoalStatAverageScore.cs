/*
 * Holds a win's score against the whole-number average kept by the base class: with an average of
 * 500, 501 is enough and 500 is not.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>A win with a higher score than usual.</summary>
public sealed class GildrunGoalStatAverageScore() : GildrunGoalStatAverage(GildrunStatistics.AverageScore, "AVERAGE SCORE")
{
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(((int)average).ToDelimitedString());
    protected override bool IsBetter(KTRGameWonResult result) => result.score > average;
}
