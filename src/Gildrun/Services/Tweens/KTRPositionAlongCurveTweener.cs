/*
 * Builds each point flat, with the distance along X and the curve's value along Y, then turns it
 * onto the line and adds the start.
 */
namespace Gildrun.Services;

/// <summary>Moves an object along a line while a curve lifts it off that line sideways.</summary>
public sealed class KTRPositionAlongCurveTweener(
    Vector3 from, Vector3 to, Transform? target, Curve? positionCurve, TweenTiming timing, bool tweenInWorldSpace = false)
    : KTRPositionTweener(from, to, target, timing, tweenInWorldSpace)
{
    static readonly Curve Rise = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));

    readonly Curve curve = positionCurve ?? Rise;

    protected override void PerformTween(Transform target, float factor)
    {
        var way = this.to - this.from;
        var length = way.Length();
        // Only the distance is clamped, the curve gets the raw factor. On a line of length 10,
        // factor 0.5 gives (5, curve.At(0.5), 0).
        var straight = new Vector3(Math.Clamp(factor, 0, 1) * length, curve.At(factor), 0);
        value = this.from + Vector3.Transform(straight, Angles.Between(new(length, 0, 0), way));
        Place(target, value);
    }
}
