using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>Some levels more than the player had when they got the goal.</summary>
public sealed class KTRGoalStatLevel : KTRGoalStatBase
{
    int levelGoal = 1;

    public int numberOfLevelsToEarn { get; init; }

    public override int progressCurVal => IsAchieved() ? 1 : 0;
    public override int progressMaxVal => 1;

    // While the game is loaded nobody knows the player's level yet.
    public override bool RequirementsForAllowingGoalMet() => KTRProgressionManager.IsInitialized();

    public override bool IsAchieved() => KTRProgressionManager.instance.GetPlayerLevel() >= levelGoal;
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(levelGoal.ToString(CultureInfo.InvariantCulture));

    protected override void KeepMyData(KeptValues kept) => levelGoal = kept.Keep("LEVEL GOAL", levelGoal, usual: levelGoal);

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        levelGoal = (int)KTRProgressionManager.instance.GetPlayerLevel() + numberOfLevelsToEarn;
    }
}
