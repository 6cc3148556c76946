using static Gildrun.Services.KTRTweenerBase;

namespace Gildrun.Services;

/// <summary>Fades in one call.</summary>
public static class KTRTweenerExtensions
{
    public static void FadeTo(this Group? target, float toAlpha, bool animate, TweenTiming timing)
    {
        if (!target.Exists()) return;
        if (!animate || timing.Duration <= 0)
        {
            target.Alpha = toAlpha;
            timing.OnComplete?.Invoke();
            return;
        }
        KTRCanvasGroupAlphaTweener.GetPooledTween(target.Alpha, toAlpha, target, timing with { Style = PlayStyle.Once }).Start();
    }

    /// <summary>Reads the colour anew in each frame, so others may change it meanwhile; arrives sooner than the easing says.</summary>
    public static void FadeTo(this Picture? target, float toAlpha, bool animate, TweenTiming timing)
    {
        if (!target.Exists()) return;
        if (!animate || timing.Duration <= 0)
        {
            target.Color = target.Color.WithAlpha(toAlpha);
            timing.OnComplete?.Invoke();
            return;
        }
        new KTRGenericTweener(factor =>
        {
            if (target.Exists()) target.Color = Color.Lerp(target.Color, target.Color.WithAlpha(toAlpha), factor);
        }, timing with { Style = PlayStyle.Once }).Start();
    }
}
