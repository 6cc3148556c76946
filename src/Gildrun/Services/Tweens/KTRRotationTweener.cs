/*
 * Interpolates three angles through the base class, or whole orientations if that was switched on
 * before the start. Both ways end in Turn, which writes the world or the local rotation.
 */
namespace Gildrun.Services;

/// <summary>Turns an object, angle by angle or on the shortest way.</summary>
public sealed class KTRRotationTweener(Vector3 from, Vector3 to, Transform? target, TweenTiming timing, bool tweenInWorldSpace = false)
    : KTRTransformTweenerBase(from, to, target, timing, tweenInWorldSpace)
{
    bool useQuaternionInterpolation;
    Quaternion fromQuaternion;
    Quaternion toQuaternion;

    /// <summary>Takes the shortest way between the two orientations; only before the tweener has started.</summary>
    public void SetQuaternionInterpolationEnabled(bool quaternionLerpEnabled)
    {
        if (tweenStarted || useQuaternionInterpolation == quaternionLerpEnabled) return;

        useQuaternionInterpolation = quaternionLerpEnabled;
        if (!quaternionLerpEnabled) return;
        // The orientations are computed here once, so later changes to from and to don't reach
        // this mode.
        fromQuaternion = Angles.ToRotation(this.from);
        toQuaternion = Angles.ToRotation(this.to);
    }

    protected override void PerformTween(Transform target, float factor)
    {
        if (!useQuaternionInterpolation)
        {
            base.PerformTween(target, factor);
            return;
        }
        var rotation = Angles.Mix(fromQuaternion, toQuaternion, factor);
        // This branch bypasses the base step, so it sets value and calls onTween itself. Listeners
        // run before the object turns and still find its previous rotation.
        value = Angles.FromRotation(rotation);
        onTween?.Invoke(value);
        Turn(target, rotation);
    }

    protected override void Apply(Transform target, Vector3 value) => Turn(target, Angles.ToRotation(value));

    void Turn(Transform target, Quaternion rotation)
    {
        if (this.tweenInWorldSpace) target.Rotation = rotation;
        else target.LocalRotation = rotation;
    }
}
