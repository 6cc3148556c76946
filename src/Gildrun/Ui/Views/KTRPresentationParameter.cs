
namespace Gildrun.Ui;

/// <summary>One way of a view to come or go: sliding between two points of the canvas, growing and fading in its place, or playing a clip.</summary>
public readonly record struct KTRPresentationParameter
{
    public const float DEFAULT_DURATION = 0.2f;
    public const KTRAnchor DEFAULT_FROM_DIRECTION = KTRAnchor.Bottom;
    public const KTRAnchor DEFAULT_TO_DIRECTION = KTRAnchor.Center;

    readonly float tweenDuration = DEFAULT_DURATION;

    /// <summary>Slides. An anchor of none stands for where the view is.</summary>
    public KTRPresentationParameter(
        float duration, Easing easing, KTRAnchor from = DEFAULT_FROM_DIRECTION, KTRAnchor to = DEFAULT_TO_DIRECTION, Curve? curve = null)
    {
        tweenDuration = duration;
        tweenEasing = easing;
        (fromDirection, toDirection, tweenCurve) = (from, to, curve);
    }

    /// <summary>Grows or shrinks where the view stands, and fades.</summary>
    public KTRPresentationParameter(float duration, Easing easing, ViewPose from, ViewPose to)
    {
        tweenDuration = duration;
        tweenEasing = easing;
        (fromPose, toPose) = (from, to);
    }

    /// <summary>Plays a clip.</summary>
    public KTRPresentationParameter(Clip clip, Easing easing, Curve? curve = null)
    {
        animClip = clip;
        tweenEasing = easing;
        tweenCurve = curve;
    }

    public Easing tweenEasing { get; }
    public Curve? tweenCurve { get; }
    public KTRAnchor fromDirection { get; } = DEFAULT_FROM_DIRECTION;
    public KTRAnchor toDirection { get; } = DEFAULT_TO_DIRECTION;
    public ViewPose? fromPose { get; }
    public ViewPose? toPose { get; }
    public Clip? animClip { get; }

    public float GetDuration() => animClip.OrNull()?.Length ?? tweenDuration;
}
