namespace Gildrun.Services;

/// <summary>Tweeners and sounds that start together and are over when the last tweener is.</summary>
public partial class KTRTweenSequenceController
{
    readonly List<KTRTweenerBase> activeTweeners = [];
    readonly List<KTRTweenSequenceAudioRequest> activeSequenceAudioRequests = [];

    /// <summary>Runs whenever the sequence cleans up: (isCancelled, isUndo).</summary>
    public Action<bool, bool>? onSequenceCleanup;

    /// <summary>Runs when the sequence completes or is cancelled: (isCancelled, isUndo).</summary>
    public Action<bool, bool>? onSequenceCompleted;

    public event Action? onSequenceStarted;

    public bool isPlaying { get; set; }

    public void AddTweener(KTRTweenerBase tweener)
    {
        activeTweeners.Add(tweener);
        tweener.onTweenCompleted += CheckIfAllTweensCompleted;
        tweener.onTweenCleanup += Forget;
    }

    public void AddTweeners(IEnumerable<KTRTweenerBase> tweeners)
    {
        foreach (var tweener in tweeners) AddTweener(tweener);
    }

    public void AddAudioRequest(KTRAudioRequest? request, bool isInterruptible) =>
        activeSequenceAudioRequests.Add(new(request, isInterruptible));

    public void AddAudioRequests(IEnumerable<KTRAudioRequest?> requests, bool isInterruptible)
    {
        foreach (var request in requests) AddAudioRequest(request, isInterruptible);
    }

    public void StartSequence()
    {
        if (isPlaying) return;

        isPlaying = true;
        onSequenceStarted?.Invoke();
        foreach (var tweener in activeTweeners.ToArray()) tweener.Start();
        if (activeTweeners.Count == 0 && isPlaying) HandleSequenceCompleted();
    }

    /// <summary>Stops everything where it stands, unless told otherwise.</summary>
    public void CancelSequence(bool isUndoCancel = false, bool callOnComplete = false, bool tweenValuesToEnd = false)
    {
        if (!isPlaying) return;

        StopAllTweeners(callOnComplete, tweenValuesToEnd);
        StopAllAudioRequests();
        HandleSequenceCompleted(isCancelled: true, isUndoCancel);
    }

    public void EndTweeners(bool tweenValueToEnd = false, bool callOnComplete = false, bool isCancelled = false, bool isUndo = false)
    {
        var tweeners = activeTweeners.ToArray();
        for (var i = tweeners.Length - 1; i >= 0; i--) tweeners[i].EndTween(tweenValueToEnd, callOnComplete);
        HandleSequenceCompleted(isCancelled, isUndo);
    }

    public void ForceCleanupSequence(bool isCancelled = false, bool isUndo = false) => HandleCleanupSequence(isCancelled, isUndo);

    public virtual void HandleCleanupSequence(bool isCancelled = false, bool isUndo = false)
    {
        StopAllTweeners();
        StopAllAudioRequests();
        onSequenceCleanup?.Invoke(isCancelled, isUndo);
    }

    public virtual void HandleSequenceCompleted(bool isCancelled = false, bool isUndo = false)
    {
        HandleCleanupSequence(isCancelled, isUndo);
        isPlaying = false;
        onSequenceCompleted?.Invoke(isCancelled, isUndo);
    }

    /// <summary>Stops the tweeners where they stand; true when one of them was not over yet.</summary>
    public bool StopAllTweeners(bool callOnComplete = false, bool tweenValuesToEnd = false)
    {
        var wasUnfinished = false;
        foreach (var tweener in activeTweeners.ToArray())
        {
            wasUnfinished |= !tweener.tweenCompleted;
            tweener.EndTween(tweenValuesToEnd, callOnComplete);
            // Out first, so that its clean-up doesn't look like the end of a sequence.
            activeTweeners.Remove(tweener);
            tweener.TweenRemovedFromManager();
        }
        return wasUnfinished;
    }

    /// <summary>Sounds that may not be interrupted and already play are left to finish.</summary>
    public void StopAllAudioRequests()
    {
        foreach (var (request, isInterruptible) in activeSequenceAudioRequests.ToArray())
            if (isInterruptible || request is { remainingDelay: > 0 }) KTRAudioManager.instance.StopRequest(request, true);
        activeSequenceAudioRequests.Clear();
    }

    public void ResetTweeners()
    {
        foreach (var tweener in activeTweeners) tweener.Reset();
    }

    public void SetSpeedMultiplier(float timeScale)
    {
        foreach (var tweener in activeTweeners) tweener.SetSpeedMultiplier(timeScale);
    }

    /// <summary>Seconds until the last tweener ends.</summary>
    public float CalculateTotalDuration()
    {
        var longest = 0f;
        foreach (var tweener in activeTweeners)
        {
            var runs = tweener.style == PlayStyle.PingPongOnce ? 2 : 1;
            longest = MathF.Max(longest, tweener.delay + tweener.duration * runs);
        }
        return longest;
    }

    public float GetRuntimeOfQueuedTweens() => CalculateTotalDuration();

    public void CheckIfAllTweensCompleted()
    {
        activeTweeners.RemoveAll(static tweener => tweener.tweenStarted && !tweener.tweenRunning);
        if (activeTweeners.Count == 0) HandleSequenceCompleted();
    }

    /// <summary>Others may have ended a tweener without its callback, or before it ran.</summary>
    void Forget(KTRTweenerBase tweener)
    {
        if (activeTweeners.Remove(tweener) && activeTweeners.Count == 0 && isPlaying) HandleSequenceCompleted();
    }
}
