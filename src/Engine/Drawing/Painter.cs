using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws for one camera. What follows one another with the same material and texture is gathered as triangles and drawn
/// in one call; only without a graphics device, upright pictures are faster drawn as such.
/// </summary>
public sealed unsafe partial class Painter
{
    const float Tolerance = 1e-3f;

    // In pixels. What is thicker may differ by one without anybody seeing it.
    const float ThickestLine = 3;

    static readonly ushort[] TwoTriangles = [0, 1, 2, 0, 2, 3];

    readonly Ink ink = new();
    readonly TriangleBatch batch;
    readonly List<int> clips = [];

    SKCanvas canvas = null!;
    Matrix4x4 toPixels;
    Vector3 eye;
    bool isInSpace;

    internal Painter() => batch = new(ink);

    /// <summary>Whether there is no graphics device, so that a plain area is much cheaper than a stretched picture.</summary>
    internal bool IsOnCpu { get; private set; }

    /// <summary>
    /// Draws a mesh, each of its colours multiplied by the tint. At rest, a picture may be moved by less than a pixel to
    /// look sharp.
    /// </summary>
    public void Draw(Mesh mesh, Material material, in Matrix4x4 toWorld, Color tint, bool isAtRest = false)
    {
        var whole = toWorld * toPixels;
        tint *= material.Color;
        if (isInSpace)
        {
            DrawInSpace(mesh, material, whole, tint);
            return;
        }
        if (VisibleSide(mesh, material.Program, whole) is { } side && DrawSide(side, mesh, material, whole, tint, isAtRest)) return;

        var vertices = mesh.Vertices;
        batch.Begin(material.Texture, material, vertices.Length, mesh.Triangles.Length);
        for (var i = 0; i < vertices.Length; i++)
            batch.Put(Flat(Vector3.Transform(vertices[i], whole)), mesh.Coordinates?[i] ?? default, mesh.Colors?[i] * tint ?? tint);
        batch.PutTriangles(mesh.Triangles);
    }

    /// <summary>
    /// Draws a picture between four corners of the world: bottom left, top left, top right, bottom right. At rest, an
    /// upright one is moved to whole pixels; a line that belongs to nothing else is equally thick everywhere.
    /// </summary>
    public void Quad(ReadOnlySpan<Vector3> corners, Rect coordinates, Texture? texture, Material? material, Color color, bool isAtRest = false, bool isAlone = false)
    {
        Vector2 bottomLeft = ToPixels(corners[0]), topLeft = ToPixels(corners[1]), topRight = ToPixels(corners[2]), bottomRight = ToPixels(corners[3]);
        var isUpright = IsSame(bottomLeft.X, topLeft.X) && IsSame(topLeft.Y, topRight.Y) && IsSame(topRight.X, bottomRight.X);
        if (isUpright && isAtRest)
        {
            var size = bottomRight - topLeft;
            (topLeft, bottomRight) = (ToWhole(topLeft), ToWhole(bottomRight));
            if (isAlone && size.X < ThickestLine) bottomRight.X = topLeft.X + MathF.Round(size.X);
            if (isAlone && size.Y < ThickestLine) bottomRight.Y = topLeft.Y + MathF.Round(size.Y);
            // What is thinner than a pixel must not vanish.
            if (topLeft.X == bottomRight.X) bottomRight.X++;
            if (topLeft.Y == bottomRight.Y) bottomRight.Y++;
            (bottomLeft, topRight) = (new(topLeft.X, bottomRight.Y), new(bottomRight.X, topLeft.Y));
        }
        if (material is not null) color *= material.Color;
        texture = texture.OrNull() ?? material?.Texture;
        texture = texture?.InSize(new Vector2(Vector2.Distance(topLeft, topRight), Vector2.Distance(topLeft, bottomLeft)) / Vector2.Abs(coordinates.Size));
        if (IsOnCpu && isUpright && DrawUpright(texture, material, coordinates, topLeft, bottomRight, color, smoothEdges: false)) return;

        PutQuad(texture, material, coordinates, color, bottomLeft, topLeft, topRight, bottomRight);
    }

