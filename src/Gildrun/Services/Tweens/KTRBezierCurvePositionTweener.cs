using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Moves an object along a curve.</summary>
public sealed class KTRBezierCurvePositionTweener(KTRBezierCurve curve, Transform? target, TweenTiming timing, bool tweenInWorldSpace = false)
    : KTRPositionTweener(curve.GetStartPoint(), curve.GetEndPoint(), target, timing, tweenInWorldSpace)
{
    /// <summary>Keeps the object on the curve where an easing overshoots.</summary>
    public bool clampPointAlongCurve { get; set; } = true;

    protected override void PerformTween(Transform target, float factor)
    {
        value = clampPointAlongCurve ? curve[factor] : curve.GetPointAlongCurve(factor);
        Place(target, value);
    }
}
