/*
 * Plays a pour over one cell and can be used again afterwards. PlayEffect puts the object in
 * place, throws a burst of drops and starts a tweener that drives Pour. When that tweener is
 * cleaned up, the object is switched off and handed back through onComplete. EndEffect removes the
 * tweener and does nothing when no pour is running.
 */
using Gildrun.CardGame;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A can that pours over a cell, and the drops that splash from it.</summary>
public sealed class KTRRoyalGardenUseWateringCanEffect : Component
{
    /// <summary>
    /// Longer than the 0.5 seconds that a drop lives at most, so the drops are gone before the
    /// object is switched off.
    /// </summary>
    const float UseTime = 0.55f;
    const int Drops = 9;

    // Beside and above the cell, so that the spout is over it.
    static readonly Vector2 place = new(0.42f, 0.5f);
    static readonly Curve tilt = Curve.Through((0, 8), (0.3f, 30), (0.75f, 26), (1, -4));
    static readonly Curve fading = Curve.Through((0, 1), (0.7f, 1), (1, 0));

    SpriteRenderer can = null!;
    Particles drops = null!;
    KTRTweenerBase? animTweener;

    public void PlayEffect(Vector3 position, Action<KTRRoyalGardenUseWateringCanEffect> onComplete)
    {
        Transform.LocalPosition = position;
        Object.Active = true;
        drops.Clear();
        drops.Emit(Drops);
        // So that the first picture shows them on their way.
        drops.Advance(0.03f);
        animTweener = new KTRGenericTweener(Pour, new(UseTime));
        animTweener.onTweenCleanup += _ =>
        {
            // Cleared before the callback, so that onComplete may start another pour on this
            // object without losing the new tweener.
            animTweener = null;
            if (!this.Exists()) return;

            Object.Active = false;
            onComplete(this);
        };
        animTweener.Start();
    }

    public void EndEffect() => animTweener?.Remove();

    protected override void OnCreated()
    {
        can = new SceneObject("Can", Object).Add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.Size) = (GardenPictures.Load("watering-can-small"), new(0.85f)));
        can.Transform.LocalPosition = new(place, 0);
        drops = new SceneObject("Drops", Object).AddWorldParticles(GardenPictures.Load("water-drop").Texture, static drops =>
        {
            (drops.Shape, drops.Radius) = (ParticleShape.Circle, 0.3f);
            (drops.StartSpeed, drops.Gravity, drops.Drag) = (new(0.6f, 1.9f), 3, 1.5f);
            (drops.StartSize, drops.Lifetime) = (new(0.14f, 0.26f), new(0.28f, 0.5f));
        });
    }

    /// <summary>
    /// At part 0.3 the can leans 30 degrees. It stays opaque until 0.7 and has faded to nothing at
    /// 1, so switching it off makes no visible jump.
    /// </summary>
    void Pour(float part)
    {
        can.Transform.LocalAngles = new(0, 0, tilt.At(part));
        can.Color = Color.White.WithAlpha(fading.At(part));
    }
}
