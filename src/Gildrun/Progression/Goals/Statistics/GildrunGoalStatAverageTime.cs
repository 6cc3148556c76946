using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>A win in less time than usual. Parts of a second count, although the player reads whole ones.</summary>
public sealed class GildrunGoalStatAverageTime() : GildrunGoalStatAverage(GildrunStatistics.AverageTime, AVG_TIME)
{
    const string AVG_TIME = "AVERAGE TIME";

    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(KTRLocalization.ToTimeString((int)MathF.Round(average)));
    protected override void KeepMyData(KeptValues kept) => average = kept.Keep(AVG_TIME, average);
    protected override bool IsBetter(KTRGameWonResult result) => result.time < average;
    protected override float Read(KTRStatistics.AverageRecord record) => record.value;
}
