/*
 * Wraps a callback as a tweener: each step passes the progress to the stored function. Without a
 * function the steps do nothing, and only the timing and the completion remain.
 */
namespace Gildrun.Services;

/// <summary>Hands its progress to a function, or merely waits.</summary>
public sealed class KTRGenericTweener : KTRTweenerBase
{
    public delegate void PerformTweenFunction(float factor, bool isFinished);

    readonly PerformTweenFunction? tweenUpdateFunction;

    public KTRGenericTweener(PerformTweenFunction? tweenUpdateFunction, TweenTiming timing)
    {
        this.tweenUpdateFunction = tweenUpdateFunction;
        Init(timing);
    }

    /// <summary>
    /// A null action is passed on as null, because a wrapper around it would throw at the first
    /// step.
    /// </summary>
    public KTRGenericTweener(Action<float>? tweenUpdateFunction, TweenTiming timing)
        : this(tweenUpdateFunction is null ? null : (factor, _) => tweenUpdateFunction(factor), timing) { }

    /// <summary>Does nothing but complete after a time.</summary>
    public KTRGenericTweener(float delay, Action? onCompleted)
        : this(default(PerformTweenFunction), new(0, delay, OnComplete: onCompleted)) { }

    protected override void PerformTween(float factor, bool isFinished) => tweenUpdateFunction?.Invoke(factor, isFinished);
}
