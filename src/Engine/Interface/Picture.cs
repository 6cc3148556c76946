using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>
/// Fills its rectangle with a sprite, whose border keeps its size, or with a part of a texture, or else with its colour.
/// </summary>
public class Picture : Graphic, ILayoutElement
{
    const int MostPieces = 9;
    const int None = -1;

    // Up to nine pieces: corners in the world, and what they show of the texture.
    Vector3[] corners = [];
    Rect[] coordinates = [];
    int pieces;
    // The piece within a border, or none.
    int middle;
    int shapedFor = -1;

    public Sprite? Sprite { get; set => Reshape(ref field, value); }

    /// <summary>Shown where there is no sprite.</summary>
    public Texture? Texture { get; set => Reshape(ref field, value); }

    /// <summary>The shown part of the texture, in fractions from its lower left.</summary>
    public Rect Coordinates { get; set => Reshape(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Whether the picture stays as wide for its height as it is, within the rectangle.</summary>
    public bool KeepsAspect { get; set => Reshape(ref field, value); }

    /// <summary>Whether the picture fills the rectangle without being stretched: what is too much of it is cut off.</summary>
    public bool IsCropped { get; set => Reshape(ref field, value); }

    /// <summary>The size of the picture when nobody stretches it.</summary>
    public Vector2 NativeSize =>
        Sprite.Exists() ? Sprite.Size
        : Texture.Exists() ? Vector2.Abs(Coordinates.Size) * Texture.Size
        : Vector2.Zero;

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis)
    {
        var border = Sprite.Exists() ? Sprite.Border : default;
        var fixedPart = axis == Axis.Horizontal ? border.Left + border.Right : border.Bottom + border.Top;
        return new(0, fixedPart > 0 ? fixedPart / Sprite!.PixelsPerUnit : NativeSize.Along(axis), LayoutSize.Unset);
    }

    protected internal override void Draw(Painter painter, Color color)
    {
        var isAtRest = shapedFor == Rect.Version;
        if (!isAtRest)
        {
            Shape();
            // What has just come to a halt is drawn once more, at rest.
            Redraw.Request();
        }
        var texture = Sprite.Exists() ? Sprite.Texture : Texture.OrNull();
        var stripes = Material.OrNull()?.GetFloat(ShaderProgram.StripeAlpha) ?? 0;
        if (stripes > 0) painter.BeginStripes(Rect.Area, Rect.Matrix);
        // With a border, all pieces are cut from one texture, in whose size the border comes out right.
        if (pieces > 1) texture = texture!.InSize(texture.Size * painter.PixelsPerUnit(Rect.Matrix) / Sprite!.PixelsPerUnit);
        for (var i = 0; i < pieces; i++)
        {
            var around = corners.AsSpan(i * 4, 4);
            if (i == middle && painter.IsOnCpu && !Material.Exists() && Sprite!.Filling is { } filling)
                painter.Quad(around, default, null, null, filling * color, isAtRest);
            else painter.Quad(around, coordinates[i], texture, Material.OrNull(), color, isAtRest, isAlone: pieces == 1);
        }
        if (stripes > 0) painter.EndStripes(Rect.Area, Rect.Matrix, stripes);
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
        (pieces, middle) = (0, None);
        var area = KeepsAspect ? Fitted(Rect.Area) : Rect.Area;
        var border = Sprite.Exists() ? Sprite.Border : default;
        MakeRoom(border == default ? 1 : MostPieces);
        if (border == default)
        {
            var whole = Sprite.Exists() ? Sprite.Coordinates : Coordinates;
            Put(area, IsCropped ? Cropped(whole, area.Size) : whole);
            return;
        }

        var part = Sprite!.Coordinates;
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Cut(area.Left, area.Width, border.Left, border.Right, Sprite.PixelsPerUnit, x);
        Cut(area.Bottom, area.Height, border.Bottom, border.Top, Sprite.PixelsPerUnit, y);
        Cut(part.Left, part.Width, border.Left, border.Right, Sprite.Texture.Width, u);
        Cut(part.Bottom, part.Height, border.Bottom, border.Top, Sprite.Texture.Height, v);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var isPut = Put(Part(x, column, y, row), Part(u, column, v, row));
                if (isPut && (row, column) == (1, 1)) middle = pieces - 1;
            }
        }
    }

    void MakeRoom(int count)
    {
        if (coordinates.Length < count) (corners, coordinates) = (new Vector3[count * 4], new Rect[count]);
    }

    bool Put(Rect area, Rect shown)
    {
        if (area.Width <= 0 || area.Height <= 0) return false;

        ref readonly var matrix = ref Rect.Matrix;
        corners[pieces * 4] = Vector3.Transform(new Vector3(area.Left, area.Bottom, 0), matrix);
        corners[pieces * 4 + 1] = Vector3.Transform(new Vector3(area.Left, area.Top, 0), matrix);
        corners[pieces * 4 + 2] = Vector3.Transform(new Vector3(area.Right, area.Top, 0), matrix);
        corners[pieces * 4 + 3] = Vector3.Transform(new Vector3(area.Right, area.Bottom, 0), matrix);
        coordinates[pieces++] = shown;
        return true;
    }

    Rect Fitted(Rect area)
    {
        var native = NativeSize;
        if (native.X <= 0 || native.Y <= 0) return area;

        var size = native * MathF.Min(area.Width / native.X, area.Height / native.Y);
        return new(area.Min + (area.Size - size) * Rect.Pivot, size);
    }

    /// <summary>The middle of the picture, in the shape of the area.</summary>
    Rect Cropped(Rect whole, Vector2 area)
    {
        var native = NativeSize;
        if (native.X <= 0 || native.Y <= 0) return whole;

        var shown = area / (native * MathF.Max(area.X / native.X, area.Y / native.Y));
        return new(whole.Min + whole.Size * (Vector2.One - shown) / 2, whole.Size * shown);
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
}
