/*
 * Builds the table of goal templates from which the player's goals are copied. Entries read from
 * the inside out: Count, CountNow, AtLeast, AtMost and Below write a comparison and a target into
 * a new statistic, and Reach, Win or ReachAndWin wrap the statistics in a KTRGoal that takes its
 * reward and conditions from a Tier. Win adds a count of wins at the end and puts judgement off
 * until the game is over, while Reach lets a move decide, too. KTRGoalLibrary holds the finished
 * list, finds the starters by their texts and hands out runtime copies.
 */
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Services;
using static Gildrun.Core.KTRLogicOperatorBase<int>;
using static Gildrun.Services.LocKey.Game;

namespace Gildrun.Progression;

/// <summary>
/// All goals of this game. Statistics are asked in their order and fill the gaps of the text in it: what is to be reached comes
/// before the limit that it has to keep. A goal keeps its number and its text when it turns out to be easier or harder than it was thought.
/// </summary>
static class GildrunGoals
{
    /// <summary>
    /// The tiers must stay above Library. Static fields are initialised in the order of the text,
    /// so further down they would still be null when the table reads them.
    /// </summary>
    static readonly Tier easy = new(KTRGoal.GoalDifficulty.Easy, 50);
    static readonly Tier medium = new(KTRGoal.GoalDifficulty.Medium, 100);
    static readonly Tier hard = new(KTRGoal.GoalDifficulty.Hard, 150);
    /// <summary>
    /// Shares the Hard difficulty, so RollGoal draws these from the same pool as the hard ones.
    /// They pay 250 instead of 150 and come into that pool at 50 wins; with 49 they are left out.
    /// </summary>
    static readonly Tier expert = new(KTRGoal.GoalDifficulty.Hard, 250, WinsBefore: 50);

