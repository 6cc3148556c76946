using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Ui;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

// What the player is told of goals over the table.
public sealed partial class KTRGoalsManager
{
    const float NewGoalsDelay = 0.1f;

    /// <summary>Whether goals are shown by more than their own screen.</summary>
    public bool goalAnimationsEnabled { get; private set; } = true;

    /// <summary>The notice that there are new goals is still to come.</summary>
    public bool isNewGoalsToastQueued { get; private set; }

    /// <summary>Whether the player knows what goals are.</summary>
    public bool hasEverShownGoalsTutorial { get; private set; }

    /// <summary>Whether the player knows what can be earned and kept.</summary>
    public bool hasEverShownGoalsAchievementsTutorial { get; private set; }

    public void OnGoalsAchievementsTutorialWasShown() => hasEverShownGoalsAchievementsTutorial = true;

    public void OnGoalsTutorialWasShown()
    {
        hasEverShownGoalsTutorial = true;
        UIManager.instance.UpdateGoalsButtonBadgeIfNeeded();
    }

    public void SetGoalAnimationsEnabled(bool enabled)
    {
        goalAnimationsEnabled = enabled;
        if (!enabled) DismissNotices();
        UIManager.instance.UpdateGoalsButtonBadgeIfNeeded();
    }

    /// <summary>Whoever sees the goals needs no notice of them.</summary>
    public void DismissNotices()
    {
        isNewGoalsToastQueued = false;
        var toasts = UIManager.instance.toastManager;
        toasts.DismissToastsOfType(KTRToastManager.ToastType.NewGoals);
        toasts.DismissToastsOfType(KTRToastManager.ToastType.GoalProgress);
    }

    void OpenSettings()
    {
        var doors = UIManager.instance.doors;
        doors.goalAnimations = new(() => goalAnimationsEnabled, SetGoalAnimationsEnabled);
        doors.goalNotifications = new(() => goalNotificationsEnabled, SetGoalNotificationsEnabled);
    }

    void HandleGoalStateChanged(KTRGoalBase goal)
    {
        // A player who wins hears of it there.
        if (!goalAnimationsEnabled || goal.onlyEvaluateOnGameOver || goal is not KTRGoal { currentGoalState: GoalState.Achieved } achieved) return;

        var slot = Array.IndexOf(currentGoals, achieved);
        UIManager.instance.ShowGoalProgressToast(slot + 1, () => currentGoals[slot] == achieved && achieved.currentGoalState == GoalState.Achieved);
    }

    void AttemptShowNewGoalsToast()
    {
        if (!goalAnimationsEnabled) return;

        isNewGoalsToastQueued = true;
        KTRTimerManager.instance.StartCountdownTimer(NewGoalsDelay, _ =>
        {
            if (isNewGoalsToastQueued)
                UIManager.instance.ShowNewGoalsToast(() => isNewGoalsToastQueued = false, UIManager.instance.UpdateGoalsButtonBadgeIfNeeded);
        });
    }
}
