using System.Numerics;
using Engine.Objects;
using Engine.Program;

namespace Engine.Drawing;

/// <summary>Shows a sprite in the world around its pivot, sharp in every size.</summary>
public sealed class SpriteRenderer : Renderer
{
    int lastPlace = -1;

    public Sprite? Sprite { get; set => Show(out field, value); }

    /// <summary>In units, or null for the sprite's own size.</summary>
    public Vector2? Size { get; set => Show(out field, value); }

    public Material? Material { get; set => Show(out field, value); }

    /// <summary>Lies on whole pixels also while it moves, so that what scrolls as a whole neither blurs nor shows its joints.</summary>
    public bool KeepsToPixels { get; set => Show(out field, value); }

    public override void Draw(Painter painter)
    {
        if (!Sprite.Exists()) return;

        var isAtRest = lastPlace == Transform.Version;
        // What has just come to a halt is drawn once more, at rest.
        if (!isAtRest) Redraw.Request();
        lastPlace = Transform.Version;
        ref readonly var place = ref Transform.Matrix;
        var size = Size ?? Sprite.Size;
        var (min, max) = (-Sprite.Pivot * size, (Vector2.One - Sprite.Pivot) * size);
        Span<Vector3> corners =
        [
            Vector3.Transform(new(min, 0), place), Vector3.Transform(new(min.X, max.Y, 0), place),
            Vector3.Transform(new(max, 0), place), Vector3.Transform(new(max.X, min.Y, 0), place),
        ];
        painter.Quad(corners, Sprite.Coordinates, Sprite.Texture, Material.OrNull(), Color, isAtRest || KeepsToPixels);
    }
}
