using static Gildrun.Services.KTRTweenerBase;

namespace Gildrun.Ui;

/// <summary>One way of a view to come or go: sliding between two points of the canvas, or playing a clip.</summary>
public readonly record struct KTRPresentationParameter
{
    public const float DEFAULT_DURATION = 0.2f;
    public const KTRAnchor DEFAULT_FROM_DIRECTION = KTRAnchor.Bottom;
    public const KTRAnchor DEFAULT_TO_DIRECTION = KTRAnchor.Center;

    readonly float tweenDuration = DEFAULT_DURATION;

    /// <summary>Slides. An anchor of none stands for where the view is.</summary>
    public KTRPresentationParameter(
        float duration, TweenEasing easing, KTRAnchor from = DEFAULT_FROM_DIRECTION, KTRAnchor to = DEFAULT_TO_DIRECTION, Curve? curve = null)
    {
        tweenDuration = duration;
        tweenEasing = easing;
        (fromDirection, toDirection, tweenCurve) = (from, to, curve);
    }

    /// <summary>Plays a clip.</summary>
    public KTRPresentationParameter(Clip clip, TweenEasing easing, Curve? curve = null)
    {
        animClip = clip;
        tweenEasing = easing;
        tweenCurve = curve;
    }

    public TweenEasing tweenEasing { get; }
    public Curve? tweenCurve { get; }
    public KTRAnchor fromDirection { get; } = DEFAULT_FROM_DIRECTION;
    public KTRAnchor toDirection { get; } = DEFAULT_TO_DIRECTION;
    public Clip? animClip { get; }

    public float GetDuration() => animClip.OrNull()?.Length ?? tweenDuration;
}
