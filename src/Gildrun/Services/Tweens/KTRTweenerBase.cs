using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Turns game time into an eased progress from 0 to 1 and applies it to something.</summary>
public abstract partial class KTRTweenerBase : KTRITweener
{
    public enum PlayStyle
    {
        /// <summary>From start to end.</summary>
        Once = 0,
        /// <summary>From start to end, again and again.</summary>
        Loop = 1,
        /// <summary>To the end and back, again and again.</summary>
        PingPong = 2,
        /// <summary>To the end and back.</summary>
        PingPongOnce = 3,
    }

    public delegate void OnTweenCleanupCallback(KTRTweenerBase tweener);
    public delegate float DoCustomEaseDelType(float factor);

    /// <summary>Seconds after which an endless movement should rest when nobody answers it: each of its frames is drawn.</summary>
    public const float TimeToRest = 20;

    const float ShortestDuration = 0.0001f;

    float runtime;
    float lastKnownDuration;
    float _tweenAmountPerDelta;
    float _tweenFactor;
    float countdownDelayTime;
    float speedTimeScale = 1;
    bool _tweenForwards = true;
    bool awaitsCleanup;

    public virtual PlayStyle style { get; set; }
    public virtual Easing easing { get; set; }

    /// <summary>Applied after the easing.</summary>
    public virtual Curve? animationCurve { get; set; }

    /// <summary>Seconds between the first update and the start of motion.</summary>
    public virtual float delay { get; set; }

    /// <summary>Seconds of one run from start to end.</summary>
    public virtual float duration { get; set; }

    /// <summary>Run time after which an endless tweener may end.</summary>
    public float runtimeLimit { get; set; } = float.MaxValue;

    /// <summary>Takes the place of the easing when set.</summary>
    public DoCustomEaseDelType? customEaseMethod { get; set; }

    public bool tweenStarted { get; private set; }
    public bool tweenCompleted { get; private protected set; }

    /// <summary>While such a tweener runs, the frame rate must not be lowered.</summary>
    public bool blockFrameRateLimiter { get; set; }

    public bool tweenRunning => !tweenCompleted && (tweenStarted || KTRTweenManager.instance.IsTweenerWaitingToStart(this));

    /// <summary>The progress before easing.</summary>
    public float tweenFactor
    {
        get => _tweenFactor;
        set => _tweenFactor = Math.Clamp(value, 0, 1);
    }

    /// <summary>Progress per second; negative while the tweener runs backwards.</summary>
    public float tweenAmountPerDelta
    {
        get
        {
            if (lastKnownDuration != duration)
            {
                lastKnownDuration = duration;
                _tweenAmountPerDelta = MathF.CopySign(MathF.Abs(1 / duration), _tweenAmountPerDelta < 0 ? -1 : 1);
            }
            return _tweenAmountPerDelta;
        }
        private set => _tweenAmountPerDelta = value;
    }

    /// <summary>Makes the tweener ready for a new run with these settings.</summary>
    public void Init(TweenTiming timing)
    {
        delay = timing.Delay;
        duration = timing.Duration;
        style = timing.Style;
        easing = timing.Easing;
        runtimeLimit = float.MaxValue;
        if (timing.Curve is { Count: > 0 } curve) animationCurve = curve;
        SetOnTweenCompleted(timing.OnComplete);

        tweenStarted = tweenCompleted = false;
        blockFrameRateLimiter = true;
        _tweenFactor = _tweenAmountPerDelta = runtime = lastKnownDuration = countdownDelayTime = 0;
        speedTimeScale = 1;
    }

    public void Start() => KTRTweenManager.instance.StartTween(this);

    /// <summary>Ends the tweener where it stands, unless told otherwise.</summary>
    public void Remove(bool tweenValueToEnd = false, bool callOnComplete = false) =>
        KTRTweenManager.instance.RemoveTweener(this, tweenValueToEnd, callOnComplete);

    /// <summary>Back to the start, with all settings kept.</summary>
    public void Reset()
    {
        tweenStarted = tweenCompleted = false;
        speedTimeScale = 1;
        ReturnToStart();
        SampleTween(_tweenFactor, false);
    }

    public void Play(bool playForwards)
    {
        _tweenForwards = playForwards;
        tweenAmountPerDelta = MathF.Abs(tweenAmountPerDelta) * (playForwards ? 1 : -1);
        ReturnToStart();
        tweenStarted = tweenCompleted = false;
        DoUpdate(KTRTimeVals.ZERO);
    }

    public void TogglePlayDirection()
    {
        tweenAmountPerDelta = _tweenFactor > 0 ? -tweenAmountPerDelta : MathF.Abs(tweenAmountPerDelta);
        tweenStarted = tweenCompleted = false;
    }

