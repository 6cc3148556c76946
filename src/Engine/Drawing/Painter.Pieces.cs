using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

// Bodies in space that consist of flat pieces.
public sealed unsafe partial class Painter
{
    // Of a piece that turns its back to the light.
    const float Shade = 0.45f;

    readonly PanelOrder cover = new();
    float[] distances = [];
    int[] pieces = [];

    /// <summary>Draws pairs of triangles, each of which lies in a plane, in the order in which they cover one another.</summary>
    internal void DrawPieces(ReadOnlySpan<Vector3> points, Mesh mesh, Material material, Color tint, Vector3 light)
    {
        var triangles = mesh.Triangles;
        if (light != Vector3.Zero) light = Vector3.Normalize(light);
        tint *= material.Color;
        var count = SortByDistance(points, triangles, material.Program.IsOneSided);
        cover.Begin(count);
        for (var i = 0; i < count; i++)
        {
            var corner = points[triangles[pieces[i]]];
            cover.Add(new(corner, points[triangles[pieces[i] + 5]] - corner, points[triangles[pieces[i] + 1]] - corner, eye, toPixels));
        }
        foreach (var place in cover.Sort())
        {
            var piece = triangles.AsSpan(pieces[place], 6);
            var brightness = light == Vector3.Zero ? 1 : float.Lerp(Shade, 1, (Vector3.Dot(cover[place].Normal, light) + 1) / 2);
            var color = mesh.Colors?[piece[0]] * tint ?? tint;
            DrawPiece(points, piece, mesh.Coordinates!, material, new(color.R * brightness, color.G * brightness, color.B * brightness, color.A));
        }
    }

    void DrawPiece(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> piece, Vector2[] coordinates, Material material, Color color)
    {
        var texture = material.Texture;
        var corners = (stackalloc Vector2[4]);
        ReadOnlySpan<ushort> vertices = [piece[0], piece[1], piece[2], piece[5]];
        for (var i = 0; i < 4; i++) corners[i] = Project(points[vertices[i]], toPixels);
        var texels = texture is null ? 0 : Area(coordinates[vertices[0]], coordinates[vertices[1]], coordinates[vertices[2]]) * texture.Width * texture.Height;
        var texelsPerPixel = TexelsPerPixel(texels, Area(corners[0], corners[1], corners[2]));
        batch.Begin(texture?.Copies.Texture, material, 4, 6);
        for (var i = 0; i < 4; i++)
            batch.Put(corners[i], texture?.Copies.Place(coordinates[vertices[i]], texelsPerPixel) ?? default, color);
        batch.PutTriangles(TwoTriangles);

        static float Area(Vector2 a, Vector2 b, Vector2 c) => MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X));
    }

    /// <summary>Along each side, for a picture of so many texels that covers so many pixels.</summary>
    static float TexelsPerPixel(float texels, float pixels) => MathF.Sqrt(texels / MathF.Max(1, pixels));

    /// <summary>Finds the pieces that can be seen, from far to near.</summary>
    int SortByDistance(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> triangles, bool isOneSided)
    {
        if (pieces.Length < triangles.Length / 6) (pieces, distances) = (new int[triangles.Length / 6], new float[triangles.Length / 6]);
        var count = 0;
        for (var i = 0; i + 5 < triangles.Length; i += 6)
        {
            Vector3 a = points[triangles[i]], b = points[triangles[i + 1]], c = points[triangles[i + 2]];
            // Clockwise ones face the viewer.
            if (isOneSided && Vector3.Dot(Vector3.Cross(b - a, c - a), eye - a) <= 0) continue;

            // The middle of the piece.
            distances[count] = -Vector3.DistanceSquared((a + c) / 2, eye);
            pieces[count++] = i;
        }
        Array.Sort(distances, pieces, 0, count);
        return count;
    }
}