    /// <summary>How many pixels a unit of an upright object covers.</summary>
    public float PixelsPerUnit(in Matrix4x4 toWorld) => Vector2.Distance(ToPixels(toWorld.Translation), ToPixels(Vector3.Transform(Vector3.UnitY, toWorld)));

    /// <summary>Draws only between these four corners, until the matching <see cref="PopClip"/>.</summary>
    public void PushClip(ReadOnlySpan<Vector3> corners)
    {
        batch.Flush();
        clips.Add(canvas.Save());
        Vector2 origin = ToPixels(corners[0]), up = ToPixels(corners[1]) - origin, right = ToPixels(corners[3]) - origin;
        if (IsSame(right.Y, 0))
        {
            // Where a picture in the same place ends.
            Vector2 first = ToWhole(origin), last = ToWhole(origin + up + right);
            canvas.ClipRect(new(MathF.Min(first.X, last.X), MathF.Min(first.Y, last.Y), MathF.Max(first.X, last.X), MathF.Max(first.Y, last.Y)));
            return;
        }
        canvas.SetMatrix(new SKMatrix(right.X, up.X, origin.X, right.Y, up.Y, origin.Y, 0, 0, 1));
        canvas.ClipRect(new(0, 0, 1, 1), antialias: true);
        canvas.ResetMatrix();
    }

    public void PopClip()
    {
        batch.Flush();
        canvas.RestoreToCount(clips[^1]);
        clips.RemoveAt(clips.Count - 1);
    }

    /// <summary>
    /// Lends the canvas to the engine's own drawing code, until <see cref="TakeBack"/>. Its units are those of an object,
    /// but y runs down, as it does in glyphs.
    /// </summary>
    internal SKCanvas Lend(in Matrix4x4 toWorld)
    {
        batch.Flush();
        var whole = toWorld * toPixels;
        canvas.SetMatrix(new SKMatrix(whole.M11, -whole.M21, whole.M41, whole.M12, -whole.M22, whole.M42, 0, 0, 1));
        return canvas;
    }

    internal void TakeBack() => canvas.ResetMatrix();

    /// <summary>Begins to draw on a canvas on which the world lies as the matrix says.</summary>
    internal void Begin(SKCanvas target, in Matrix4x4 worldToPixels, Vector3 viewer = default)
    {
        (canvas, eye) = (target, viewer);
        toPixels = worldToPixels;
        isInSpace = worldToPixels.M44 != 1 || worldToPixels.M34 != 0;
        IsOnCpu = target.Context is null;
        batch.Target(target.Handle, IsOnCpu);
    }

    internal void End()
    {
        batch.Flush();
        while (clips.Count > 0) PopClip();
    }

    /// <summary>What a viewer sees of a mesh, unless that is both of its sides at once.</summary>
    static MeshSide? VisibleSide(Mesh mesh, ShaderProgram program, in Matrix4x4 whole)
    {
        if (!program.IsOneSided) return mesh.Side(isFront: false).IsEmpty ? mesh.Side(isFront: true) : null;

        return mesh.Side(isFront: whole.M11 * whole.M22 - whole.M12 * whole.M21 < 0);
    }

    /// <summary>Draws a side that consists of pictures. False when it must be drawn as the triangles that it is.</summary>
    bool DrawSide(MeshSide side, Mesh mesh, Material material, in Matrix4x4 whole, Color tint, bool isAtRest)
    {
        if (side.IsEmpty) return true;
        if (side.Tiles.Count == 0 || !mesh.HasOneColor) return false;

        if (mesh.Colors is { Length: > 0 } colors) tint *= colors[0];
        var isUpright = IsSame(whole.M12, 0) && IsSame(whole.M21, 0);
        if (side.Tiles.Count == 1 && material is { Program.HasClearSurroundings: true, Texture: { } texture })
        {
            DrawCutOut(side, texture, material, whole, tint, isUpright, isAtRest);
            return true;
        }
        if (!isUpright || !IsOnCpu) return false;

        foreach (var (area, coordinates) in side.Tiles)
        {
            var topLeft = Flat(Vector3.Transform(new(area.Left, area.Top, side.Depth), whole));
            var bottomRight = Flat(Vector3.Transform(new(area.Right, area.Bottom, side.Depth), whole));
            if (!DrawUpright(material.Texture, material, coordinates, topLeft, bottomRight, tint, smoothEdges: false)) return false;
        }
        return true;
    }

