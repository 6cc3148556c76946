using Gildrun.Core;
using Gildrun.Services;
using static Gildrun.Core.KTRLogicOperatorBase<int>;

namespace Gildrun.Progression;

/// <summary>A statistic with a number. What earlier games have brought and the best of the present game are held against a target.</summary>
public abstract class KTRGoalStatInt : KTRGoalStatBase
{
    public KTRLogicOperatorInt backingLogicalOp = null!;

    /// <summary>The text shows the target as a word, up to twenty.</summary>
    public bool useWrittenOutNumber { get; init; } = true;

    /// <summary>The text speaks of no number.</summary>
    public bool ignoreDescriptionFormatParameter { get; init; }

    /// <summary>Not the best of the game counts but how it stands, so that an undo takes it back.</summary>
    public bool ignoreMaxValue { get; set; }

    int storedValue, pendingMaxValue;

    /// <summary>What was measured last in the present game.</summary>
    protected int pendingValue { get; private set; }

    public override int progressCurVal => storedValue + pendingMaxValue;
    public override int progressMaxVal => backingLogicalOp.storedRhs;

    public override bool IsAchieved() => backingLogicalOp.Evaluate(storedValue + pendingMaxValue);

    /// <summary>For what only grows: a limit that was passed stays so.</summary>
    public bool IsLimitKept() => backingLogicalOp.logicOp is not (LogicalOperators.LessThan or LogicalOperators.LessThanOrEqual) || IsAchieved();

    public override string? GetObjectiveProgressText() => progressMaxVal < 1 ? progressCurVal.ToDelimitedString() : $"{progressCurVal}/{progressMaxVal}";

    // The template shares the condition.
    public override void ImportStatValueFromDealObjective(int value, int secondaryValue, string text) =>
        backingLogicalOp = new() { logicOp = backingLogicalOp.logicOp, storedRhs = value };

    public override void EvaluateGameDealt() => pendingValue = pendingMaxValue = 0;

    public override void GameOver()
    {
        if (!isProgressive)
        {
            ResetGoalStatProgress();
            return;
        }
        storedValue += pendingMaxValue;
        pendingValue = pendingMaxValue = 0;
    }

    public override void ResetGoalStatProgress() => storedValue = pendingValue = pendingMaxValue = 0;

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        if (ignoreDescriptionFormatParameter) return;

        arguments.Add(useWrittenOutNumber
            ? KTRLocalization.GetWrittenOutFormForInt(progressMaxVal, toLowerCase: true, forceEnglish: false)
            : progressMaxVal.ToDelimitedString());
    }

    protected override void KeepMyData(KeptValues kept)
    {
        storedValue = kept.Keep("StoredValue", storedValue);
        pendingMaxValue = kept.Keep("PendingMax", pendingMaxValue);
    }

    /// <returns>Whether that is enough.</returns>
    protected bool SetPendingValue(int value)
    {
        pendingValue = value;
        pendingMaxValue = ignoreMaxValue ? value : Math.Max(pendingMaxValue, value);
        return IsAchieved();
    }
}
