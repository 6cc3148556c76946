using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Gathers triangles that share a texture and a material, and gives them to Skia in one call.</summary>
sealed unsafe class TriangleBatch(Ink ink)
{
    const int MostPoints = ushort.MaxValue;

    Vector2[] points = new Vector2[1024];
    Vector2[] texels = new Vector2[1024];
    uint[] colors = new uint[1024];
    ushort[] indices = new ushort[2048];
    int pointCount, indexCount, first;

    nint canvas;
    bool onCpu;
    Texture? texture;
    Material? material;
    Vector2 textureSize;
    Color color;
    bool hasManyColors, leavesTexture, isShrunk;

    /// <summary>Where the next batches go.</summary>
    public void Target(nint newCanvas, bool isOnCpu) => (canvas, onCpu) = (newCanvas, isOnCpu);

    /// <summary>Makes room for points and indices; what can't be drawn together with the present ones is drawn first.</summary>
    public void Begin(Texture? newTexture, Material? newMaterial, int newPoints, int newIndices)
    {
        if (newTexture != texture || newMaterial != material || pointCount + newPoints > MostPoints) Flush();
        (texture, material) = (newTexture, newMaterial);
        textureSize = newTexture?.Size ?? Vector2.One;
        first = pointCount;
        if (pointCount + newPoints > points.Length)
        {
            var length = Math.Max(points.Length * 2, pointCount + newPoints);
            Array.Resize(ref points, length);
            Array.Resize(ref texels, length);
            Array.Resize(ref colors, length);
        }
        if (indexCount + newIndices > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + newIndices));
    }

    public void Put(Vector2 point, Vector2 coordinate, Color tint)
    {
        if (material is not null) coordinate = coordinate * material.Scale + material.Offset;
        leavesTexture |= Vector2.Clamp(coordinate, new(-0.01f), new(1.01f)) != coordinate;
        if (pointCount == 0) color = tint;
        else hasManyColors |= tint != color;

        points[pointCount] = point;
        texels[pointCount] = new Vector2(coordinate.X, 1 - coordinate.Y) * textureSize;
        colors[pointCount++] = Ink.ToBytes(tint);
    }

    /// <summary>Joins the points put since <see cref="Begin"/>.</summary>
    public void PutTriangles(ReadOnlySpan<ushort> triangles)
    {
        var isOneSided = material?.Program.IsOneSided ?? false;
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            int a = first + triangles[i], b = first + triangles[i + 1], c = first + triangles[i + 2];
            var area = Area(points[a], points[b], points[c]);
            // Clockwise triangles face the viewer. Pixels run down, so their area is positive here.
            if (isOneSided && area <= 0) continue;

            indices[indexCount++] = (ushort)a;
            indices[indexCount++] = (ushort)b;
            indices[indexCount++] = (ushort)c;
            // A turning card keeps its height or its width: smaller copies of the atlas would mix it with its neighbours.
            isShrunk |= IsShrunk(a, b) && IsShrunk(b, c) && IsShrunk(c, a);
        }
    }

    public void Flush()
    {
        if (indexCount > 0) Draw();
        pointCount = indexCount = 0;
        hasManyColors = leavesTexture = isShrunk = false;
    }

    void Draw()
    {
        var colorsLieAtCorners = hasManyColors || texture is null;
        ink.Take(material, colorsLieAtCorners ? Color.White : color, texture?.ShaderFor(Tiling, isShrunk).Handle ?? 0, smoothEdges: false);
        fixed (Vector2* pointsAt = points, texelsAt = texels)
        fixed (uint* colorsAt = colors)
        fixed (ushort* indicesAt = indices)
        {
            // Colours cost a CPU half as much again as the picture itself.
            var vertices = Skia.MakeVertices(SKVertexMode.Triangles, pointCount, pointsAt, texture is null ? null : texelsAt,
                colorsLieAtCorners ? colorsAt : null, indexCount, indicesAt);
            Skia.DrawVertices(canvas, vertices, SKBlendMode.Modulate, ink.Handle);
            Skia.FreeVertices(vertices);
        }
    }

    // Beyond the border of an atlas nothing should show, but a CPU takes four times as long to leave it clear.
    SKShaderTileMode Tiling =>
        leavesTexture && texture!.Wrap == TextureWrap.Repeat ? SKShaderTileMode.Repeat
        : !onCpu && material is { Program.HasClearSurroundings: true } ? SKShaderTileMode.Decal
        : SKShaderTileMode.Clamp;

    bool IsShrunk(int from, int to) => Vector2.DistanceSquared(texels[from], texels[to]) > Vector2.DistanceSquared(points[from], points[to]) * 2;

    static float Area(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