    /// <summary>Draws a single picture of an atlas, with smooth edges.</summary>
    void DrawCutOut(MeshSide side, Texture texture, Material material, in Matrix4x4 whole, Color tint, bool isUpright, bool isAtRest)
    {
        var (area, coordinates) = side.Tiles[0];
        var topLeft = Flat(Vector3.Transform(new(area.Left, area.Top, side.Depth), whole));
        var bottomRight = Flat(Vector3.Transform(new(area.Right, area.Bottom, side.Depth), whole));
        var texels = Vector2.Abs(coordinates.Size) * texture.Size;
        if (isUpright && isAtRest) AlignToPixels(texels, ref topLeft, ref bottomRight);
        if (isUpright && IsOnCpu && DrawUpright(texture, material, coordinates, topLeft, bottomRight, tint, smoothEdges: true)) return;

        // Half of the clear texels around the picture is drawn along: the edge fades into them instead of showing steps.
        var across = isUpright ? new(bottomRight.X - topLeft.X, 0) : new Vector2(whole.M11, whole.M12) * area.Width;
        var down = isUpright ? new(0, bottomRight.Y - topLeft.Y) : new Vector2(whole.M21, whole.M22) * -area.Height;
        if (across.X * down.Y < across.Y * down.X)
        {
            // Seen from behind: begin at the other end, so that the triangles face the viewer.
            (topLeft, across) = (topLeft + across, -across);
            coordinates = coordinates with { X = coordinates.Right, Width = -coordinates.Width };
        }
        var corner = topLeft - across * 0.5f / texels.X - down * 0.5f / texels.Y;
        across *= 1 + 1 / texels.X;
        down *= 1 + 1 / texels.Y;
        var margin = coordinates.Size * 0.5f / texels;
        var part = new Rect(coordinates.Min - margin, coordinates.Size + margin * 2);
        PutQuad(texture, material, part, tint, corner + down, corner, corner + across, corner + across + down);
    }

    /// <summary>Moves a picture that is shown in its own size by less than a pixel, so that none of its texels is smeared over two.</summary>
    static void AlignToPixels(Vector2 texels, ref Vector2 topLeft, ref Vector2 bottomRight)
    {
        var size = bottomRight - topLeft;
        if (Vector2.Abs(Vector2.Abs(size) - texels) is not { X: < 0.75f, Y: < 0.75f }) return;

        topLeft = new(MathF.Round(topLeft.X), MathF.Round(topLeft.Y));
        bottomRight = topLeft + Vector2.CopySign(new(MathF.Round(texels.X), MathF.Round(texels.Y)), size);
    }

    void PutQuad(
        Texture? texture, Material? material, Rect coordinates, Color color, Vector2 bottomLeft, Vector2 topLeft, Vector2 topRight, Vector2 bottomRight)
    {
        Straighten(bottomLeft, ref topLeft);
        Straighten(topLeft, ref topRight);
        Straighten(topRight, ref bottomRight);
        Straighten(bottomRight, ref bottomLeft);
        batch.Begin(texture, material, 4, 6);
        batch.Put(bottomLeft, coordinates.Min, color);
        batch.Put(topLeft, new(coordinates.Left, coordinates.Top), color);
        batch.Put(topRight, coordinates.Max, color);
        batch.Put(bottomRight, new(coordinates.Right, coordinates.Bottom), color);
        batch.PutTriangles(TwoTriangles);
    }

