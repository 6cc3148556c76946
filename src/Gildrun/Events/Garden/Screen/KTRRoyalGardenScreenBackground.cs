using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The ground around the garden, which stays in the window while the camera moves. Each garden of a week has another one.</summary>
public sealed class KTRRoyalGardenScreenBackground : Component
{
    // Behind everything that the camera sees.
    const float Distance = 300;

    // Of the window's longer side and of its height: its lawn lies around the hedge then.
    const float Size = 1.2f, Lowering = 0.06f;

    const int Grounds = 3;

    SpriteRenderer ground = null!, next = null!;
    int shownTier = -1;

    /// <summary>Fills the view.</summary>
    public void ResizeWithRect(Vector2 view)
    {
        ground.Size = next.Size = new(Size * MathF.Max(view.X, view.Y));
        Transform.LocalPosition = new(0, -Lowering * view.Y, 0);
    }

    public void Show(int tier, float fadeTime)
    {
        if (tier == shownTier) return;

        shownTier = tier;
        next.Sprite = GardenPictures.Load($"ground-{tier % Grounds + 1}");
        if (!ground.Sprite.Exists() || fadeTime <= 0)
        {
            Settle();
            return;
        }
        next.Object.Active = true;
        new KTRGenericTweener(part => next.Color = Color.White.WithAlpha(part), new(fadeTime, OnComplete: Settle)).Start();
    }

    protected override void OnCreated() => (ground, next) = (AddLayer("Ground", Distance), AddLayer("Next ground", Distance - 1));

    void Settle()
    {
        if (!this.Exists()) return;

        ground.Sprite = next.Sprite;
        next.Object.Active = false;
    }

    SpriteRenderer AddLayer(string name, float distance)
    {
        var layer = new SceneObject(name, Object);
        layer.Transform.LocalPosition = new(0, 0, distance);
        return layer.Add<SpriteRenderer>();
    }
}
