namespace Gildrun.Services;

/// <summary>Fades a sound. That alone is no reason to keep the frame rate up.</summary>
public sealed class KTRAudioSourceVolumeTweener : FloatTweener<SoundSource>
{
    public KTRAudioSourceVolumeTweener(float from, float to, SoundSource? target, TweenTiming timing)
        : base(from, to, target, timing) => blockFrameRateLimiter = false;

    protected override void Apply(SoundSource target, float value) => target.Volume = value;
}
