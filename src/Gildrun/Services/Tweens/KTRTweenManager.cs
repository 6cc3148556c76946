using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Runs every started tweener once a frame.</summary>
public sealed partial class KTRTweenManager : KTRSingletonManagerBehaviour<KTRTweenManager>
{
    /// <summary>Whether a failing tweener is also reported as a crash.</summary>
    public static bool logsErrorsToCrashlytics;

    // Callbacks start and remove tweeners while the managed ones are walked: those changes wait for the next update.
    readonly OrderedSet<KTRTweenerBase> managedTweeners = new();
    readonly OrderedSet<KTRTweenerBase> tweenersToAdd = new();
    readonly OrderedSet<KTRTweenerBase> tweenersToRemove = new();
    readonly List<KTRTweenerBase> leaving = [];
    bool blockFrameRateTweenerActive;

    /// <summary>Whether something moves for which the frame rate must stay up.</summary>
    public bool AreBlockFrameRateTweenersActive() => blockFrameRateTweenerActive;

    public void StartTween(KTRTweenerBase? tweenerToAdd)
    {
        if (tweenerToAdd is null)
        {
            KTRLogger.LogError("Attempting to add a null tweener");
            return;
        }
        if (!tweenersToAdd.Add(tweenerToAdd)) return;

        // It may have ended in this frame and be on its way out.
        tweenersToRemove.Remove(tweenerToAdd);
        tweenerToAdd.OnTweenScheduledToStart();
        if (tweenerToAdd.delay > 0) return;

        blockFrameRateTweenerActive |= tweenerToAdd.blockFrameRateLimiter;
        tweenerToAdd.SampleTween(0, false);
    }

    /// <summary>Ends a tweener where it stands, unless told otherwise.</summary>
    public void RemoveTweener(KTRTweenerBase? tweenerToRemove, bool tweenValueToEnd = false, bool callOnComplete = false)
    {
        if (tweenerToRemove is null)
        {
            KTRLogger.LogError("Attempting to remove a null tweener");
            return;
        }
        tweenerToRemove.EndTween(tweenValueToEnd, callOnComplete);
        var neverRan = tweenersToAdd.Remove(tweenerToRemove);
        if (managedTweeners.Contains(tweenerToRemove)) tweenersToRemove.Add(tweenerToRemove);
        else if (neverRan) tweenerToRemove.TweenRemovedFromManager();
    }

    /// <summary>Back to the start; a tweener that ended in this frame goes on running.</summary>
    public void ResetTweener(KTRTweenerBase? tweenerToReset)
    {
        if (tweenerToReset is null)
        {
            KTRLogger.LogError("Attempting to reset a null tweener");
            return;
        }
        tweenersToRemove.Remove(tweenerToReset);
        tweenerToReset.Reset();
    }

    public bool IsTweenerWaitingToStart(KTRTweenerBase? tweener)
    {
        if (tweener is not null) return tweenersToAdd.Contains(tweener);

        KTRLogger.LogError("Attempting to check if a null tweener has started");
        return false;
    }

    public override void DoFirstUpdate() =>
        KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(AreBlockFrameRateTweenersActive);

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        foreach (var tweener in tweenersToAdd) managedTweeners.Add(tweener);
        tweenersToAdd.Clear();
        DropFinished();

        blockFrameRateTweenerActive = false;
        foreach (var tweener in managedTweeners)
        {
            try
            {
                tweener.DoUpdate(timeVals);
            }
            catch (Exception exception)
            {
                Report(exception);
            }
            blockFrameRateTweenerActive |= tweener.blockFrameRateLimiter;
            if (tweener.tweenCompleted) tweenersToRemove.Add(tweener);
        }
    }

    void DropFinished()
    {
        if (tweenersToRemove.Count == 0) return;

        // Clean-up callbacks may end further tweeners; those are dropped with the next update.
        leaving.AddRange(tweenersToRemove);
        tweenersToRemove.Clear();
        foreach (var tweener in leaving)
        {
            managedTweeners.Remove(tweener);
            try
            {
                tweener.TweenRemovedFromManager();
            }
            catch (Exception exception)
            {
                Report(exception);
            }
        }
        leaving.Clear();
    }

    static void Report(Exception exception)
    {
        if (logsErrorsToCrashlytics) KTRLogger.LogErrorFormatAsException("[TweenManager]: {0}", exception);
        else KTRLogger.LogErrorFormat("Exception during tween's DoUpdate function: {0}", exception);
    }
}
