using Gildrun.Engagement;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

// Which goals the player gets, and how one is swapped for another.
public sealed partial class KTRGoalsManager
{
    const int MAX_NUM_RECORDED_GOALS_SKIPPED = 3;

    readonly KTRGoalLibrary goalLibrary = GildrunGoals.Library;
    readonly KTRStarterGoalsController starterGoals = new(GildrunGoals.Library);

    /// <summary>What was swapped last on this day, so that it does not come back at once. 0 is nobody's number.</summary>
    readonly int[] skippedGoals = new int[MAX_NUM_RECORDED_GOALS_SKIPPED];

    /// <summary>Swaps of this day, for each of the three.</summary>
    readonly int[] numGoalsSkipped = new int[numGoalSlots];

    public bool hasEverSkippedGoal { get; private set; }

    /// <summary>Gives another goal for one of the three. Whoever swaps often gets easier ones.</summary>
    public void SkipGoalAtIndex(int slot)
    {
        if (GetActiveGoalAtIndex(slot) is not { } skipped) return;

        hasEverSkippedGoal = true;
        numGoalsSkipped[slot]++;
        // The old one is still in its place, and so can't come again.
        var goal = RollGoalForIndex(slot);
        skippedGoals[(numGoalsSkipped.Sum() - 1) % MAX_NUM_RECORDED_GOALS_SKIPPED] = skipped.goalID;
        TakeGoal(slot, goal);
        if (ShouldGoalsProcessCurrentGameState()) goal.ProcessCurrentGameState(Logic, isMove: false);
        LogGoalAnalyticEvent(KTRAnalyticsKeys.GOAL_REPLACED, goal, new()
        {
            ["skipped_goal_id"] = $"{skipped.goalID}",
            ["parameter_goal_replaced"] = $"{skipped.goalID}",
            [KTRAnalyticsKeys.FTUE_GOALS] = $"{skipped.isStarterGoal}",
        });
    }

    /// <summary>Begins again with the first goals of a new player.</summary>
    public void ResetToStarterGoals()
    {
        starterGoals.ResetNextGoalIndexes();
        RefreshGoals();
    }

    KTRGoal RollGoalForIndex(int slot)
    {
        var difficulty = (GoalDifficulty)slot;
        if (starterGoals.GetNextGoal(difficulty) is { } first)
        {
            first.isStarterGoal = true;
            return first;
        }
        var eased = EaseDifficultyIfAppropriate(difficulty);
        var progress = KTRProgressionManager.IsInitialized() ? KTRProgressionManager.instance.GetTotalPlayerExp() : 0;
        var goal = goalLibrary.RollGoal(eased, Logic.stats.numGamesEverWon, progress, [.. skippedGoals, .. Goals.Select(static goal => goal.goalID)]);
        goal.isEased = eased != difficulty;
        return goal;
    }

    GoalDifficulty EaseDifficultyIfAppropriate(GoalDifficulty difficulty)
    {
        var eased = (difficulty, numGoalsSkipped[(int)difficulty]) switch
        {
            (GoalDifficulty.Hard, > 0 and < 4) => GoalDifficulty.Medium,
            (GoalDifficulty.Hard, >= 4) or (GoalDifficulty.Medium, >= 3) => GoalDifficulty.Easy,
            _ => difficulty,
        };
        if (eased != difficulty) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.GOAL_EASED, KTRAnalyticsKeys.GOAL_EASE_TYPE, $"{eased}");
        return eased;
    }

    void ClearSkips()
    {
        Array.Clear(numGoalsSkipped);
        Array.Clear(skippedGoals);
    }
}
