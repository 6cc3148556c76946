/*
 * Puts a pause into a run of steps by means of a countdown. StartSequence keeps the callback and
 * starts the timer, which calls back when it runs out, while CancelSequence stops it early.
 */
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>A pause between two steps.</summary>
public sealed class KTRSequencableTimer(float duration, bool canBeSkipped, bool canBeAutoSkipped) : KTRIWinningSequence
{
    Action? onCompleteCallback;
    KTRCountdownTimer? timer;

    /// <summary>
    /// Read when the countdown starts, so a later change shows in GetDuration but not in a running
    /// pause.
    /// </summary>
    public float duration { get; set; } = duration;
    public bool canBeSkipped { get; set; } = canBeSkipped;
    public bool canBeAutoSkipped { get; set; } = canBeAutoSkipped;

    public void StartSequence(Action? onComplete)
    {
        onCompleteCallback = onComplete;
        timer = KTRTimerManager.instance.StartCountdownTimer(duration, _ => onCompleteCallback.InvokeNullCheck());
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        // Null until the step has started.
        timer?.Stop();
        if (performCallback) onCompleteCallback.InvokeNullCheck();
    }

    public void SkipSequence() { }
    public float GetDuration() => duration;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
