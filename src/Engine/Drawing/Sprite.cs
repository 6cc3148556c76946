using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture cut from a texture, with the point it is placed by and the border that keeps its size when stretched.</summary>
public sealed class Sprite : EngineObject
{
    bool isFillingKnown;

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

    /// <summary>
    /// The colour within the border, if there is only one. A processor fills an area with a colour some thirty times as
    /// fast as with a stretched picture.
    /// </summary>
    internal Color? Filling
    {
        get
        {
            if (!isFillingKnown) field = FindFilling();
            isFillingKnown = true;
            return field;
        }
    }

    unsafe Color? FindFilling()
    {
        int left = (int)MathF.Floor(Area.Left + Border.Left), right = (int)MathF.Ceiling(Area.Right - Border.Right);
        int bottom = (int)MathF.Floor(Area.Bottom + Border.Bottom), top = (int)MathF.Ceiling(Area.Top - Border.Top);
        if (right <= left || top <= bottom) return null;

        var row = new uint[right - left];
        var info = new SKImageInfo(row.Length, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        uint? found = null;
        fixed (uint* pixels = row)
        {
            for (var y = bottom; y < top; y++)
            {
                if (!Texture.Image.ReadPixels(info, (nint)pixels, info.RowBytes, left, Texture.Height - 1 - y)) return null;

                found ??= row[0];
                if (row.AsSpan().ContainsAnyExcept(found.Value)) return null;
            }
        }
        return found is { } color ? Color.FromBytes((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24)) : null;
    }
}
