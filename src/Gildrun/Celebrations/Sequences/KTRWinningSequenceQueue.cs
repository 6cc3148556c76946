using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>
/// Plays the steps after a won deal, one after another. A step may end inside its own start, and every callback may stop the
/// run or begin the next one.
/// </summary>
public sealed class KTRWinningSequenceQueue : KTRIUpdatable
{
    public delegate void WinningSequenceHandler(KTRIWinningSequence sequence);

    readonly List<KTRIWinningSequence> winningSequences = [];
    Action? onCompleteCB;
    WinningSequenceHandler? onSequenceStart, onSequenceEnd;

    /// <summary>The step that plays now; it waits no more.</summary>
    public KTRIWinningSequence? currWinningSequence { get; private set; }

    /// <summary>How long the run has taken, or null between runs.</summary>
    public KTRCountupTimer? winningSequencesTimer { get; private set; }

    /// <summary>The steps that wait.</summary>
    public int Length => winningSequences.Count;

    public bool IsSequencePlaying() => currWinningSequence is not null;

    public void Enqueue(params IEnumerable<KTRIWinningSequence?> sequencesToAdd)
    {
        foreach (var sequence in sequencesToAdd)
            if (sequence is not null) winningSequences.Add(sequence);
    }

    /// <summary>Starts what was enqueued. The handlers hear of each step that starts, and of each that comes to its own end.</summary>
    public void BeginSequences(Action? onComplete, WinningSequenceHandler? onStart = null, WinningSequenceHandler? onEnd = null)
    {
        (onCompleteCB, onSequenceStart, onSequenceEnd) = (onComplete, onStart, onEnd);
        winningSequencesTimer = KTRTimerManager.instance.StartCountupTimer(KTRCountupTimer.INFINITE_COUNT_UP_TIME, null);
        PerformNextQueuedWinningSequence();
    }

    /// <summary>Ends the step that plays, if it allows that. For the player, those that belong to it are dropped as well.</summary>
    public void SkipSequence(bool onlyThisOne = false)
    {
        if (currWinningSequence is not { canBeSkipped: true }) return;

        CancelCurrentSequence();
        while (!onlyThisOne && winningSequences is [{ canBeAutoSkipped: true } next, ..])
        {
            next.SkipSequence();
            winningSequences.Remove(next);
        }
        PerformNextQueuedWinningSequence();
    }

    public void CancelAllSequences(bool performComplete)
    {
        CancelCurrentSequence();
        OnSequencesCompleted(performComplete);
    }

    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) => currWinningSequence?.DoUpdate(timeVals);

    void PerformNextQueuedWinningSequence()
    {
        if (winningSequences is not [var next, ..])
        {
            OnSequencesCompleted(performComplete: true);
            return;
        }
        winningSequences.RemoveAt(0);
        currWinningSequence = next;
        onSequenceStart?.Invoke(next);
        if (currWinningSequence == next) next.StartSequence(() => OnWinningSequenceCompleted(next));
    }

    // Steps that were cancelled, or call back twice, are not listened to.
    void OnWinningSequenceCompleted(KTRIWinningSequence sequence)
    {
        if (currWinningSequence != sequence) return;

        onSequenceEnd?.Invoke(sequence);
        if (currWinningSequence == sequence) PerformNextQueuedWinningSequence();
    }

    void CancelCurrentSequence()
    {
        var sequence = currWinningSequence;
        currWinningSequence = null;
        sequence?.CancelSequence(performCallback: false, immediate: true);
    }

    void OnSequencesCompleted(bool performComplete)
    {
        winningSequencesTimer?.Stop();
        winningSequencesTimer = null;
        currWinningSequence = null;
        winningSequences.Clear();
        var onComplete = onCompleteCB;
        // It may begin the next run.
        (onCompleteCB, onSequenceStart, onSequenceEnd) = (null, null, null);
        if (performComplete) onComplete?.Invoke();
    }
}
