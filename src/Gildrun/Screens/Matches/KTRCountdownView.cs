/*
 * Runs the countdown as a chain: StartCountdown takes the first step, the end of each clip calls
 * Step again, and after the closing word Complete tells the caller. The count that is left decides
 * which clip comes next, and clipTweener keeps the latest one so that a dismissal can break the
 * chain.
 */
using System.Globalization;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Counts the last seconds before a match, one number after another, then a word. Whoever waits for its end hears of it once.</summary>
public sealed class KTRCountdownView : Component, KTRIPresentableUIView
{
    const float StepLength = 1;

    public ClipPlayer countdownAnimator = null!, goAnimator = null!;
    public Label countdownLabel = null!;

    /// <summary>One for each step; those that are missing are silent.</summary>
    public KTRAudioHook[] countdownSounds = [];

    int numCountDownSeconds, totalCountDownSeconds;
    Action? onCountDownComplete;
    KTREngineAnimationTweener? clipTweener;

    public void StartCountdown(int seconds, Action onComplete)
    {
        onCountDownComplete = onComplete;
        numCountDownSeconds = totalCountDownSeconds = seconds;
        (goAnimator.Object.Active, countdownAnimator.Object.Active) = (false, true);
        Step();
    }

    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }

    /// <summary>What was waited for comes at once.</summary>
    public void ViewWasDismissed()
    {
        // The clip goes first, so that the chain doesn't run on in a destroyed view. After a
        // finished countdown Complete finds no callback and does nothing.
        clipTweener?.Remove();
        Complete();
        Object.Destroy();
    }

    public bool HandleBackButtonPressed() => false;
    public KTRPresentationParams? GetPresentationParams() => null;
    public Transform? GetPresentationTarget() => null;

    void Step()
    {
        countdownSounds.ElementAtOrDefault(totalCountDownSeconds - numCountDownSeconds)?.Play();
        // The number is shown before it is lowered, so a count from 3 shows 3, 2, 1. A count of 0
        // goes straight to the closing word.
        if (numCountDownSeconds >= 1)
        {
            countdownLabel.Text = numCountDownSeconds--.ToString(CultureInfo.InvariantCulture);
            Play(countdownAnimator, Step);
            return;
        }
        (goAnimator.Object.Active, countdownAnimator.Object.Active) = (true, false);
        Play(goAnimator, Complete);
    }

    void Play(ClipPlayer player, Action then)
    {
        clipTweener = new(player, animationClip: null, new(StepLength, OnComplete: then));
        clipTweener.Start();
    }

    void Complete()
    {
        // The field is emptied before the call, so a callback that dismisses this view isn't run
        // again.
        var complete = onCountDownComplete;
        onCountDownComplete = null;
        complete?.Invoke();
    }
}
