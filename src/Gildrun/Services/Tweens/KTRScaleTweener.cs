namespace Gildrun.Services;

/// <summary>Grows or shrinks an object within its parent.</summary>
public class KTRScaleTweener(Vector3 from, Vector3 to, Transform? target, TweenTiming timing)
    : KTRTransformTweenerBase(from, to, target, timing)
{
    protected override void Apply(Transform target, Vector3 value) => target.LocalScale = value;
}
