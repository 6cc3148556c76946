using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Moves an object along a curve.</summary>
public sealed class KTRBezierCurvePositionTweener(KTRBezierCurve curve, Transform? target, bool tweenInWorldSpace, TweenTiming timing)
    : KTRPositionTweener(curve.GetStartPoint(), curve.GetEndPoint(), target, tweenInWorldSpace, timing)
{
    /// <summary>Keeps the object on the curve where an easing overshoots.</summary>
    public bool clampPointAlongCurve { get; set; } = true;

    public static KTRBezierCurvePositionTweener GetPooledTween(KTRBezierCurve curve, Transform? target, bool tweenInWorldSpace, TweenTiming timing) =>
        Pooled(new KTRBezierCurvePositionTweener(curve, target, tweenInWorldSpace, timing));

    protected override void PerformTween(Transform target, float factor)
    {
        value = clampPointAlongCurve ? curve[factor] : curve.GetPointAlongCurve(factor);
        Place(target, value);
    }
}
