using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Lets a picture glow again and again.</summary>
public sealed class KTRImageFlasher : Component
{
    public enum ColorModificationType { Add = 0, Multiply = 1 }

    public Graphic graphic = null!;
    public Color flashStartingColor = Color.Black;
    public Color flashFullIntensityColor = Color.White;
    public ColorModificationType colorModificationType;

    KTRTweenerBase? flashTweener;

    /// <summary>
    /// In each cycle, given in seconds, the glow rises until the given share of it has passed, falls for as long, and rests.
    /// </summary>
    /// <param name="keepFrameRateLimiterAwake">Whether the full frame rate is worth the glow.</param>
    /// <param name="runtimeLimit">Seconds after which it ends by itself, with its cycle.</param>
    public void SetFlashing(bool flashing, float fullIntensityValue = 1, float cycleLength = 1, float fullIntensityTime = 0.5f,
        bool keepFrameRateLimiterAwake = false, float runtimeLimit = float.MaxValue)
    {
        if (!flashing)
        {
            Stop();
            return;
        }
        if (flashTweener is not null) return;

        var material = graphic.Material = new(ShaderProgram.Flash);
        var bright = (flashFullIntensityColor * fullIntensityValue).WithAlpha(flashFullIntensityColor.A);
        flashTweener = new KTRGenericTweener(progress =>
        {
            var rise = 1 - MathF.Abs(MathF.Min(progress, 2 * fullIntensityTime) - fullIntensityTime) / fullIntensityTime;
            material.Set(PropertyName, Color.Lerp(flashStartingColor, bright, rise).ToVector());
        }, new(cycleLength, OnComplete: () => flashTweener = null, Style: PlayStyle.Loop))
        {
            blockFrameRateLimiter = keepFrameRateLimiterAwake,
            runtimeLimit = runtimeLimit,
        };
        flashTweener.Start();
    }

    protected override void OnDestroyed() => flashTweener?.Remove();

    string PropertyName => colorModificationType == ColorModificationType.Add ? "_ColorAdd" : "_ColorTint";

    void Stop()
    {
        flashTweener?.Remove(callOnComplete: true);
        flashTweener = null;
        graphic.Material = null;
    }
}
