using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

// What is said of goals over the table. Nobody may miss it by a touch.
public sealed partial class UIManager
{
    const float GoalNoticeDuration = 4;
    // Then it sets out for the button.
    const float NewGoalsNoticeDuration = 3;

    /// <summary>Tells that one of the goals was reached, unless another one has taken its place by then.</summary>
    /// <param name="goalNumber">From 1, the easiest.</param>
    public void ShowGoalProgressToast(int goalNumber, Func<bool> isStillReached) => toastManager.EnqueueToast(
        KTRToastManager.ToastType.GoalProgress, new(KTRLocalization.Get(LocKey.KTR.GOALS_PROGRESS_TOAST), GoalNoticeDuration)
        {
            icon = Occasions.Goal(goalNumber), iconColor = Color.White,
            canBeDismissedEarly = false, IsStillValid = isStillReached,
            showingCB = static () => KTRCoreAudioHooks.instance.goalProgressToast.Play(),
        });

    /// <summary>Tells that there are new goals, and ends in the button that leads to them.</summary>
    public void ShowNewGoalsToast(Action? showing = null, Action? dismissed = null) => toastManager.EnqueueToast(
        KTRToastManager.ToastType.NewGoals, new(KTRLocalization.Get(LocKey.KTR.NEW_GOALS_TOAST), NewGoalsNoticeDuration)
        {
            icon = Icons.Goals, canBeDismissedEarly = false, fliesInto = FlyToGoalsButton,
            showingCB = () =>
            {
                KTRCoreAudioHooks.instance.newGoalsNotify.Play();
                showing?.Invoke();
            },
            dismissedCB = () =>
            {
                GoalsButton?.Pulse(1.2f, 0.12f, Easing.QuadOut);
                dismissed?.Invoke();
            },
        });

    /// <summary>As long as it can be seen.</summary>
    Transform? GoalsButton =>
        toolBar.currentlyDisplayedElement.GetToolbarButton(KTRToolbarButtons.Goals) is { Object.ActiveInTree: true } button ? button.Transform : null;

    Transform? FlyToGoalsButton()
    {
        if (GoalsButton is { }) KTRCoreAudioHooks.instance.newGoalsFlyUp.Play();
        return GoalsButton;
    }
}
