using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws for one camera. What follows one another with the same material and texture is gathered and reaches Skia in
/// one call.
/// </summary>
public sealed unsafe class Painter
{
    static readonly Color[] NoColors = [];

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly List<int> clips = [];

    SKCanvas canvas = null!;
    Matrix4x4 toPixels;

    Vector2[] points = new Vector2[1024];
    Vector2[] coordinates = new Vector2[1024];
    uint[] colors = new uint[1024];
    ushort[] indices = new ushort[2048];
    int pointCount, indexCount;
    Texture? texture;
    Material? material;

    /// <summary>Draws a mesh, each of its colours multiplied by the tint.</summary>
    public void Draw(Mesh mesh, Material material, in Matrix4x4 toWorld, Color tint)
    {
        var first = Reserve(material.Texture, material, mesh.Vertices.Length, mesh.Triangles.Length);
        var whole = toWorld * toPixels;
        var size = texture!.Size;
        var meshColors = mesh.Colors ?? NoColors;
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            var coordinate = mesh.Coordinates is { } given ? given[i] : Vector2.Zero;
            Put(Vector3.Transform(mesh.Vertices[i], whole), coordinate, size, i < meshColors.Length ? meshColors[i] * tint : tint);
        }
        PutTriangles(first, mesh.Triangles);
    }

    /// <summary>Draws a picture between four corners of the world: bottom left, top left, top right, bottom right.</summary>
    public void Quad(ReadOnlySpan<Vector3> corners, Rect coordinates, Texture? texture, Material? material, Color color)
    {
        var first = Reserve(texture, material, 4, 6);
        var size = this.texture!.Size;
        Put(Vector3.Transform(corners[0], toPixels), coordinates.Min, size, color);
        Put(Vector3.Transform(corners[1], toPixels), new(coordinates.Left, coordinates.Top), size, color);
        Put(Vector3.Transform(corners[2], toPixels), coordinates.Max, size, color);
        Put(Vector3.Transform(corners[3], toPixels), new(coordinates.Right, coordinates.Bottom), size, color);
        PutTriangles(first, [0, 1, 2, 0, 2, 3]);
    }

    /// <summary>Draws triangles of the world.</summary>
    public void Triangles(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> triangles, Texture? texture, Material? material)
    {
        var first = Reserve(texture, material, vertices.Length, triangles.Length);
        var size = this.texture!.Size;
        foreach (ref readonly var vertex in vertices)
            Put(Vector3.Transform(vertex.Position, toPixels), vertex.Coordinate, size, vertex.Color);
        PutTriangles(first, triangles);
    }

    /// <summary>Draws only between these four corners, until the matching <see cref="PopClip"/>.</summary>
    public void PushClip(ReadOnlySpan<Vector3> corners)
    {
        Flush();
        clips.Add(canvas.Save());
        Vector3 low = Vector3.Transform(corners[0], toPixels), high = Vector3.Transform(corners[2], toPixels);
        canvas.ClipRect(new(MathF.Min(low.X, high.X), MathF.Min(low.Y, high.Y), MathF.Max(low.X, high.X), MathF.Max(low.Y, high.Y)));
    }

    public void PopClip()
    {
        Flush();
        canvas.RestoreToCount(clips[^1]);
        clips.RemoveAt(clips.Count - 1);
    }

    /// <summary>
    /// Lends the canvas to the engine's own drawing code. Its units are the object's, with y running down as in glyphs.
    /// </summary>
    internal SKCanvas Lend(in Matrix4x4 toWorld)
    {
        Flush();
        var whole = toWorld * toPixels;
        canvas.SetMatrix(new SKMatrix(whole.M11, -whole.M21, whole.M41, whole.M12, -whole.M22, whole.M42, 0, 0, 1));
        return canvas;
    }

    internal void TakeBack() => canvas.ResetMatrix();

    /// <summary>Begins to draw on a canvas whose pixels lie in the world as the matrix says.</summary>
    internal void Begin(SKCanvas target, in Matrix4x4 worldToPixels)
    {
        canvas = target;
        toPixels = worldToPixels;
    }

    internal void End()
    {
        Flush();
        while (clips.Count > 0) PopClip();
        canvas = null!;
    }

    int Reserve(Texture? wanted, Material? with, int newPoints, int newIndices)
    {
        wanted = with?.Texture ?? wanted ?? Texture.White;
        if (wanted != texture || with != material || pointCount + newPoints > ushort.MaxValue) Flush();
        texture = wanted;
        material = with;
        while (pointCount + newPoints > points.Length)
        {
            Array.Resize(ref points, points.Length * 2);
            Array.Resize(ref coordinates, points.Length);
            Array.Resize(ref colors, points.Length);
        }
        while (indexCount + newIndices > indices.Length) Array.Resize(ref indices, indices.Length * 2);
        return pointCount;
    }

    void Put(Vector3 point, Vector2 coordinate, Vector2 textureSize, Color color)
    {
        if (material is not null) coordinate = coordinate * material.Scale + material.Offset;
        points[pointCount] = new(point.X, point.Y);
        coordinates[pointCount] = new Vector2(coordinate.X, 1 - coordinate.Y) * textureSize;
        colors[pointCount++] = ToBytes(color);
    }

    void PutTriangles(int first, ReadOnlySpan<ushort> triangles)
    {
        var oneSided = material?.Program.IsOneSided ?? false;
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            int a = first + triangles[i], b = first + triangles[i + 1], c = first + triangles[i + 2];
            if (oneSided && TurnsItsBack(points[a], points[b], points[c])) continue;

            indices[indexCount++] = (ushort)a;
            indices[indexCount++] = (ushort)b;
            indices[indexCount++] = (ushort)c;
        }
    }

    // Clockwise triangles face the viewer; pixels run down, so clockwise ones have a positive area here.
    static bool TurnsItsBack(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X) <= 0;

    void Flush()
    {
        if (indexCount > 0)
        {
            Skia.SetShader(paint.Handle, texture!.Shader.Handle);
            Skia.SetBlendMode(paint.Handle, material?.Program.Blend ?? SKBlendMode.SrcOver);
            fixed (Vector2* p = points, t = coordinates)
            fixed (uint* c = colors)
            fixed (ushort* i = indices)
            {
                var vertices = Skia.MakeVertices(SKVertexMode.Triangles, pointCount, p, t, c, indexCount, i);
                Skia.DrawVertices(canvas.Handle, vertices, SKBlendMode.Modulate, paint.Handle);
                Skia.FreeVertices(vertices);
            }
        }
        pointCount = indexCount = 0;
    }

    static uint ToBytes(Color color)
    {
        var bytes = Vector4.Clamp(color.ToVector(), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.W << 24 | (uint)bytes.X << 16 | (uint)bytes.Y << 8 | (uint)bytes.Z;
    }
}