    /// <summary>
    /// Saves find a goal by the name of its text, and the exclusion of recent goals goes by its
    /// number, so both must stay unique and unchanged. The tier may change freely: number 9 has an
    /// easy text but is medium. A starter text without a goal in the list makes First throw while
    /// this class is initialised.
    /// </summary>
    public static readonly KTRGoalLibrary Library = new(
    [
        Win(easy, 1, GOAL_EASY_01),
        Reach(easy, 2, GOAL_EASY_02, Count(3, new GildrunGoalStatRowClears())),
        Reach(easy, 3, GOAL_EASY_03, Count(5, new GildrunGoalStatMatchStreak())),
        Reach(easy, 4, GOAL_EASY_04, Count(9, new GildrunGoalStatMatchSuit())),
        Reach(easy, 5, GOAL_EASY_05, Count(4, new GildrunGoalStatMatchWithinTime { withinGameSecondWindow = 10 })),
        Reach(easy, 6, GOAL_EASY_06, Count(3, new GildrunGoalStatMatchRank())),
        Reach(easy, 7, GOAL_EASY_07, Count(5, new GildrunGoalStatMatchColor { colorToMatch = KTRCard.SuitColor.Red })),
        Reach(easy, 8, GOAL_EASY_08, Count(1, new GildrunGoalStatMatchStockAndWaste())),
        Reach(easy, 10, GOAL_EASY_10, CountNow(2, new GildrunGoalStatRowClears()), Below(1, new GildrunGoalStatStockRuns())),
        Reach(easy, 11, GOAL_EASY_11, AtLeast(1, new KTRGoalStatWinCount { requiredDealType = KTRDealBase.Type.Daily })),
        Win(easy, 12, GOAL_EASY_12, new KTRGoalStatWinReplay()),

        Reach(medium, 9, GOAL_EASY_09, Count(40, new GildrunGoalStatMatch { isProgressive = true })),
        Reach(medium, 21, GOAL_MEDIUM_01, Count(3, new GildrunExpeditionGoalStatWinCount { isProgressive = true })),
        Win(medium, 22, GOAL_MEDIUM_02, NoHints()),
        Win(medium, 23, GOAL_MEDIUM_03, AtMost(55, new KTRGoalStatMoves())),
        Reach(medium, 24, GOAL_MEDIUM_04, Count(4, new GildrunGoalStatMatchRank())),
        Reach(medium, 25, GOAL_MEDIUM_05, CountNow(6, new GildrunGoalStatMatchStreak()), AtMost(60, new KTRGoalStatTime())),
        Reach(medium, 26, GOAL_MEDIUM_06, CountNow(4, new GildrunGoalStatMatch()), Below(1, new GildrunGoalStatDrawsCount())),
        Reach(medium, 27, GOAL_MEDIUM_07, Count(2, new GildrunGoalStatMatchStockAndWaste())),
        Reach(medium, 28, GOAL_MEDIUM_08, new GildrunGoalStatRandomMatch()),
        Win(medium, 30, GOAL_MEDIUM_10, new GildrunGoalStatAverageTime()),
        Win(medium, 31, GOAL_MEDIUM_11, new KTRGoalStatCompletePuzzle()),
        Win(medium, 32, GOAL_MEDIUM_12, new KTRGoalStatWinHolidayEventGame()),
        Win(medium, 41, GOAL_HARD_01, NoUndos()),
        // Later levels take more than a day.
        new(54, KTRGoal.GoalDifficulty.Medium, GOAL_HARD_13, new KTRGoalStatLevel { numberOfLevelsToEarn = 1 })
        {
            // Set by hand, as no tier helper is used here. The lower limit has to be 0, because
            // the default of -1 makes HasRequiredXP skip the upper one as well. The upper limit is
            // exclusive: 3,599 experience still gets this goal, 3,600 does not.
            xpAwarded = medium.Experience, minExpRequired = 0, maxExpRequired = 3_600,
        },

        Win(hard, 42, GOAL_HARD_02, AtLeast(10, new GildrunGoalStatCardsLeft())),
        Win(hard, 43, GOAL_HARD_03, Below(2, new GildrunGoalStatStockRuns())),
        Reach(hard, 44, GOAL_HARD_04, CountNow(8, new GildrunGoalStatMatchStreak()), Below(1, new GildrunGoalStatStockRuns())),
        Reach(hard, 45, GOAL_HARD_05, Count(13, new GildrunGoalStatMatchSuit())),
        Win(hard, 46, GOAL_HARD_06, new GildrunGoalStatWinWithStreak { numMatchesNeeded = 3 }),
        Reach(hard, 47, GOAL_HARD_07, CountNow(3, new GildrunGoalStatRowClears()), AtMost(12, new GildrunGoalStatDrawsCount())),
        Win(hard, 48, GOAL_HARD_08, times: 2, Below(180, new KTRGoalStatTime { displayInMinutes = true })),
        Reach(hard, 49, GOAL_HARD_09, Count(4, new GildrunGoalStatMatchSameSuit())),
        Reach(hard, 50, GOAL_MEDIUM_09, Count(2, new GildrunGoalStatMatchRankMultipleTimes())),
        Win(hard, 51, GOAL_HARD_11, new GildrunGoalStatAverageMoves()),
        Win(hard, 52, GOAL_HARD_12, new GildrunGoalStatAverageScore()),
        // A player who plays these at random wins less than one in seventy.
        Reach(hard, 53, GOAL_HARD_10, new GildrunGoalStatNumberedDeal(1095, 1263, 2019, 2061, 2968, 3440, 3571)),
        Win(hard, 62, GOAL_EXPERT_02, times: 3, NoUndos(), NoHints()),

        Reach(expert, 61, GOAL_EXPERT_01, Count(3, new KTRGoalStatWinStreak { isProgressive = true })),
        Win(expert, 63, GOAL_EXPERT_03, NoUndos(), AtMost(46, new KTRGoalStatMoves())),
        Win(expert, 64, GOAL_EXPERT_04, AtLeast(60_000, new KTRGoalStatScore { useWrittenOutNumber = false })),
        Win(expert, 65, GOAL_EXPERT_05, Below(90, new KTRGoalStatTime { displayAsTimeSpan = true })),
        ReachAndWin(expert, 66, GOAL_EXPERT_06, Count(9, new GildrunGoalStatMatchStreak { saveGoalStatData = true })),
        Win(expert, 67, GOAL_EXPERT_07, AtMost(20, new GildrunGoalStatDrawsCount())),
        Win(expert, 68, GOAL_EXPERT_08, times: 3, AtMost(50, new KTRGoalStatMoves())),
        ReachAndWin(expert, 69, GOAL_EXPERT_09, Count(3, new GildrunGoalStatMatchStockAndWaste())),
        Reach(expert, 70, GOAL_EXPERT_10, CountNow(5, new GildrunGoalStatRowClears()), Below(60, new KTRGoalStatTime())),
        Reach(expert, 71, GOAL_EXPERT_11,
            Count(3, new KTRGoalStatWinCount { isProgressive = true, requireUniqueDeals = true, requiredDealType = KTRDealBase.Type.Daily })),
        Win(expert, 72, GOAL_EXPERT_12, new KTRGoalStatEarnTrophy(KTRDailyChallengeTrophyType.Silver)),
    ],
    // The first three are reached with the first, the second and the third win.
    starters: [GOAL_EASY_02, GOAL_EASY_08, GOAL_EASY_03, GOAL_EASY_09, GOAL_MEDIUM_03, GOAL_MEDIUM_04, GOAL_EXPERT_02, GOAL_HARD_07, GOAL_HARD_04]);

