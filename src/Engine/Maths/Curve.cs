namespace Engine.Maths;

/// <summary>A value over time, drawn smoothly through its keys and constant outside of them.</summary>
public sealed class Curve
{
    readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys)
    {
        this.keys = [.. keys];
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Starts and ends at rest.</summary>
    public static Curve EaseInOut(float startTime, float startValue, float endTime, float endValue) =>
        new(new CurveKey(startTime, startValue), new CurveKey(endTime, endValue));

    public static Curve Linear(float startTime, float startValue, float endTime, float endValue)
    {
        var slope = endTime == startTime ? 0 : (endValue - startValue) / (endTime - startTime);
        return new(new CurveKey(startTime, startValue, slope, slope), new CurveKey(endTime, endValue, slope, slope));
    }

    /// <summary>Flows through all values, and rests for a moment where it turns back, as well as at both ends.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var slope = 0f;
            if (i > 0 && i < keys.Length - 1)
            {
                var before = (points[i].Value - points[i - 1].Value) / (points[i].Time - points[i - 1].Time);
                var after = (points[i + 1].Value - points[i].Value) / (points[i + 1].Time - points[i].Time);
                // The harmonic mean: steep enough to flow, never so steep that it runs past the next value.
                if (before * after > 0) slope = 2 * before * after / (before + after);
            }
            keys[i] = new(points[i].Time, points[i].Value, slope, slope);
        }
        return new(keys);
    }

    public int Count => keys.Length;

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (!(time > keys[0].Time)) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;

        var next = 1;
        while (keys[next].Time <= time) next++;
        return Between(keys[next - 1], keys[next], time);
    }

    static float Between(in CurveKey a, in CurveKey b, float time)
    {
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.SlopeIn;
    }
}