    /// <summary>
    /// Draws a picture at once, which takes a CPU a tenth of the time of two triangles. False when it can't be done so,
    /// because the picture is mirrored or repeated.
    /// </summary>
    bool DrawUpright(Texture? texture, Material? material, Rect coordinates, Vector2 topLeft, Vector2 bottomRight, Color color, bool smoothEdges)
    {
        if (texture is null)
        {
            batch.Flush();
            Vector2 low = Vector2.Min(topLeft, bottomRight), high = Vector2.Max(topLeft, bottomRight);
            var plain = new SKRect(low.X, low.Y, high.X, high.Y);
            ink.Take(material, color);
            Skia.DrawRect(canvas.Handle, &plain, ink.Handle);
            return true;
        }
        if (material is not null) coordinates = new(coordinates.Min * material.Scale + material.Offset, coordinates.Size * material.Scale);
        if (topLeft.X > bottomRight.X)
        {
            (topLeft.X, bottomRight.X) = (bottomRight.X, topLeft.X);
            coordinates = coordinates with { X = coordinates.Right, Width = -coordinates.Width };
        }
        if (topLeft.Y > bottomRight.Y)
        {
            (topLeft.Y, bottomRight.Y) = (bottomRight.Y, topLeft.Y);
            coordinates = coordinates with { Y = coordinates.Top, Height = -coordinates.Height };
        }
        var isPlain = coordinates is { Width: > 0, Height: > 0, Left: > -Tolerance, Bottom: > -Tolerance, Right: < 1 + Tolerance, Top: < 1 + Tolerance };
        if (!isPlain) return false;

        batch.Flush();
        var from = new SKRect(coordinates.Left * texture.Width, (1 - coordinates.Top) * texture.Height,
            coordinates.Right * texture.Width, (1 - coordinates.Bottom) * texture.Height);
        var to = new SKRect(topLeft.X, topLeft.Y, bottomRight.X, bottomRight.Y);
        if (Copies(from, to))
        {
            Copy(texture, material, from, to, color);
            return true;
        }
        var sampling = texture.Sampling(isShrunk: from.Width > to.Width * 1.5f && from.Height > to.Height * 1.5f);
        ink.Take(material, color, shader: 0, smoothEdges);
        Skia.DrawImage(canvas.Handle, texture.Image.Handle, &from, &to, &sampling, ink.Handle);
        return true;
    }

    /// <summary>Whether each texel becomes one whole pixel.</summary>
    static bool Copies(SKRect from, SKRect to) =>
        IsWhole(from.Left) && IsWhole(from.Top) && IsWhole(to.Left) && IsWhole(to.Top) && IsSame(from.Width, to.Width) && IsSame(from.Height, to.Height);

    /// <summary>
    /// Skia mixes the pixels of a part of a picture even where there is nothing to mix. The whole picture, seen through a
    /// clip, takes a tenth of the time.
    /// </summary>
    void Copy(Texture texture, Material? material, SKRect from, SKRect to, Color color)
    {
        var sampling = new SKSamplingOptions(SKFilterMode.Nearest);
        ink.Take(material, color, shader: 0, smoothEdges: false);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(MathF.Round(to.Left), MathF.Round(to.Top), MathF.Round(to.Width), MathF.Round(to.Height)));
        Skia.DrawImage(canvas.Handle, texture.Image.Handle, MathF.Round(to.Left - from.Left), MathF.Round(to.Top - from.Top), &sampling, ink.Handle);
        canvas.Restore();
    }

    Vector2 ToPixels(Vector3 point) => isInSpace ? Project(point, toPixels) : Flat(Vector3.Transform(point, toPixels));

    // Parts that share an edge must round it to the same pixel, though their numbers may differ in the last digit.
    static Vector2 ToWhole(Vector2 point) => new(MathF.Floor(point.X + 0.51f), MathF.Floor(point.Y + 0.51f));

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    // After a quarter turn, edges are upright but for the last digit. Where a picture leaves the window along such an edge,
    // OpenGL without a graphics card distorts it.
    static void Straighten(Vector2 corner, ref Vector2 next)
    {
        if (IsSame(corner.X, next.X)) next.X = corner.X;
        if (IsSame(corner.Y, next.Y)) next.Y = corner.Y;
    }

    static bool IsWhole(float edge) => IsSame(edge, MathF.Round(edge));

    static bool IsSame(float a, float b) => MathF.Abs(a - b) < Tolerance;
}
