namespace Gildrun.Core;

/// <summary>A curve from one point to another, straight or bent by one or two control points.</summary>
public sealed class KTRBezierCurve
{
    const int LENGTH_CALCULATION_STEPS = 10;

    readonly Vector3 startPoint;
    readonly Vector3 controlPointOne;
    readonly Vector3 controlPointTwo;
    readonly Vector3 endPoint;
    float? length;

    // A line and a curve with one control point are special cases of one with two, and run through the same points.
    public KTRBezierCurve(Vector3 start, Vector3 end) : this(start, Vector3.Lerp(start, end, 1 / 3f), Vector3.Lerp(start, end, 2 / 3f), end) { }

    public KTRBezierCurve(Vector3 start, Vector3 control, Vector3 end)
        : this(start, Vector3.Lerp(start, control, 2 / 3f), Vector3.Lerp(end, control, 2 / 3f), end) { }

    public KTRBezierCurve(Vector3 start, Vector3 controlA, Vector3 controlB, Vector3 end) =>
        (startPoint, controlPointOne, controlPointTwo, endPoint) = (start, controlA, controlB, end);

    /// <summary>The point at a part of the way, which ends at the ends.</summary>
    public Vector3 this[float t] => GetPointAlongCurve(Math.Clamp(t, 0, 1));

    public Vector3 GetStartPoint() => startPoint;
    public Vector3 GetEndPoint() => endPoint;

    /// <summary>The point at a part of the way; below 0 and above 1 the curve goes on.</summary>
    public Vector3 GetPointAlongCurve(float t)
    {
        var u = 1 - t;
        return u * u * u * startPoint + 3 * u * u * t * controlPointOne + 3 * u * t * t * controlPointTwo + t * t * t * endPoint;
    }

    /// <summary>Which way the curve runs at a part of the way, and how fast.</summary>
    public Vector3 GetTangentAlongCurve(float t)
    {
        var u = 1 - t;
        return 3 * u * u * (controlPointOne - startPoint) + 6 * u * t * (controlPointTwo - controlPointOne) + 3 * t * t * (endPoint - controlPointTwo);
    }

    public float GetLengthOfCurve() => length ??= MeasuredLength();

    float MeasuredLength()
    {
        var sum = 0f;
        var last = startPoint;
        for (var i = 1; i <= LENGTH_CALCULATION_STEPS; i++)
        {
            var next = GetPointAlongCurve(i / (float)LENGTH_CALCULATION_STEPS);
            sum += Vector3.Distance(last, next);
            last = next;
        }
        return sum;
    }
}
