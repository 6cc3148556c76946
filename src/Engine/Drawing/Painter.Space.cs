using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

// What cameras with an angle of view see: the far end of a picture is smaller than the near one.
public sealed unsafe partial class Painter
{
    // Within a part, the picture is stretched evenly. This many in each direction are enough for the largest ones.
    const int MostParts = 8;

    // In pixels: by how much a point of the picture may lie wrong.
    const float SeenError = 0.5f;

    // In units of the world.
    const float Nearest = 1;

    /// <summary>The pixel in which a point is seen.</summary>
    internal static Vector2 Project(Vector3 point, in Matrix4x4 toPixels)
    {
        var seen = Vector4.Transform(point, toPixels);
        return new Vector2(seen.X, seen.Y) / seen.W;
    }

    void DrawInSpace(Mesh mesh, Material material, in Matrix4x4 whole, Color tint)
    {
        if (mesh.Colors is { Length: > 0 } colors) tint *= colors[0];
        foreach (var (area, coordinates) in mesh.Side(isFront: true).Tiles)
            DrawInSpace(area, coordinates, mesh.Side(isFront: true).Depth, isFront: true, material, whole, tint);
        foreach (var (area, coordinates) in mesh.Side(isFront: false).Tiles)
            DrawInSpace(area, coordinates, mesh.Side(isFront: false).Depth, isFront: false, material, whole, tint);
    }

    void DrawInSpace(Rect area, Rect coordinates, float depth, bool isFront, Material material, in Matrix4x4 whole, Color tint)
    {
        var parts = CountParts(area, depth, isFront, whole, out var pixels);
        if (parts == 0) return;

        var texture = material.Texture;
        // Pictures of an atlas come from copies in the right size: without a graphics device nothing else keeps them from sparkling.
        var copies = material.Program.HasClearSurroundings ? texture?.Copies : null;
        var texelsPerPixel = 0f;
        if (copies is not null)
        {
            var texels = Vector2.Abs(coordinates.Size) * texture!.Size;
            texelsPerPixel = TexelsPerPixel(texels.X * texels.Y, pixels);
            // The edge fades into half of a clear texel around the picture.
            var margin = new Vector2(ShrunkCopies.Reduction(texelsPerPixel) * 0.5f) / texels;
            area = new(area.Min - area.Size * margin, area.Size * (Vector2.One + 2 * margin));
            coordinates = new(coordinates.Min - coordinates.Size * margin, coordinates.Size * (Vector2.One + 2 * margin));
        }

        var row = parts + 1;
        Span<ushort> triangles = stackalloc ushort[parts * parts * 6];
        batch.Begin(copies?.Texture ?? texture, material, row * row, triangles.Length);
        for (var i = 0; i < row * row; i++)
        {
            var at = new Vector2(i % row, i / row) / parts;
            var coordinate = coordinates.Min + coordinates.Size * at;
            batch.Put(Project(new(area.Min + area.Size * at, depth), whole), copies?.Place(coordinate, texelsPerPixel) ?? coordinate, tint);
        }
        for (var i = 0; i < parts * parts; i++)
        {
            // What is seen from behind runs the other way.
            int left = i / parts * row + i % parts, right = left + 1;
            if (!isFront) (left, right) = (right, left);
            ReadOnlySpan<ushort> cell = [(ushort)left, (ushort)(left + row), (ushort)(right + row), (ushort)left, (ushort)(right + row), (ushort)right];
            cell.CopyTo(triangles[(i * 6)..]);
        }
        batch.PutTriangles(triangles);
    }

    /// <summary>None when the picture turns its back, or reaches behind the viewer.</summary>
    /// <param name="pixels">How many the picture covers.</param>
    static int CountParts(Rect area, float depth, bool isFront, in Matrix4x4 whole, out float pixels)
    {
        pixels = 0;
        Vector4 bottomLeft = Vector4.Transform(new Vector3(area.Min, depth), whole), topRight = Vector4.Transform(new Vector3(area.Max, depth), whole);
        Vector4 topLeft = Vector4.Transform(new Vector3(area.Left, area.Top, depth), whole), bottomRight = bottomLeft + topRight - topLeft;
        var nearest = MathF.Min(MathF.Min(bottomLeft.W, topRight.W), MathF.Min(topLeft.W, bottomRight.W));
        var farthest = MathF.Max(MathF.Max(bottomLeft.W, topRight.W), MathF.Max(topLeft.W, bottomRight.W));
        if (nearest < Nearest) return 0;

        Vector2 corner = Flat(topLeft), across = Flat(topRight) - corner, down = Flat(bottomLeft) - corner;
        var seen = across.X * down.Y - across.Y * down.X;
        if (seen > 0 != isFront) return 0;

        pixels = MathF.Abs(seen);
        var error = (farthest / nearest - 1) * MathF.Max(across.Length(), down.Length()) / 4;
        return Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(error / SeenError)), 1, MostParts);

        static Vector2 Flat(Vector4 point) => new Vector2(point.X, point.Y) / point.W;
    }
}
