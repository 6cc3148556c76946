namespace Gildrun.Services;

/// <summary>Moves an object from one place to another.</summary>
public class KTRPositionTweener(Vector3 from, Vector3 to, Transform? target, TweenTiming timing, bool tweenInWorldSpace = false)
    : KTRTransformTweenerBase(from, to, target, timing, tweenInWorldSpace)
{
    protected override void Apply(Transform target, Vector3 value) => Place(target, value);
}
