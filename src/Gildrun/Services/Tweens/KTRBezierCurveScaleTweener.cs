using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Scales an object by the points of a curve.</summary>
public sealed class KTRBezierCurveScaleTweener(KTRBezierCurve curve, Transform? target, TweenTiming timing)
    : KTRScaleTweener(curve.GetStartPoint(), curve.GetEndPoint(), target, timing)
{
    /// <summary>Keeps the object on the curve where an easing overshoots.</summary>
    public bool clampPointAlongCurve { get; set; } = true;

    protected override void PerformTween(Transform target, float factor)
    {
        value = clampPointAlongCurve ? curve[factor] : curve.GetPointAlongCurve(factor);
        target.LocalScale = value;
    }
}
