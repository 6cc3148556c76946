using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>A goal for a lifetime. How far it has come is what its first statistic says that counts something.</summary>
public sealed class KTRSocialAchievement(int goalID, LocString text, params IReadOnlyList<KTRGoalStatBase> stats) : KTRGoalBase(goalID, text, stats)
{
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

    protected override void KeepMyData(KeptValues kept)
    {
        base.KeepMyData(kept);
        isAchieved = kept.Keep("IsAchieved", isAchieved);
    }
}
