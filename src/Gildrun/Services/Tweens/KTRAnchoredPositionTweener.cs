/*
 * Feeds 2D positions to the vector tweener with Z at 0 and writes only X and Y back.
 */
namespace Gildrun.Services;

/// <summary>Moves an interface element within its anchors.</summary>
public sealed class KTRAnchoredPositionTweener(Vector2 from, Vector2 to, UIRect? target, TweenTiming timing)
    : KTRTransformTweenerBase(new(from, 0), new(to, 0), target, timing)
{
    protected override void Apply(Transform target, Vector3 value) => ((UIRect)target).AnchoredPosition = new(value.X, value.Y);
}