    public void SetSpeedMultiplier(float speedTimeScale)
    {
        if (speedTimeScale <= 0)
        {
            KTRLogger.LogError("[KTRTweenerBase] Speed multiplier for tween should not be <= 0.");
            return;
        }
        this.speedTimeScale = speedTimeScale;
    }

    public void SetCurrentTweenFactor(float time, bool sampleTween)
    {
        tweenFactor = time;
        if (sampleTween) SampleTween(_tweenFactor, false);
    }

    /// <summary>Shows the target as it is at this progress.</summary>
    public void SampleTween(float factor, bool isFinished)
    {
        var progress = Math.Clamp(factor, 0, 1);
        var eased = customEaseMethod is { } custom ? custom(progress) : EaseValue(easing, progress);
        if (animationCurve is { } curve) eased = curve.At(eased);
        PerformTween(eased, isFinished);
    }

    public void DoFirstUpdate() { }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        var delta = timeVals.deltaGameTime * speedTimeScale;
        runtime += delta;
        if (tweenCompleted) return;

        if (!tweenStarted)
        {
            tweenStarted = true;
            countdownDelayTime = 0;
            if (delay <= 0) DoOnTweenBeganCallback();
            // The update that starts a tweener never moves it.
            delta = 0;
        }
        if (Advance(delta)) ApplyPlayStyle();
    }

    /// <summary>Completes the tweener, at its end value or where it stands.</summary>
    public void EndTween(bool tweenValueToEnd = false, bool callOnComplete = false)
    {
        if (tweenCompleted) return;

        _tweenFactor = Math.Clamp(_tweenFactor, 0, 1);
        try
        {
            if (tweenValueToEnd) SampleTween(EndFactor, true);
        }
        finally
        {
            tweenCompleted = awaitsCleanup = true;
            if (callOnComplete) DoOnTweenCompletedCallback();
        }
    }

    /// <summary>The manager or a sequence has dropped the tweener; whoever comes second changes nothing.</summary>
    public void TweenRemovedFromManager()
    {
        if (!awaitsCleanup) return;

        awaitsCleanup = false;
        DoOnTweenCleanupCallback();
    }

    /// <summary>The manager has taken the tweener in.</summary>
    public virtual void OnTweenScheduledToStart() { }

    /// <summary>Applies an eased progress to the target.</summary>
    protected abstract void PerformTween(float factor, bool isFinished);

    protected virtual bool IsTweenReadyToEnd() => true;

    float EndFactor => style switch
    {
        PlayStyle.PingPong or PlayStyle.PingPongOnce => 0,
        _ => _tweenForwards ? 1 : 0,
    };

    void ReturnToStart() => _tweenFactor = tweenAmountPerDelta < 0 ? 1 : 0;

    /// <summary>Moves the progress; false while the tweener still waits.</summary>
    bool Advance(float delta)
    {
        if (countdownDelayTime < delay)
        {
            countdownDelayTime += delta;
            if (countdownDelayTime < delay) return false;

            // What the frame has left after the delay is not lost.
            var rest = countdownDelayTime - delay;
            if (rest > 0) _tweenFactor += duration < ShortestDuration ? 1 : rest * tweenAmountPerDelta;
            DoOnTweenBeganCallback();
            return true;
        }
        _tweenFactor += duration < ShortestDuration ? 1 : delta * tweenAmountPerDelta;
        return true;
    }

    void ApplyPlayStyle()
    {
        switch (style)
        {
            case PlayStyle.Once:
                RunOnce();
                return;
            case PlayStyle.PingPongOnce:
                TurnAtEnd();
                RunOnce();
                return;
            case PlayStyle.Loop when _tweenFactor > 1:
                _tweenFactor -= MathF.Floor(_tweenFactor);
                EndAtLimit();
                return;
            case PlayStyle.PingPong when _tweenFactor < 0:
                _tweenFactor = -_tweenFactor - MathF.Floor(-_tweenFactor);
                tweenAmountPerDelta = -tweenAmountPerDelta;
                EndAtLimit();
                return;
            case PlayStyle.PingPong:
                TurnAtEnd();
                break;
        }
        SampleTween(_tweenFactor, false);
    }

    void TurnAtEnd()
    {
        if (_tweenFactor <= 1) return;

        _tweenFactor = 1 - (_tweenFactor - MathF.Floor(_tweenFactor));
        tweenAmountPerDelta = -tweenAmountPerDelta;
    }

    void RunOnce()
    {
        if (duration != 0 && _tweenFactor is >= 0 and <= 1) SampleTween(_tweenFactor, false);
        else EndWhenReady();
    }

    void EndAtLimit()
    {
        if (runtime >= runtimeLimit) EndWhenReady();
        else SampleTween(_tweenFactor, false);
    }

    void EndWhenReady()
    {
        if (IsTweenReadyToEnd()) EndTween(tweenValueToEnd: true, callOnComplete: true);
        else SampleTween(_tweenFactor, false);
    }
}
