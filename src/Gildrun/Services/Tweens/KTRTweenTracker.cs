/*
 * Keeps a list of unfinished tweeners and nested trackers, and raises one event when both lists
 * are empty. Tweeners leave the list through their completion or clean-up callbacks, nested
 * trackers through their own completion event.
 */
namespace Gildrun.Services;

/// <summary>Watches tweeners and other trackers and tells once when all have completed.</summary>
public sealed class KTRTweenTracker
{
    readonly List<KTRTweenerBase> activeTweeners = [];
    readonly List<KTRTweenTracker> nestedTweenTrackers = [];

    public KTRTweenTracker(IEnumerable<KTRTweenerBase?> tweeners) => TrackTweeners(tweeners);

    /// <summary>Raised once, then forgotten.</summary>
    public event Action? onAllTweensComplete;

    public void TrackTweeners(IEnumerable<KTRTweenerBase?> tweeners)
    {
        foreach (var tweener in tweeners) TrackTweener(tweener);
    }

    public void TrackTweener(KTRTweenerBase? tween)
    {
        // Completed tweeners are skipped without raising the event, so tracking nothing but those
        // stays silent.
        if (tween is null or { tweenCompleted: true }) return;

        activeTweeners.Add(tween);
        // Completion and clean-up may both report the same tweener; the second Forget finds
        // nothing to remove and stops there.
        tween.onTweenCompleted += () => Forget(tween);
        // Others may end it without its callback.
        tween.onTweenCleanup += Forget;
    }

    public void TrackOtherTracker(KTRTweenTracker? otherTracker)
    {
        if (otherTracker is null || !otherTracker.HasActiveTweeners()) return;

        nestedTweenTrackers.Add(otherTracker);
        otherTracker.onAllTweensComplete += () =>
        {
            nestedTweenTrackers.Remove(otherTracker);
            CheckForCompletion();
        };
    }

    /// <summary>
    /// Looks at this tracker's own tweeners, not at nested trackers.
    /// </summary>
    public bool HasActiveTweeners() => activeTweeners.Count > 0;
    /// <summary>
    /// Also true for an empty list.
    /// </summary>
    public bool AreAllTweensComplete() => activeTweeners.TrueForAll(static tweener => tweener.tweenCompleted);

    public void StartAllTweens(bool startNestedTrackers)
    {
        // Walks a copy, because a tweener that completes while starting removes itself from the
        // list.
        foreach (var tweener in activeTweeners.ToArray()) tweener.Start();
        if (!startNestedTrackers) return;

        foreach (var tracker in nestedTweenTrackers.ToArray()) tracker.StartAllTweens(true);
    }

    public void StopAllTweens(bool callOnAllTweensComplete = false, bool tweenValuesToEnd = false, bool callTweenersOnComplete = false)
    {
        // Listeners must go first: removing the last tweener below can already raise the event
        // through Forget.
        if (!callOnAllTweensComplete) onAllTweensComplete = null;

        foreach (var tweener in activeTweeners.ToArray()) tweener.Remove(tweenValuesToEnd, callTweenersOnComplete);
        activeTweeners.Clear();
        foreach (var tracker in nestedTweenTrackers.ToArray())
            tracker.StopAllTweens(callOnAllTweensComplete, tweenValuesToEnd, callTweenersOnComplete);
        nestedTweenTrackers.Clear();
        // Does nothing if the event was already raised during the removals, since its listeners
        // are gone by then.
        RaiseCompleted();
    }

    void Forget(KTRTweenerBase tweener)
    {
        if (activeTweeners.Remove(tweener)) CheckForCompletion();
    }

    void CheckForCompletion()
    {
        if (activeTweeners.Count == 0 && nestedTweenTrackers.Count == 0) RaiseCompleted();
    }

    void RaiseCompleted()
    {
        // Cleared before the call, so a listener can subscribe again for a later round without
        // being called twice now.
        var listeners = onAllTweensComplete;
        onAllTweensComplete = null;
        listeners?.Invoke();
    }
}
