/*
 * Keeps the library of task templates, looks them up by number and tells whether two goals are too
 * similar to follow each other. The small helpers assemble the entries: Win, Moves and Passes make
 * a statistic, AtLeast, AtMost and Below give it a comparison, and Task or TimedTask decides when
 * the goal is judged. A level doesn't play a template itself: KTRDealObjective finds it here,
 * makes a runtime instance and hands that the targets.
 */
using Gildrun.Progression;
using Gildrun.Services;
using static Gildrun.Core.KTRLogicOperatorBase<int>;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>All kinds of tasks, as templates. Their numbers stand in the lists of the events and in saves; the targets come from there.</summary>
static class GildrunDealObjectives
{
    /// <summary>Some cards hide something.</summary>
    public const int FindTokens = 12, ClearRowsAndFindTokens = 13;

    public const int ClearRows = 5;

    /// <summary>
    /// Statistics marked as second are handed the level's second number, the others its first. Goal
    /// 6 with the values 3 and 40 so asks for at least 3 cleared rows in at most 40 moves.
    /// </summary>
    static readonly KTRObjectiveGoal[] objectiveGoalsLibrary =
    [
        Task(1, DEAL_OBJECTIVE_WIN_DEAL, Win()),
        Task(2, DEAL_OBJECTIVE_MATCH_CARDS, new GildrunDealObjectiveStatMatchCards { useStatProgress = true }),
        Task(3, DEAL_OBJECTIVE_MATCH_PILE_TOPS, AtLeast(new GildrunDealObjectiveStatMatchStockAndWaste())),
        Task(4, DEAL_OBJECTIVE_MATCH_WITHOUT_DRAWING, AtLeast(new GildrunGoalStatMatchStreak())),
        Task(ClearRows, DEAL_OBJECTIVE_CLEAR_ROWS, AtLeast(new GildrunGoalStatRowClears())),
        Task(6, DEAL_OBJECTIVE_CLEAR_ROWS_WITHIN_MOVES, AtLeast(new GildrunGoalStatRowClears()), AtMost(Moves(isSecond: true))),
        Task(7, DEAL_OBJECTIVE_CLEAR_ROWS_WITHIN_STOCK_PASSES, AtLeast(new GildrunGoalStatRowClears()), Below(Passes(isSecond: true))),
        Task(8, DEAL_OBJECTIVE_WIN_WITHIN_MOVES, AtMost(Moves(isSecond: false)), Win()),
        TimedTask(9, DEAL_OBJECTIVE_WIN_WITHIN_TIME, AtMost(new GildrunDealObjectiveStatAverageTime { displayAsTimeSpan = true }), Win()),
        TimedTask(10, DEAL_OBJECTIVE_WIN_WITHIN_MOVES_AND_TIME,
            AtMost(Moves(isSecond: false)), AtMost(new GildrunDealObjectiveStatAverageTime { displayAsTimeSpan = true, usesSecondaryStatValue = true }), Win()),
        Task(11, DEAL_OBJECTIVE_WIN_WITHIN_STOCK_PASSES, Below(Passes(isSecond: false)), Win()),
        Task(FindTokens, DEAL_OBJECTIVE_FIND_TRAVEL_TOKENS, new KTRDealObjectiveStatFindTravelTokens { useStatProgress = true }),
        new(ClearRowsAndFindTokens, DEAL_OBJECTIVE_CLEAR_ROWS, AtLeast(new GildrunGoalStatRowClears()), new KTRDealObjectiveStatFindTravelTokens { useStatProgress = true, usesSecondaryStatValue = true })
        {
            // Task can't set SecondText, which is open only to an initializer, so this entry is
            // built directly and has to ask for judging after each move itself.
            SecondText = DEAL_OBJECTIVE_FIND_TRAVEL_TOKENS, onlyEvaluatePostMovePerformed = true,
        },
    ];

    // Goals that a player would call the same.
    static readonly int[] aboutRows = [5, 6, 7];

    /// <summary>Whether one right after the other would bore.</summary>
    public static bool AreAlike(int goalId, int other) => goalId == other || aboutRows.Contains(goalId) && aboutRows.Contains(other);

    /// <summary>
    /// Gives the shared template, or null for an unknown number. Progress belongs in a runtime
    /// instance, or it would stay in the library for later deals.
    /// </summary>
    public static KTRObjectiveGoal? Find(int goalId) => Array.Find(objectiveGoalsLibrary, goal => goal.goalID == goalId);

    /// <summary>Judged after each move.</summary>
    static KTRObjectiveGoal Task(int id, LocKey.KTR text, params KTRGoalStatBase[] stats) => new(id, text, stats) { onlyEvaluatePostMovePerformed = true };

    /// <summary>Judged all the time.</summary>
    static KTRObjectiveGoal TimedTask(int id, LocKey.KTR text, params KTRGoalStatBase[] stats) => new(id, text, stats);

    static GildrunDealObjectiveStatWinDeal Win() => new();
    static KTRGoalStatMoves Moves(bool isSecond) => new() { countUndosAsMoves = false, usesSecondaryStatValue = isSecond };
    static GildrunDealObjectiveStatNumStockCycles Passes(bool isSecond) => new() { usesSecondaryStatValue = isSecond };

    static KTRGoalStatInt AtLeast(KTRGoalStatInt stat) => Compare(LogicalOperators.GreaterThanOrEqual, stat);
    static KTRGoalStatInt AtMost(KTRGoalStatInt stat) => Compare(LogicalOperators.LessThanOrEqual, stat);
    /// <summary>
    /// Strict, unlike AtMost: with a target of 3, a count of 2 still passes and a count of 3
    /// doesn't.
    /// </summary>
    static KTRGoalStatInt Below(KTRGoalStatInt stat) => Compare(LogicalOperators.LessThan, stat);

    // What was taken back counts neither for the player nor against them.
    static KTRGoalStatInt Compare(LogicalOperators comparison, KTRGoalStatInt stat)
    {
        (stat.useStatProgress, stat.ignoreMaxValue) = (true, true);
        // The statistic is changed in place and returned, so each entry needs a new one; a shared
        // one would keep only the last comparison.
        stat.backingLogicalOp = new() { logicOp = comparison };
        return stat;
    }
}
