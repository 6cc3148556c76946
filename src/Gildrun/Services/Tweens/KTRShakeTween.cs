/*
 * Gives the shake base class the object's local position to read and write, so the shake stays
 * relative to the parent.
 */
namespace Gildrun.Services;

/// <summary>Shakes an object.</summary>
public sealed class KTRShakeTween(int shakeCount, Vector3 distanceFromCenter, Transform target, TweenTiming timing)
    : ShakeTweenBase<Transform>(shakeCount, distanceFromCenter, target, timing)
{
    protected override Vector3 PlaceOf(Transform target) => target.LocalPosition;
    protected override void Place(Transform target, Vector3 position) => target.LocalPosition = position;
}
