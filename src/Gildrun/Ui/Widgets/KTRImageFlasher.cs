using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Lets a picture glow again and again. Where nobody answers for long it stays lit: what stands still need not be drawn.</summary>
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
    public void SetFlashing(bool flashing, float fullIntensityValue = 1, float cycleLength = 1, float fullIntensityTime = 0.5f,
        bool keepFrameRateLimiterAwake = false)
    {
        if (!flashing)
        {
            Stop();
            return;
        }
        if (flashTweener is not null) return;

        var material = graphic.Material = new(ShaderProgram.Flash);
        var bright = (flashFullIntensityColor * fullIntensityValue).WithAlpha(flashFullIntensityColor.A);
        flashTweener = new KTRGenericTweener(progress => Light(1 - MathF.Abs(MathF.Min(progress, 2 * fullIntensityTime) - fullIntensityTime) / fullIntensityTime),
            new(cycleLength, OnComplete: Rest, Style: PlayStyle.Loop))
        {
            blockFrameRateLimiter = keepFrameRateLimiterAwake,
            runtimeLimit = KTRTweenerBase.TimeToRest,
        };
        flashTweener.Start();

        void Rest()
        {
            flashTweener = new KTRGenericTweener(Light, new(fullIntensityTime * cycleLength));
            flashTweener.Start();
        }

        void Light(float rise) => material.Set(PropertyName, Color.Lerp(flashStartingColor, bright, IsCovered ? 0 : rise).ToVector());
    }

    protected override void OnDestroyed() => flashTweener?.Remove();

    // Below a window it would only draw the eye away from that.
    bool IsCovered => KTRUIManager.instance.OrNull()?.GetTopmostUI() is { } top && top != graphic.Object.GetInParents<KTRIPresentableUIView>();

    string PropertyName => colorModificationType == ColorModificationType.Add ? "_ColorAdd" : "_ColorTint";

    void Stop()
    {
        flashTweener?.Remove();
        flashTweener = null;
        graphic.Material = null;
    }
}
