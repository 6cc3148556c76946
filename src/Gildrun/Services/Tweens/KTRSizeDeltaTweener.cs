/*
 * Feeds 2D sizes to the vector tweener with Z at 0 and writes only X and Y into SizeOffset.
 */
namespace Gildrun.Services;

/// <summary>Changes the size of an interface element.</summary>
public sealed class KTRSizeDeltaTweener(Vector2 from, Vector2 to, UIRect? target, TweenTiming timing)
    : KTRTransformTweenerBase(new(from, 0), new(to, 0), target, timing)
{
    protected override void Apply(Transform target, Vector3 value) => ((UIRect)target).SizeOffset = new(value.X, value.Y);
}
