using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Progression;

/// <summary>The three goals of the day: an easy one, a medium one and a hard one. At midnight others take their places.</summary>
public sealed partial class KTRGoalsManager : KTRSingletonManagerBehaviour<KTRGoalsManager>
{
    public const int numGoalSlots = 3;

    readonly KTRGoal?[] currentGoals = new KTRGoal?[numGoalSlots];

    /// <summary>Those of the last day, until the player has seen how they ended.</summary>
    readonly KTRGoal?[] oldGoals = new KTRGoal?[numGoalSlots];

    // When their day ended, or will.
    DateTime oldGoalsRefreshTime;

    public bool hasOldGoals => Array.Exists(oldGoals, static goal => goal is not null);

    /// <summary>Raised when there are new ones; those of the last day are the old ones then.</summary>
    public KTREvent onNewGoalsReady { get; } = new();

    /// <summary>By the player's clock.</summary>
    public DateTime nextGoalRefreshTime { get; private set; }

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>There are none before the first update.</summary>
    public IEnumerable<KTRGoal> Goals => currentGoals.OfType<KTRGoal>();

    public KTRGoal? GetActiveGoalAtIndex(int index) => currentGoals.GetIndexOrDefault(index);
    public KTRGoal? GetOldGoalAtIndex(int index) => oldGoals.GetIndexOrDefault(index);
    public void ClearOldGoals() => Array.Clear(oldGoals);

    protected override void OnCreated()
    {
        base.OnCreated();
        ListenToLinks();
    }

    public override void DoFirstUpdate()
    {
        OpenSettings();
        KTRNotificationManager.instance.RegisterNotificationProvider(this);
        RefreshGoalsIfNeeded();
        EvaluateGoals();
        MarkAllAwardedGoalsAsShown();
        UIManager.instance.UpdateGoalsButtonBadgeIfNeeded();
    }

    /// <summary>A player who has reached all three can get others for a video.</summary>
    public bool ShouldShowNewGoalsButton() => KTRAdManager.instance.AreRewardedVideoAdsEnabled() && Goals.All(static goal => goal.isAwarded);

    public void RefreshGoalsFromNewGoalsButton() => RefreshGoals();

    public override void DoUpdate(KTRTimeVals timeVals) => RefreshGoalsIfNeeded();

    static DateTime GetNextRefreshDate() => KTRDateTime.Today.AddDays(1);

    void RefreshGoalsIfNeeded()
    {
        var midnight = GetNextRefreshDate();
        // A later time than the next midnight comes from a clock that was put back.
        if (KTRDateTime.Now < nextGoalRefreshTime && nextGoalRefreshTime <= midnight) return;

        if (hasOldGoals && oldGoalsRefreshTime == midnight) TakeBackOldGoals();
        else RefreshGoals();
    }

    /// <summary>Only a wrong clock has ended their day.</summary>
    void TakeBackOldGoals()
    {
        DismissNotices();
        AwardAchievedGoals(willBeShown: false);
        for (var i = 0; i < numGoalSlots; i++)
        {
            oldGoals[i]!.onGoalStateChanged.Unsubscribe(HandleGoalStateChanged);
            Follow(i, oldGoals[i]!);
        }
        ClearOldGoals();
        nextGoalRefreshTime = oldGoalsRefreshTime;
        // It called the player to see how their day ended.
        UIManager.instance.UpdateGoalsButtonBadgeIfNeeded();
        onNewGoalsReady.Trigger();
    }

    void RefreshGoals()
    {
        DismissNotices();
        // The win for which they wait would come too late, and show them together with what it brings itself.
        AwardAchievedGoals(willBeShown: false);
        currentGoals.CopyTo(oldGoals, 0);
        oldGoalsRefreshTime = nextGoalRefreshTime;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD,
            string.Format(KTRAnalyticsKeys.GOALS_RESET, Goals.Count(static goal => goal.isAwarded)));
        ClearSkips();
        // One after another, since no goal may be given twice, or again.
        for (var i = 0; i < numGoalSlots; i++) TakeGoal(i, RollGoalForIndex(i));
        foreach (var goal in Goals) LogGoalAnalyticEvent(KTRAnalyticsKeys.GOAL_ASSIGNED, goal);
        nextGoalRefreshTime = GetNextRefreshDate();
        // A player's very first ones are no news.
        if (hasOldGoals) AttemptShowNewGoalsToast();
        onNewGoalsReady.Trigger();
    }

    void TakeGoal(int slot, KTRGoal goal)
    {
        goal.currentGoalState = KTRGoal.GoalState.InProgress;
        Follow(slot, goal);
        // The window in which the player reads it may stay open for long.
        GameManager.instance.SaveSoon();
        Log.Info($"Goal {slot + 1}: {goal.GetGoalDisplayDescription()}");
    }

    void Follow(int slot, KTRGoal goal)
    {
        currentGoals[slot] = goal;
        goal.onGoalStateChanged.Subscribe(HandleGoalStateChanged);
    }
}
