using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

/// <summary>Something flat in space, as a viewer sees it.</summary>
readonly struct Panel
{
    // Panels that touch lie on neither side of one another. In parts of their size.
    const float Tolerance = 0.02f;

    enum Side { Neither, Before, Behind }

    readonly Vector3 corner, right, up, normal;
    readonly Rect seen;
    readonly float slack;

    /// <summary>Anything that isn't flat keeps the place that its distance gives it.</summary>
    public Panel(IDrawn thing, Vector3 eye, in Matrix4x4 toPixels)
    {
        Thing = thing;
        if (thing is not MeshRenderer { Mesh: { Bounds: { Size: { Z: 0 } size } bounds } }) return;

        ref readonly var place = ref thing.Object.Transform.Matrix;
        corner = Vector3.Transform(bounds.Min, place);
        right = Vector3.TransformNormal(new(size.X, 0, 0), place);
        up = Vector3.TransformNormal(new(0, size.Y, 0), place);
        normal = Vector3.Cross(right, up);
        if (normal == Vector3.Zero) return;

        normal = Vector3.Normalize(normal);
        if (Vector3.Dot(normal, eye - corner) < 0) normal = -normal;
        slack = Tolerance * up.Length();
        seen = BoxAround(toPixels);
    }

    public IDrawn Thing { get; }

    /// <summary>
    /// Puts panels, which come from far to near, in the order in which they cover one another. The distance of their middles does
    /// not tell it: a card that leans against another one may lie before it and yet begin farther away.
    /// </summary>
    public static void Sort(Span<Panel> panels)
    {
        for (; panels.Length > 1; panels = panels[1..])
        {
            // Three that cover one another in a ring have no order.
            for (var tries = panels.Length; tries > 0 && FindCovered(panels) is var covered and > 0; tries--)
            {
                var first = panels[covered];
                panels[..covered].CopyTo(panels[1..]);
                panels[0] = first;
            }
        }
    }

    static int FindCovered(ReadOnlySpan<Panel> panels)
    {
        for (var i = 1; i < panels.Length; i++)
            if (panels[0].Covers(panels[i])) return i;
        return -1;
    }

    /// <summary>Whether it hides a part of the other one, for certain.</summary>
    bool Covers(in Panel other)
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
