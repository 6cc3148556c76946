namespace Gildrun.Services;

/// <summary>Moves an object from one place to another.</summary>
public class KTRPositionTweener(Vector3 from, Vector3 to, Transform? target, bool tweenInWorldSpace, TweenTiming timing)
    : KTRTransformTweenerBase(from, to, target, tweenInWorldSpace, timing)
{
    public static KTRPositionTweener GetPooledTween(Vector3 from, Vector3 to, Transform? target, bool tweenInWorldSpace, TweenTiming timing) =>
        Pooled(new KTRPositionTweener(from, to, target, tweenInWorldSpace, timing));

    protected override void Apply(Transform target, Vector3 value) => Place(target, value);
}
