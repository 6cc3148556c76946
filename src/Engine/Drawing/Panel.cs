using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

/// <summary>Something flat in space, as a viewer sees it; see <see cref="PanelOrder"/>.</summary>
readonly struct Panel
{
    // Panels that touch don't cover one another. In parts of their size.
    const float Tolerance = 0.02f;

    // In pixels. Of panels that are seen edge-on, and of what two of them share, less doesn't count.
    const float LeastArea = 0.5f;

    // Four; each of four cuts can add half as many, though only where rounding has bent a shape.
    const int MostCorners = 20;

    readonly Vector2 first, second, third, last;
    readonly Rect box;
    readonly float slack;

    // The inverse of the distance: so much more for each pixel to the right and down, from so much on.
    readonly Vector3 nearness;

    /// <param name="up">From the corner to the next one, as is <paramref name="right"/>.</param>
    public Panel(Vector3 corner, Vector3 right, Vector3 up, Vector3 eye, in Matrix4x4 toPixels)
    {
        Normal = Vector3.Cross(right, up);
        if (Normal == Vector3.Zero) return;

        Normal = Vector3.Normalize(Normal);
        if (Vector3.Dot(Normal, eye - corner) < 0) Normal = -Normal;
        Vector3 a = See(corner, toPixels), b = See(corner + up, toPixels), c = See(corner + up + right, toPixels), d = See(corner + right, toPixels);
        var area = Cross(Flat(b - a), Flat(d - a));
        var reachesBehindViewer = MathF.Min(MathF.Min(a.Z, b.Z), MathF.Min(c.Z, d.Z)) <= 0;
        if (MathF.Abs(area) < LeastArea || reachesBehindViewer) return;

        // The other way round when it is seen from behind.
        (first, second, third, last) = area < 0 ? (Flat(a), Flat(b), Flat(c), Flat(d)) : (Flat(a), Flat(d), Flat(c), Flat(b));
        var min = Vector2.Min(Vector2.Min(first, second), Vector2.Min(third, last));
        box = new(min, Vector2.Max(Vector2.Max(first, second), Vector2.Max(third, last)) - min);
        slack = Tolerance * up.Length();
        var slope = Vector3.Cross(b - a, d - a) / -area;
        nearness = slope with { Z = a.Z - slope.X * a.X - slope.Y * a.Y };
    }

    /// <summary>Towards the viewer, unless it has no area.</summary>
    public Vector3 Normal { get; }

    /// <summary>How much of another panel it hides, and from how far away; less than 0 when the other one hides this one.</summary>
    public int Covers(in Panel other)
    {
        if (box.Width == 0 || other.box.Width == 0 || !box.Overlaps(other.box)) return 0;

        Span<Vector2> shared = stackalloc Vector2[MostCorners], rest = stackalloc Vector2[MostCorners];
        (shared[0], shared[1], shared[2], shared[3]) = (first, second, third, last);
        var count = Cut(shared[..4], other.first, other.second, rest);
        count = Cut(rest[..count], other.second, other.third, shared);
        count = Cut(shared[..count], other.third, other.last, rest);
        count = Cut(rest[..count], other.last, other.first, shared);
        var (area, middle) = Measure(shared[..count]);
        if (area < LeastArea) return 0;

        var steps = (other.DistanceAt(middle) - DistanceAt(middle)) / MathF.Min(slack, other.slack);
        return MathF.Abs(steps) < 1 ? 0 : (int)(steps * MathF.Max(1, area));
    }

    float DistanceAt(Vector2 pixel) => 1 / Vector3.Dot(nearness, new(pixel, 1));

    /// <summary>Keeps what lies on the inner side of an edge, and counts its corners.</summary>
    static int Cut(ReadOnlySpan<Vector2> shape, Vector2 from, Vector2 to, Span<Vector2> rest)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            Vector2 corner = shape[i], next = shape[i + 1 == shape.Length ? 0 : i + 1];
            float here = Cross(to - from, corner - from), there = Cross(to - from, next - from);
            if (here <= 0) rest[count++] = corner;
            if (here * there < 0) rest[count++] = Vector2.Lerp(corner, next, here / (here - there));
        }
        return count;
    }

    static (float Area, Vector2 Middle) Measure(ReadOnlySpan<Vector2> shape)
    {
        var (area, middle) = (0f, Vector2.Zero);
        for (var i = 2; i < shape.Length; i++)
        {
            var part = MathF.Abs(Cross(shape[i - 1] - shape[0], shape[i] - shape[0])) / 2;
            area += part;
            middle += part * (shape[0] + shape[i - 1] + shape[i]) / 3;
        }
        return (area, middle / area);
    }

    /// <summary>The pixel, and the inverse of the distance.</summary>
    static Vector3 See(Vector3 point, in Matrix4x4 toPixels)
    {
        var seen = Vector4.Transform(point, toPixels);
        return new Vector3(seen.X, seen.Y, 1) / seen.W;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
