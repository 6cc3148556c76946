using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>A goal for a lifetime. How far it has come is what its first statistic says that counts something.</summary>
public sealed class KTRSocialAchievement(int goalID, LocString text, params IReadOnlyList<KTRGoalStatBase> stats) : KTRGoalBase(goalID, text, stats)
{
    const string ACHIEVED_KEY = "IsAchieved";

    bool isAchieved;

    public int GetProgressCurValue() => isAchieved ? GetProgressMaxValue() : Progress.progressCurVal;
    public int GetProgressMaxValue() => Progress.progressMaxVal;

    KTRGoalStatBase Progress => stats.First(static stat => stat.ShouldUseForGoalProgress());

    protected override bool ShouldEvaluateGoalForState()
    {
        isAchieved |= Progress.progressCurVal >= Progress.progressMaxVal;
        return !isAchieved;
    }

    protected override void SetGoalStateAchieved() => isAchieved = true;

    protected override void Save(KTRIStorageWriter writer)
    {
        base.Save(writer);
        writer.SetBool(ACHIEVED_KEY, isAchieved);
    }

    protected override void Load(KTRIStorageReader reader)
    {
        base.Load(reader);
        isAchieved = reader.GetBool(ACHIEVED_KEY, false);
    }
}