    /// <summary>Reached with a move.</summary>
    static KTRGoal Reach(Tier tier, int id, LocKey.Game text, params KTRGoalStatBase[] stats) =>
        new(id, tier.Difficulty, text, stats) { xpAwarded = tier.Experience, gamesUntilAvailable = tier.WinsBefore };

    /// <summary>Reached with a move, and kept by a win.</summary>
    static KTRGoal ReachAndWin(Tier tier, int id, LocKey.Game text, KTRGoalStatBase stat) => new(id, tier.Difficulty, text, stat, Wins(1))
    {
        xpAwarded = tier.Experience, gamesUntilAvailable = tier.WinsBefore, requiresCompleteAGameInDescription = true,
    };

    /// <summary>
    /// Without statistics the count of wins is all that remains, as in goal 1.
    /// </summary>
    static KTRGoal Win(Tier tier, int id, LocKey.Game text, params KTRGoalStatBase[] stats) => Win(tier, id, text, times: 1, stats);

    /// <summary>Limits hold from the first move on, and say nothing before the win.</summary>
    static KTRGoal Win(Tier tier, int id, LocKey.Game text, int times, params KTRGoalStatBase[] stats) => new(id, tier.Difficulty, text, [.. stats, Wins(times)])
    {
        xpAwarded = tier.Experience, gamesUntilAvailable = tier.WinsBefore, onlyEvaluateOnGameOver = true,
    };

    /// <summary>
    /// Stands last in the list, so a limit that is not kept ends the round of ProcessGameWon before
    /// this win is counted. Wins(3) is progressive, Wins(1) is not.
    /// </summary>
    static KTRGoalStatInt Wins(int times) => AtLeast(times, new KTRGoalStatWinCount { isProgressive = times > 1 });

    /// <summary>What the player sees grow. The best of a game stays, whatever is taken back.</summary>
    static KTRGoalStatInt Count(int target, KTRGoalStatInt stat)
    {
        // This flag is all that sets Count apart from AtLeast.
        stat.useStatProgress = true;
        return AtLeast(target, stat);
    }

    /// <summary>What has to be so together with something else.</summary>
    static KTRGoalStatInt CountNow(int target, KTRGoalStatInt stat)
    {
        // Without this, a best value could outlive the position it came from. In goal 10 a player
        // could run through the stock, clear two rows and take it all back: the best would still
        // be 2 with no stock runs left, though both were never true together.
        stat.ignoreMaxValue = true;
        return Count(target, stat);
    }

    /// <summary>
    /// Goes past Limit and leaves ignoreMaxValue as the caller set it, which is how Count and
    /// CountNow can share it.
    /// </summary>
    static KTRGoalStatInt AtLeast(int target, KTRGoalStatInt stat) => Compare(LogicalOperators.GreaterThanOrEqual, target, stat);
    /// <summary>
    /// A limit of 0 needs no gap in the text. The flag is there to keep its number out, so that in
    /// goal 63 the 46 moves comes first.
    /// </summary>
    static KTRGoalStatInt NoUndos() => AtMost(0, new KTRGoalStatUndos { ignoreDescriptionFormatParameter = true });
    static KTRGoalStatInt NoHints() => AtMost(0, new KTRGoalStatHints { ignoreDescriptionFormatParameter = true });
    static KTRGoalStatInt AtMost(int target, KTRGoalStatInt stat) => Limit(LogicalOperators.LessThanOrEqual, target, stat);
    /// <summary>
    /// The target itself is already too much: Below(1) allows none and Below(180) ends at 179,
    /// whereas AtMost(55) still allows 55.
    /// </summary>
    static KTRGoalStatInt Below(int target, KTRGoalStatInt stat) => Limit(LogicalOperators.LessThan, target, stat);

    /// <summary>What was taken back does not count against the player.</summary>
    static KTRGoalStatInt Limit(LogicalOperators comparison, int target, KTRGoalStatInt stat)
    {
        // With the highest value kept, one stock run would break Below(1) for the rest of the
        // game, even after it was undone.
        stat.ignoreMaxValue = true;
        return Compare(comparison, target, stat);
    }

    /// <summary>
    /// Changes the statistic it is given and returns the same object, so two entries must not share
    /// one.
    /// </summary>
    static KTRGoalStatInt Compare(LogicalOperators comparison, int target, KTRGoalStatInt stat)
    {
        // The target is the right-hand side: Below(90) asks whether the value is less than 90.
        stat.backingLogicalOp = new() { logicOp = comparison, storedRhs = target };
        return stat;
    }

    /// <summary>
    /// Experience is not among the values that KTRGoal saves, so a copy made anew from its template
    /// carries the present one. With WinsBefore at 0 the goal is open from the start.
    /// </summary>
    sealed record Tier(KTRGoal.GoalDifficulty Difficulty, uint Experience, int WinsBefore = 0);
}
