using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>A win in less time than usual.</summary>
public sealed class GildrunGoalStatAverageTime() : GildrunGoalStatAverage(GildrunStatistics.AverageTime, "AVERAGE TIME")
{
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(KTRLocalization.ToTimeString(average));
    protected override bool IsBetter(KTRGameWonResult result) => result.time < average;
}
