/*
 * Runs the shared shake on an element's anchored position, with Z held at zero.
 */
namespace Gildrun.Services;

/// <summary>Shakes an interface element.</summary>
public sealed class KTRUIShakeTween(int shakeCount, Vector2 distanceFromCenter, UIRect target, TweenTiming timing)
    : ShakeTweenBase<UIRect>(shakeCount, new(distanceFromCenter, 0), target, timing)
{
    /// <summary>
    /// The base constructor already calls this, so it should rely on its argument alone.
    /// </summary>
    protected override Vector3 PlaceOf(UIRect target) => new(target.AnchoredPosition, 0);
    protected override void Place(UIRect target, Vector3 position) => target.AnchoredPosition = new(position.X, position.Y);
}
