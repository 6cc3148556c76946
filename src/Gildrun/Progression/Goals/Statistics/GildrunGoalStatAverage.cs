using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A game that is won better than the player's average in the mode that they play, as it was when they got the goal.</summary>
/// <param name="record">The name of the average among the player's statistics.</param>
public abstract class GildrunGoalStatAverage(string record, string storageKey) : KTRGoalStatBase
{
    /// <summary>Fewer games make no average.</summary>
    public int requiredAverageRecordNumber { get; init; } = 5;

    // Earlier versions saved that of the time as a whole number, which counts for nothing now. Then it is the present one.
    protected float average { get => field > 0 ? field : field = Read(Record); set; }

    KTRStatistics.AverageRecord Record => GameManager.instance.gameLogic.stats.GetAverage(record);

    public override bool RequirementsForAllowingGoalMet() => Record.count >= requiredAverageRecordNumber;

    // There is a result from the win until the next deal.
    public override bool IsAchieved() => GameManager.instance.gameLogic.gameWonResult is { } result && IsBetter(result);

    protected override void KeepMyData(KeptValues kept) => average = kept.Keep(storageKey, (int)average);

    protected abstract bool IsBetter(KTRGameWonResult result);

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        average = Read(Record);
    }

    /// <summary>Whole numbers, as the player reads them.</summary>
    protected virtual float Read(KTRStatistics.AverageRecord record) => record.intValue;
}
