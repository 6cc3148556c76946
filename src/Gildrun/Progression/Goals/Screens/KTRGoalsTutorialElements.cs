/*
 * Runs a demonstration in a loop, from Animate to AnimateReset and back, with a timer in pause
 * between the steps, until the rest time is over or StopAnimation breaks it.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>An example of a goal: a row, and the star that it lights. After a while it rests, reached.</summary>
public sealed class KTRGoalsTutorialElements : Component
{
    const float RESTART_DELAY_TIME = 1;
    const float RESET_DELAY_TIME = 1.5f;

    public KTRGoalView goalView = null!;
    public GoalStar star = null!;

    KTRCountdownTimer? pause;
    double start;

    public void StartAnimation()
    {
        // Ends the timer and tweens of an earlier run, which would otherwise go on beside the new
        // one.
        StopAnimation();
        start = Clock.Time;
        Animate();
    }

    public void StopAnimation()
    {
        pause?.Stop();
        star.Settle();
        star.SetChecked(false);
        goalView.CancelAnimateGoalCompletion();
        goalView.CancelGoalFlipTweener();
        goalView.SetViewChecked(false);
    }

    void Animate()
    {
        star.AnimateCompletion();
        goalView.AnimateGoalCompletion(() =>
        {
            // The time is checked only when the row is complete, so the example comes to rest as
            // reached and not halfway.
            if (Clock.Time - start < KTRTweenerBase.TimeToRest) Wait(RESET_DELAY_TIME, AnimateReset);
        });
    }

    void AnimateReset()
    {
        star.SetChecked(false, GoalStar.FadeTime);
        goalView.AnimateModelToNew(null, () => Wait(RESTART_DELAY_TIME, Animate));
    }

    void Wait(float seconds, Action then) => pause = KTRTimerManager.instance.StartCountdownTimer(seconds, _ => then());
}
