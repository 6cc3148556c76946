using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>A time limit that fits the player: it grows and shrinks with their average.</summary>
public sealed class GildrunDealObjectiveStatAverageTime : KTRGoalStatTime
{
    const string GOAL_TIME_KEY = "GoalTime";

    // Seconds. The limits of the lists are meant for who usually takes the first of these.
    const int GlobalAverageTime = 140;
    const int DefaultAverageTime = 210;
    const int MinimumTime = 45;
    const int MinimumRecords = 10;
    const int Step = 5;

    public override void ImportStatValueFromDealObjective(int value, int secondaryValue, string text)
    {
        saveGoalStatData = true;
        var average = GameManager.instance.gameLogic.stats.GetAverage(GildrunStatistics.AverageTime);
        var usual = average.count >= MinimumRecords && average.intValue > 0 ? average.intValue : DefaultAverageTime;
        var limit = Math.Max(MinimumTime, value + usual - GlobalAverageTime);
        SetLimit((limit + Step - 1) / Step * Step);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(GOAL_TIME_KEY, progressMaxVal);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        SetLimit(reader.GetInt(GOAL_TIME_KEY, progressMaxVal));
    }

    void SetLimit(int seconds) => base.ImportStatValueFromDealObjective(seconds, -1, "");
}
