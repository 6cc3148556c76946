using Gildrun.Engagement;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

// The goals hear of everything that happens at the table. A win brings the experience of those that were reached.
public sealed partial class KTRGoalsManager
{
    public const uint bonusExperience = 300;

    /// <summary>What was given, but not yet shown. The progression manager holds the same, among the experience of won games.</summary>
    readonly Queue<KTRProgressionDelta> goalsProgressionDeltas = [];

    /// <summary>Goals ever rewarded, by difficulty.</summary>
    readonly int[] numGoalsWon = new int[numGoalSlots];

    int numTimesBonusEarned, totalXPEarnedFromGoals;

    /// <summary>All three goals have been reached, the last of them with the present win.</summary>
    public bool wasBonusEarned { get; private set; }

    public void GameDealt()
    {
        (isCurrDealFromGoals, wasDealStartedFromGoals) = (wasDealStartedFromGoals, false);
        foreach (var goal in Goals) goal.ProcessGameDealt();
    }

    /// <summary>It counts already, but its cards still lie in their old places.</summary>
    public void MoveRecorded() => ProcessMove(afterCardsMoved: false);
    public void MovePerformed() => ProcessMove(afterCardsMoved: true);

    public void GameWon()
    {
        foreach (var goal in Goals)
        {
            if (goal.currentGoalState is GoalState.InProgress or GoalState.Achieved) goal.numGamesCompletedWhileInProgress++;
            goal.ProcessGameWon(Logic);
        }
        AwardAchievedGoals();
        isCurrDealFromGoals = false;
    }

    public void GameLost(bool isReplayingSameDeal)
    {
        foreach (var goal in Goals) goal.ProcessGameLost(Logic, isReplayingSameDeal);
        isCurrDealFromGoals = false;
    }

    /// <summary>Brings the goals up to date where no move did it.</summary>
    public void EvaluateGoals()
    {
        if (!ShouldGoalsProcessCurrentGameState()) return;

        foreach (var goal in Goals) goal.ProcessCurrentGameState(Logic, isMove: false);
    }

    /// <summary>Experience from goals that the player has not yet seen coming.</summary>
    public uint GetExperienceToShow() => (uint)goalsProgressionDeltas.Sum(static delta => delta.expAdded);

    /// <summary>The player has seen what the goals have brought.</summary>
    public void FinishShowingAwards()
    {
        while (goalsProgressionDeltas.TryDequeue(out _)) KTRProgressionManager.instance.DequeueProgressionDeltaQueue();
        MarkAllAwardedGoalsAsShown();
    }

    static bool ShouldGoalsProcessCurrentGameState() => Logic.IsGameInProgress() && !Logic.IsGameBeingReplayed();

    void ProcessMove(bool afterCardsMoved)
    {
        if (!ShouldGoalsProcessCurrentGameState()) return;

        foreach (var goal in Goals)
            if (goal.onlyEvaluatePostMovePerformed == afterCardsMoved) goal.ProcessCurrentGameState(Logic, isMove: true);
    }

    void AwardAchievedGoals()
    {
        wasBonusEarned = false;
        var achieved = Goals.Where(static goal => goal.currentGoalState == GoalState.Achieved).ToArray();
        foreach (var goal in achieved) Award(goal);
        if (achieved.Length > 0 && Goals.All(static goal => goal.isAwarded)) AwardBonus();
    }

    void Award(KTRGoal goal)
    {
        goal.currentGoalState = GoalState.Awarded;
        AddExperience(goal.xpAwarded);
        numGoalsWon[(int)goal.difficulty]++;
        LogGoalAnalyticEvent(KTRAnalyticsKeys.GOAL_COMPLETED, goal, new()
        {
            [KTRAnalyticsKeys.FTUE_GOALS] = $"{goal.isStarterGoal}",
            ["goal_games"] = $"{goal.numGamesCompletedWhileInProgress}",
        });
        KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.GoalCompleted, numGoalsWon.Sum());
    }

    /// <summary>For all three of a day.</summary>
    void AwardBonus()
    {
        wasBonusEarned = true;
        AddExperience(bonusExperience);
        numTimesBonusEarned++;
        var analytics = KTRAnalyticsManager.instance;
        analytics.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.BONUS_COMPLETED, KTRAnalyticsKeys.GOALS_COMPLETED_BONUS, $"{numTimesBonusEarned}");
        analytics.conversionAnalytics.LogEvent(KTRConversionEventType.BonusCompleted, numTimesBonusEarned);
    }

    void AddExperience(uint experience)
    {
        goalsProgressionDeltas.Enqueue(KTRProgressionManager.instance.AddExpToPlayer(experience, doQueueDelta: true, allowUpdateNewTitleList: true));
        totalXPEarnedFromGoals += (int)experience;
    }

    void MarkAllAwardedGoalsAsShown()
    {
        foreach (var goal in oldGoals.Concat(currentGoals))
            if (goal is { currentGoalState: GoalState.Awarded }) goal.currentGoalState = GoalState.AwardedAndSeen;
    }
}
