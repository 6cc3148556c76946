using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Fills its rectangle with a sprite, whose border keeps its size, or with a part of a texture, or else with its colour.
/// </summary>
public class Picture : Graphic, ILayoutElement
{
    const int MostPieces = 9;

    // Up to nine pieces: corners in the world, and what they show of the texture.
    Vector3[] corners = [];
    Rect[] coordinates = [];
    int pieces;
    int shapedFor = -1;

    public Sprite? Sprite { get; set => Reshape(ref field, value); }

    /// <summary>Shown where there is no sprite.</summary>
    public Texture? Texture { get; set => Reshape(ref field, value); }

    /// <summary>The shown part of the texture, in fractions from its lower left.</summary>
    public Rect Coordinates { get; set => Reshape(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Whether the picture stays as wide for its height as it is, within the rectangle.</summary>
    public bool KeepsAspect { get; set => Reshape(ref field, value); }

    /// <summary>The size of the picture when nobody stretches it.</summary>
    public Vector2 NativeSize =>
        Sprite.Exists() ? Sprite.Size
        : Texture.Exists() ? Vector2.Abs(Coordinates.Size) * Texture.Size
        : Vector2.Zero;

    public void TakeNativeSize() => Rect.SetSize(NativeSize);

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis)
    {
        var border = Sprite.Exists() ? Sprite.Border : default;
        var fixedPart = axis == Axis.Horizontal ? border.Left + border.Right : border.Bottom + border.Top;
        return new(0, fixedPart > 0 ? fixedPart / Sprite!.PixelsPerUnit : NativeSize.Along(axis), LayoutSize.Unset);
    }

    protected internal override void Draw(Painter painter, Color color)
    {
        if (shapedFor != Rect.Version) Shape();
        var texture = Sprite.Exists() ? Sprite.Texture : Texture.OrNull();
        for (var i = 0; i < pieces; i++) painter.Quad(corners.AsSpan(i * 4, 4), coordinates[i], texture, Material.OrNull(), color);
    }

    void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        Show(ref field, value);
        shapedFor = -1;
        Layout.MarkDirty(Rect);
    }

    void Shape()
    {
        shapedFor = Rect.Version;
        pieces = 0;
        var area = KeepsAspect ? Fitted(Rect.Area) : Rect.Area;
        if (!Sprite.Exists())
        {
            Put(area, Coordinates);
            return;
        }

        var part = Sprite.Coordinates;
        var border = Sprite.Border;
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Cut(area.Left, area.Width, border.Left, border.Right, Sprite.PixelsPerUnit, x);
        Cut(area.Bottom, area.Height, border.Bottom, border.Top, Sprite.PixelsPerUnit, y);
        Cut(part.Left, part.Width, border.Left, border.Right, Sprite.Texture.Width, u);
        Cut(part.Bottom, part.Height, border.Bottom, border.Top, Sprite.Texture.Height, v);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                Put(Part(x, column, y, row), Part(u, column, v, row));
    }

    void Put(Rect area, Rect shown)
    {
        if (area.Width <= 0 || area.Height <= 0) return;

        if (corners.Length == 0) (corners, coordinates) = (new Vector3[4], new Rect[1]);
        else if (pieces == coordinates.Length) (corners, coordinates) = (Grown(corners, MostPieces * 4), Grown(coordinates, MostPieces));

        ref readonly var matrix = ref Rect.Matrix;
        corners[pieces * 4] = Vector3.Transform(new Vector3(area.Left, area.Bottom, 0), matrix);
        corners[pieces * 4 + 1] = Vector3.Transform(new Vector3(area.Left, area.Top, 0), matrix);
        corners[pieces * 4 + 2] = Vector3.Transform(new Vector3(area.Right, area.Top, 0), matrix);
        corners[pieces * 4 + 3] = Vector3.Transform(new Vector3(area.Right, area.Bottom, 0), matrix);
        coordinates[pieces++] = shown;
    }

    Rect Fitted(Rect area)
    {
        var native = NativeSize;
        if (native.X <= 0 || native.Y <= 0) return area;

        var size = native * MathF.Min(area.Width / native.X, area.Height / native.Y);
        return new(area.Min + (area.Size - size) * Rect.Pivot, size);
    }

    // Where one side is cut in three. A side that is too short for both borders is shared between them.
    static void Cut(float start, float length, float before, float after, float scale, Span<float> cuts)
    {
        (before, after) = (before / scale, after / scale);
        var fit = before + after > length ? length / (before + after) : 1;
        cuts[0] = start;
        cuts[1] = start + before * fit;
        cuts[2] = start + length - after * fit;
        cuts[3] = start + length;
    }

    static Rect Part(ReadOnlySpan<float> x, int column, ReadOnlySpan<float> y, int row) =>
        new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);

    static T[] Grown<T>(T[] array, int length)
    {
        Array.Resize(ref array, length);
        return array;
    }
}
