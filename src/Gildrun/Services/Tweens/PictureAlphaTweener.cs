namespace Gildrun.Services;

/// <summary>
/// Fades a picture. Others may change its colour meanwhile, since that is read anew in each frame; so the picture arrives
/// sooner than the easing says.
/// </summary>
sealed class PictureAlphaTweener : KTRTweenerBase, KTRITargetTweener<Picture>
{
    readonly float to;

    public PictureAlphaTweener(float to, Picture target, TweenTiming timing)
    {
        (this.to, this.target) = (to, target);
        Init(timing);
    }

    public Picture? target { get; }

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (target.Exists()) target.Color = Color.Lerp(target.Color, target.Color.WithAlpha(to), factor);
    }
}
