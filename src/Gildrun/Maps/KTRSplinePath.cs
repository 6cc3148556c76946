using Gildrun.Core;

namespace Gildrun.Maps;

/// <summary>A soft way through points.</summary>
/// <param name="curvature">0 runs straight from point to point.</param>
public sealed class KTRSplinePath(IReadOnlyList<Vector3> points, float curvature = 0.5f)
{
    /// <summary>A curve from each point to the next one; null where there are fewer than two.</summary>
    public KTRBezierPath? GetBezierSplinePath()
    {
        if (points.Count < 2) return null;
        if (points.Count == 2) return new([new(points[0], points[1])]);

        var path = new KTRBezierPath();
        for (var i = 0; i + 1 < points.Count; i++)
            path.AddBezierCurve(new(points[i], points[i] + TangentAt(i) / 3, points[i + 1] - TangentAt(i + 1) / 3, points[i + 1]));
        return path;
    }

    Vector3 TangentAt(int index) => curvature * (points[Math.Min(index + 1, points.Count - 1)] - points[Math.Max(index - 1, 0)]);
}
