namespace Gildrun.Core;

/// <summary>Curves joined end to end, along which one goes by the distance and not by the curve.</summary>
public sealed class KTRBezierPath
{
    readonly List<KTRBezierCurve> curves;

    public KTRBezierPath() : this([]) { }

    /// <summary>Keeps the list itself.</summary>
    public KTRBezierPath(List<KTRBezierCurve> curves)
    {
        this.curves = curves;
        foreach (var curve in curves) totalCurveLength += curve.GetLengthOfCurve();
    }

    public IReadOnlyList<KTRBezierCurve> bezierCurves => curves;
    public int totalCurves => curves.Count;
    public float totalCurveLength { get; private set; }

    /// <summary>Where the part that is being drawn began.</summary>
    public Vector2 startPoint { get; set; }

    public void AddBezierCurve(KTRBezierCurve curve)
    {
        curves.Add(curve);
        totalCurveLength += curve.GetLengthOfCurve();
    }

    /// <summary>The point at a part of the whole way, which ends at the ends.</summary>
    public Vector3 GetPointOnPath(float t) =>
        Find(Math.Clamp(t, 0, 1), out var along) is { } curve ? curve.GetPointAlongCurve(along) : Vector3.Zero;

    public Vector3 GetTangentAlongPath(float t)
    {
        GetPointAndTanAlongPath(t, out _, out var tangent);
        return tangent;
    }

    /// <summary>Beyond its ends the path goes on as its first and last curves do.</summary>
    public void GetPointAndTanAlongPath(float t, out Vector3 point, out Vector3 tangent)
    {
        var curve = Find(t, out var along);
        point = curve?.GetPointAlongCurve(along) ?? Vector3.Zero;
        tangent = curve?.GetTangentAlongCurve(along) ?? Vector3.Zero;
    }

    /// <summary>Points at equal distances from the start on; the end of the path is not among them.</summary>
    public Vector2[] GetPointsAlongPath(int numberOfSamples)
    {
        var points = new Vector2[numberOfSamples];
        for (var i = 0; i < numberOfSamples; i++)
        {
            var point = GetPointOnPath(i / (float)numberOfSamples);
            points[i] = new(point.X, point.Y);
        }
        return points;
    }

    /// <summary>The curve at a part of the whole way, and the part of its own way; null on an empty path.</summary>
    KTRBezierCurve? Find(float t, out float along)
    {
        var left = totalCurveLength * t;
        KTRBezierCurve? found = null;
        along = 0;
        foreach (var curve in curves)
        {
            // A curve that goes nowhere has no direction either.
            var length = curve.GetLengthOfCurve();
            if (length == 0 && found is not null) continue;

            found = curve;
            along = length == 0 ? 0 : left / length;
            if (length > 0 && left <= length) break;
            left -= length;
        }
        return found;
    }
}
