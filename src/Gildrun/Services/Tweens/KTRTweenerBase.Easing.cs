/*
 * Turns linear progress into eased progress with functions that depend on their arguments alone.
 * SampleTween clamps the progress to 0 to 1 and, unless a custom method is set, passes it to
 * EaseValue, which picks the curve. Many Out curves are the In curve mirrored, 1 - In(1 - t), and
 * their InOut forms join both at half size. Back and elastic curves leave the range 0 to 1 on the
 * way, so whatever receives the result must accept such values.
 */
namespace Gildrun.Services;

public abstract partial class KTRTweenerBase
{
    /// <summary>The numbers stand in stored data.</summary>
    public enum TweenEasing
    {
        Linear = 0,
        BackIn = 1, BackOut = 2, BackInOut = 3,
        CubeIn = 4, CubeOut = 5, CubeInOut = 6,
        ElasticIn = 7, ElasticOut = 8, ElasticInOut = 9,
        ExpoIn = 10, ExpoOut = 11, ExpoInOut = 12,
        QuadIn = 13, QuadOut = 14, QuadInOut = 15,
        SineIn = 16, SineOut = 17, SineInOut = 18,
        IOSEaseIn = 19, IOSEaseOut = 20, IOSEaseInOut = 21,
        QuarticIn = 22, QuarticOut = 23, QuarticInOut = 24,
    }

    const float TWO_PI = 6.2831855f;
    const float HALF_PI = 1.5707964f;
    /// <summary>
    /// Sets how far the Back curves swing out: BackIn(0.5) = 0.25 * (2.70158 * 0.5 - 1.70158),
    /// about -0.088.
    /// </summary>
    const double Overshoot = 1.70158;

    /// <summary>
    /// A number without an arm here ends in the last one and acts as Linear.
    /// </summary>
    public static float EaseValue(TweenEasing style, float t) => style switch
    {
        TweenEasing.BackIn => BackIn(t),
        TweenEasing.BackOut => BackOut(t),
        TweenEasing.BackInOut => BackInOut(t),
        TweenEasing.CubeIn => CubeIn(t),
        TweenEasing.CubeOut => CubeOut(t),
        TweenEasing.CubeInOut => CubeInOut(t),
        TweenEasing.ElasticIn => ElasticIn(t, 1),
        TweenEasing.ElasticOut => ElasticOut(t, 1),
        TweenEasing.ElasticInOut => ElasticInOut(t, 1),
        TweenEasing.ExpoIn => ExpoIn(t),
        TweenEasing.ExpoOut => ExpoOut(t),
        TweenEasing.ExpoInOut => ExpoInOut(t),
        TweenEasing.QuadIn => QuadIn(t),
        TweenEasing.QuadOut => QuadOut(t),
        TweenEasing.QuadInOut => QuadInOut(t),
        TweenEasing.SineIn or TweenEasing.IOSEaseIn => SineIn(t),
        TweenEasing.SineOut or TweenEasing.IOSEaseOut => SineOut(t),
        TweenEasing.SineInOut or TweenEasing.IOSEaseInOut => SineInOut(t),
        TweenEasing.QuarticIn => QuarticIn(t),
        TweenEasing.QuarticOut => QuarticOut(t),
        TweenEasing.QuarticInOut => QuarticInOut(t),
        _ => t,
    };

    public static float BackIn(float t) => (float)((double)t * t * ((Overshoot + 1) * t - Overshoot));
    public static float BackOut(float t) => 1 - BackIn(1 - t);
    public static float BackInOut(float t) => t <= 0.5f ? BackIn(2 * t) / 2 : SecondHalf(BackIn(2 - 2 * t));

    public static float CubeIn(float t) => t * t * t;
    public static float CubeOut(float t) => 1 - CubeIn(1 - t);
    public static float CubeInOut(float t) => t <= 0.5f ? CubeIn(2 * t) / 2 : SecondHalf(CubeIn(2 - 2 * t));

    public static float QuadIn(float t) => t * t;
    public static float QuadOut(float t) => 1 - QuadIn(1 - t);
    public static float QuadInOut(float t) => t <= 0.5f ? QuadIn(2 * t) / 2 : SecondHalf(QuadIn(2 - 2 * t));

    public static float QuarticIn(float t) => t * t * t * t;
    public static float QuarticOut(float t) => 1 - QuarticIn(1 - t);
    public static float QuarticInOut(float t) => t <= 0.5f ? QuarticIn(2 * t) / 2 : SecondHalf(QuarticIn(2 - 2 * t));

    public static float SineIn(float t) => (float)(1 - Math.Cos((double)t * HALF_PI));
    public static float SineOut(float t) => (float)Math.Sin((double)t * HALF_PI);
    public static float SineInOut(float t) => (float)(0.5 - 0.5 * Math.Cos(Math.PI * t));

    public static float ExpoIn(float t) => (float)Math.Pow(2, 10 * ((double)t - 1));
    /// <summary>
    /// Without the case for 1 the curve would stop at 1 - 2^-10, about 0.999, short of the end.
    /// </summary>
    public static float ExpoOut(float t) => t >= 1 ? 1 : (float)(1 - Math.Pow(2, -10 * (double)t));

    public static float ExpoInOut(float t)
    {
        if (t >= 1) return 1;

        var a = 2 * (double)t - 1;
        return (float)(t < 0.5f ? 0.5 * Math.Pow(2, 10 * a) : 0.5 * (2 - Math.Pow(2, -10 * a)));
    }

    public static float ElasticIn(float t, float elasticity)
    {
        if (t == 0) return 0;
        // The formula only comes near its ends, so both are returned exactly.
        if (t / elasticity == 1) return 1;

        // The sine is shifted by a quarter period so that it is -1 at u = 0, which makes the curve
        // arrive at 1.
        var period = 0.3f * elasticity;
        var u = (double)t / elasticity - 1;
        return (float)(-Math.Pow(2, 10 * u) * Math.Sin((elasticity * u - period * 0.25f) * TWO_PI / period));
    }

    public static float ElasticOut(float t, float elasticity)
    {
        if (t == 0) return 0;
        if (t / elasticity == 1) return 1;

        var period = 0.3f * elasticity;
        return (float)(Math.Pow(2, -10 * (double)t / elasticity) * Math.Sin((t - period * 0.25f) * TWO_PI / period) + 1);
    }

    public static float ElasticInOut(float t, float elasticity)
    {
        if (t == 0) return 0;

        // u runs from 0 to 2, and the halves meet at u = 1: there swing is -1, so both formulas
        // give 0.5.
        var u = (double)t / (0.5f * elasticity);
        if (u == 2) return 1;

        var period = 0.45f * elasticity;
        var a = u - 1;
        var swing = Math.Sin((elasticity * a - period * 0.25f) * TWO_PI / period);
        return (float)(u < 1 ? -0.5 * Math.Pow(2, 10 * a) * swing : 0.5 * Math.Pow(2, -10 * a) * swing + 1);
    }

    /// <summary>
    /// Maps the eased value of the mirrored time to the upper half: CubeInOut(0.75) takes
    /// CubeIn(0.5) = 0.125 and gives 0.5 * 0.875 + 0.5 = 0.9375.
    /// </summary>
    static float SecondHalf(float easedIn) => 0.5f * (1 - easedIn) + 0.5f;
}
