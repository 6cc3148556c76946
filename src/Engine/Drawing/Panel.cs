using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

/// <summary>Something flat in space, as a viewer sees it; see <see cref="PanelOrder"/>.</summary>
readonly struct Panel
{
    // Panels that touch lie on neither side of one another. In parts of their size.
    const float Tolerance = 0.02f;

    enum Side { Neither, Before, Behind }

    readonly Vector3 corner, right, up, normal;
    readonly Rect seen;
    readonly float slack;

    /// <param name="up">From the corner to the next one, as is <paramref name="right"/>.</param>
    public Panel(Vector3 corner, Vector3 right, Vector3 up, Vector3 eye, in Matrix4x4 toPixels)
    {
        (this.corner, this.right, this.up) = (corner, right, up);
        normal = Vector3.Cross(right, up);
        if (normal == Vector3.Zero) return;

        normal = Vector3.Normalize(normal);
        if (Vector3.Dot(normal, eye - corner) < 0) normal = -normal;
        slack = Tolerance * up.Length();
        seen = BoxAround(toPixels);
    }

    /// <summary>Towards the viewer, unless it has no area.</summary>
    public Vector3 Normal => normal;

    /// <summary>Whether it hides a part of the other one, for certain.</summary>
    public bool Covers(in Panel other)
    {
        if (seen.Width == 0 || other.seen.Width == 0 || !seen.Overlaps(other.seen)) return false;

        Side theirs = other.SideOf(this), ours = SideOf(other);
        return (theirs == Side.Behind || ours == Side.Before) && theirs != Side.Before && ours != Side.Behind;
    }

    /// <summary>Where all of this panel lies, as seen from the viewer: before another one's plane or behind it.</summary>
    Side SideOf(in Panel other)
    {
        var start = Vector3.Dot(corner - other.corner, other.normal);
        float across = Vector3.Dot(right, other.normal), along = Vector3.Dot(up, other.normal);
        var nearest = start + MathF.Max(0, across) + MathF.Max(0, along);
        var farthest = start + MathF.Min(0, across) + MathF.Min(0, along);
        if (nearest > slack) return farthest < -slack ? Side.Neither : Side.Before;
        return farthest < -slack ? Side.Behind : Side.Neither;
    }

    Rect BoxAround(in Matrix4x4 toPixels)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var point in (ReadOnlySpan<Vector3>)[corner, corner + right, corner + up, corner + right + up])
        {
            var pixel = Painter.Project(point, toPixels);
            (min, max) = (Vector2.Min(min, pixel), Vector2.Max(max, pixel));
        }
        return new(min, max - min);
    }
}
