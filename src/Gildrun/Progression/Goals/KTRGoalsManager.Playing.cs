using Gildrun.Engagement;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

// The goals hear of everything that happens at the table. A win brings the experience of those that were reached.
public sealed partial class KTRGoalsManager
{
    public const uint bonusExperience = 300;

    /// <summary>What was given, but not yet shown. The progression manager holds the same, among the experience of won games.</summary>
    public Queue<KTRProgressionDelta> goalsProgressionDeltas { get; } = [];

    /// <summary>Goals ever rewarded, by difficulty.</summary>
    readonly int[] numGoalsWon = new int[numGoalSlots];

    int numTimesBonusEarned, totalXPEarnedFromGoals;

    /// <summary>Those of the platform hear the same; null where there are none.</summary>
    static KTRSocialAchievementManager? Achievements => KTRSocialAchievementManager.achievementInstance;

    public void GameDealt()
    {
        (isCurrDealFromGoals, wasDealStartedFromGoals) = (wasDealStartedFromGoals, false);
        foreach (var goal in Goals) goal.ProcessGameDealt();
        Achievements.OrNull()?.GameDealt();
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
        Achievements.OrNull()?.GameWon();
        AwardAchievedGoals(willBeShown: true);
        // It may have been the last one of which this evening was to remind.
        if (goalNotificationsEnabled && IsAnyGoalAwarded()) KTRNotificationManager.instance.RefreshLocalNotifications();
        isCurrDealFromGoals = false;
    }

    public void GameLost(bool isReplayingSameDeal)
    {
        foreach (var goal in Goals) goal.ProcessGameLost(Logic, isReplayingSameDeal);
        Achievements.OrNull()?.GameLost(isReplayingSameDeal);
        isCurrDealFromGoals = false;
    }

    /// <summary>Brings the goals up to date where no move did it.</summary>
    public void EvaluateGoals()
    {
        if (!ShouldGoalsProcessCurrentGameState()) return;

        foreach (var goal in Goals) goal.ProcessCurrentGameState(Logic, isMove: false);
        Achievements.OrNull()?.EvaluateAchievements();
    }

    public bool IsAnyGoalAwarded() => Array.Exists([.. oldGoals, .. currentGoals], static goal => goal is { currentGoalState: GoalState.Awarded });

    /// <summary>The player has seen the first of what the goals have brought.</summary>
    public void FinishShowingAward()
    {
        if (goalsProgressionDeltas.TryDequeue(out _)) KTRProgressionManager.instance.DequeueProgressionDeltaQueue();
    }

    /// <summary>The player has seen everything, or does not want to.</summary>
    public void FinishShowingAwards()
    {
        while (goalsProgressionDeltas.Count > 0) FinishShowingAward();
        MarkAllAwardedGoalsAsShown();
    }

    static bool ShouldGoalsProcessCurrentGameState() => Logic.IsGameInProgress() && !Logic.IsSpecialGameDealt();

    void ProcessMove(bool afterCardsMoved)
    {
        if (!ShouldGoalsProcessCurrentGameState()) return;

        foreach (var goal in Goals)
            if (goal.onlyEvaluatePostMovePerformed == afterCardsMoved) goal.ProcessCurrentGameState(Logic, isMove: true);
        Achievements.OrNull()?.ProcessMove(afterCardsMoved);
    }

    void AwardAchievedGoals(bool willBeShown)
    {
        var achieved = Goals.Where(static goal => goal.currentGoalState == GoalState.Achieved).ToArray();
        foreach (var goal in achieved) Award(goal, willBeShown);
        if (achieved.Length > 0 && Goals.All(static goal => goal.isAwarded)) AwardBonus(willBeShown);
    }

    void Award(KTRGoal goal, bool willBeShown)
    {
        goal.currentGoalState = willBeShown ? GoalState.Awarded : GoalState.AwardedAndSeen;
        AddExperience(goal.xpAwarded, willBeShown);
        numGoalsWon[(int)goal.difficulty]++;
        LogGoalAnalyticEvent(KTRAnalyticsKeys.GOAL_COMPLETED, goal, new()
        {
            [KTRAnalyticsKeys.FTUE_GOALS] = $"{goal.isStarterGoal}",
            ["goal_games"] = $"{goal.numGamesCompletedWhileInProgress}",
        });
        KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.GoalCompleted, numGoalsWon.Sum());
    }

    /// <summary>For all three of a day.</summary>
    void AwardBonus(bool willBeShown)
    {
        AddExperience(bonusExperience, willBeShown);
        numTimesBonusEarned++;
        var analytics = KTRAnalyticsManager.instance;
        analytics.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.BONUS_COMPLETED, KTRAnalyticsKeys.GOALS_COMPLETED_BONUS, $"{numTimesBonusEarned}");
        analytics.conversionAnalytics.LogEvent(KTRConversionEventType.BonusCompleted, numTimesBonusEarned);
    }

    void AddExperience(uint experience, bool willBeShown)
    {
        var delta = KTRProgressionManager.instance.AddExpToPlayer(experience, doQueueDelta: willBeShown, allowUpdateNewTitleList: true);
        if (willBeShown) goalsProgressionDeltas.Enqueue(delta);
        totalXPEarnedFromGoals += (int)experience;
    }

    void MarkAllAwardedGoalsAsShown()
    {
        foreach (var goal in oldGoals.Concat(currentGoals))
            if (goal is { currentGoalState: GoalState.Awarded }) goal.currentGoalState = GoalState.AwardedAndSeen;
    }
}
