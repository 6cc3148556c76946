using System.Numerics;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>A picture cut from a texture, with the point it is placed by and the border that keeps its size when stretched.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect? area = null, Vector2? pivot = null, Border border = default, float pixelsPerUnit = 1)
    {
        Texture = texture;
        Area = area ?? new(0, 0, texture.Width, texture.Height);
        Pivot = pivot ?? new(0.5f);
        Border = border;
        PixelsPerUnit = pixelsPerUnit;
        Name = texture.Name;
    }

    public Texture Texture { get; }

    /// <summary>In pixels of the texture.</summary>
    public Rect Area { get; }

    /// <summary>As fractions of the area.</summary>
    public Vector2 Pivot { get; }

    /// <summary>In pixels of the texture.</summary>
    public Border Border { get; }

    public float PixelsPerUnit { get; }

    /// <summary>The size it has when nobody stretches it.</summary>
    public Vector2 Size => Area.Size / PixelsPerUnit;

    /// <summary>The area as fractions of the texture.</summary>
    public Rect Coordinates => new(Area.X / Texture.Width, Area.Y / Texture.Height, Area.Width / Texture.Width, Area.Height / Texture.Height);
}
