/*
 * Keeps a tweener's listeners for three moments: the start of motion, completion and cleanup. Each
 * list is created by its first subscriber, so removing from or firing a list that was never needed
 * does nothing. DoUpdate or Advance fires the first, EndTween the second and
 * TweenRemovedFromManager the third.
 */
namespace Gildrun.Services;

public abstract partial class KTRTweenerBase
{
    TweenCallbacks<Action>? startCallbacks;
    TweenCallbacks<Action>? completeCallbacks;
    TweenCallbacks<OnTweenCleanupCallback>? cleanupCallbacks;

    /// <summary>The delay is over and the tweener moves.</summary>
    public event Action? onTweenBegan
    {
        add { if (value is not null) (startCallbacks ??= new()).Add(value); }
        remove { if (value is not null) startCallbacks?.Remove(value); }
    }

    public event Action? onTweenCompleted
    {
        add { if (value is not null) (completeCallbacks ??= new()).Add(value); }
        remove { if (value is not null) completeCallbacks?.Remove(value); }
    }

    /// <summary>The tweener is out of use, however it ended; once for each start.</summary>
    public event OnTweenCleanupCallback? onTweenCleanup
    {
        add { if (value is not null) (cleanupCallbacks ??= new()).Add(value); }
        remove { if (value is not null) cleanupCallbacks?.Remove(value); }
    }

    /// <summary>
    /// Drops all completion listeners, also those added through the event, before adding this one;
    /// null leaves none. Init calls this, so a completion listener added before Init is lost.
    /// </summary>
    public void SetOnTweenCompleted(Action? onCompletedCallback)
    {
        ClearOnTweenCompleted();
        onTweenCompleted += onCompletedCallback;
    }

    public void ClearOnTweenCompleted() => completeCallbacks?.Clear();

    public void DoOnTweenBeganCallback() => startCallbacks?.Fire(this, static (callback, _) => callback());
    public void DoOnTweenCompletedCallback() => completeCallbacks?.Fire(this, static (callback, _) => callback());
    public void DoOnTweenCleanupCallback() => cleanupCallbacks?.Fire(this, static (callback, tweener) => callback(tweener));
}
