using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>Something to reach for a reward, such as one of the goals of the day.</summary>
public class KTRGoal(int goalID, KTRGoal.GoalDifficulty difficulty, LocString text, params IReadOnlyList<KTRGoalStatBase> stats)
    : KTRGoalBase(goalID, text, stats), KTRIWeightedItem
{
    public enum GoalDifficulty { Easy = 0, Medium = 1, Hard = 2 }

    /// <summary>A goal never goes back. Its experience is given with the step to Awarded, and shown before the last one.</summary>
    public enum GoalState { New = 0, InProgress = 1, Achieved = 2, Awarded = 3, AwardedAndSeen = 4 }

    GoalState state;

    public GoalDifficulty difficulty { get; } = difficulty;
    public uint xpAwarded { get; init; }

    /// <summary>For whom it is: who has won so many games, and has at least and less than so much experience.</summary>
    public int gamesUntilAvailable { get; init; }
    public int minExpRequired { get; init; } = -1;
    public int maxExpRequired { get; init; }

    public int weight { get; init; } = 100;

    /// <summary>The text leaves out that the game must be won, too.</summary>
    public bool requiresCompleteAGameInDescription { get; init; }

    /// <summary>Easier than its place among the three, because the player has swapped so many.</summary>
    public bool isEased { get; set; }

    /// <summary>One of the first goals of a new player.</summary>
    public bool isStarterGoal { get; set; }

    /// <summary>Games that were won since the player has had it.</summary>
    public int numGamesCompletedWhileInProgress { get; set; }

    public GoalState currentGoalState
    {
        get => state;
        set
        {
            if (state == value) return;

            state = value;
            onGoalStateChanged.Trigger(this);
        }
    }

    public bool isAwarded => state is GoalState.Awarded or GoalState.AwardedAndSeen;

    /// <summary>Of the first statistic that counts something; others are just reached or not.</summary>
    /// <param name="alwaysReturnCurValue">Off: what was once reached stays full.</param>
    public int GetProgressCurValue(bool alwaysReturnCurValue)
    {
        var isReached = state >= GoalState.Achieved;
        if (ProgressStat is { } stat) return isReached && !alwaysReturnCurValue ? stat.progressMaxVal : stat.progressCurVal;

        return isReached || stats.All(static stat => stat.IsAchieved()) ? 1 : 0;
    }

    /// <summary>A limit was passed, such as the first draw: what this game has counted brings nothing, unless the player takes that back.</summary>
    public bool isMissedThisGame =>
        state < GoalState.Achieved && ProgressStat is { isProgressive: false } && stats.OfType<KTRGoalStatInt>().Any(static stat => !stat.IsLimitKept());

    public int GetProgressMaxValue() => ProgressStat?.progressMaxVal ?? 1;
    public bool HasActiveProgress() => state == GoalState.Achieved || GetProgressCurValue(alwaysReturnCurValue: false) > 0;

    public override string GetGoalDisplayDescription()
    {
        var description = base.GetGoalDisplayDescription();
        return requiresCompleteAGameInDescription ? KTRLocalization.Get(LocKey.KTR.GOAL_COMPLETE_GAME_REQUIREMENT, description) : description;
    }

    public override string ToString() => $"KTRGoal Name: {name} RuntimeInstance: {RuntimeInstance} Status: {state}";

    protected override bool ShouldEvaluateGoalForState() => state == GoalState.InProgress;
    protected override void SetGoalStateAchieved() => currentGoalState = GoalState.Achieved;

    protected override void KeepMyData(KeptValues kept)
    {
        state = kept.Keep("Status", state, GoalState.InProgress);
        isEased = kept.Keep("GoalEased", isEased);
        numGamesCompletedWhileInProgress = kept.Keep("NumGamesWhileInProg", numGamesCompletedWhileInProgress);
        isStarterGoal = kept.Keep("IsStarterGoal", isStarterGoal);
        base.KeepMyData(kept);
    }

    KTRGoalStatBase? ProgressStat => stats.FirstOrDefault(static stat => stat.ShouldUseForGoalProgress());
}
