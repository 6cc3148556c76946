/*
 * Wraps a sequence as a tweener that moves nothing itself and lasts as long as the sequence was
 * calculated to last at construction. Without a delay the sequence starts on scheduling, otherwise
 * when the tween begins. Completion and clean-up both let go of it through CancelSequenceTweener.
 */
namespace Gildrun.Services;

/// <summary>Plays a whole sequence as one step of another.</summary>
public sealed class KTRSequenceTweener : KTRTweenerBase
{
    KTRTweenSequenceController? tweenSequence;

    public KTRSequenceTweener(KTRTweenSequenceController? sequence, float delay)
    {
        tweenSequence = sequence;
        if (sequence is null)
        {
            EndTween(callOnComplete: true);
            return;
        }
        this.delay = delay;
        duration = sequence.CalculateTotalDuration();
        onTweenBegan += StartSequence;
        onTweenCompleted += () => CancelSequenceTweener(callTweenersOnComplete: true);
        onTweenCleanup += _ => CancelSequenceTweener(callTweenersOnComplete: true);
    }

    public override void OnTweenScheduledToStart()
    {
        if (delay <= 0) StartSequence();
    }

    public void CancelSequenceTweener(bool isUndoCancel = false, bool callTweenersOnComplete = false)
    {
        if (tweenSequence is not { } sequence) return;

        // Let go first: stopping the sequence may complete this tweener and come back here.
        tweenSequence = null;
        // A playing sequence is cancelled in full; one that never got its turn is only cleaned up,
        // which still tells its clean-up listeners.
        if (sequence.isPlaying) sequence.CancelSequence(isUndoCancel, callTweenersOnComplete);
        else if (!tweenStarted) sequence.HandleCleanupSequence(isCancelled: true, isUndoCancel);
    }

    protected override void PerformTween(float factor, bool isFinished) { }

    /// <summary>
    /// At full progress this holds the end back while the sequence still plays.
    /// </summary>
    protected override bool IsTweenReadyToEnd() => tweenFactor < 1 || tweenSequence is not { isPlaying: true };

    void StartSequence()
    {
        // Scheduling and beginning may both lead here; the isPlaying check stops a second start.
        if (!tweenCompleted && tweenSequence is { isPlaying: false } sequence) sequence.StartSequence();
    }
}
