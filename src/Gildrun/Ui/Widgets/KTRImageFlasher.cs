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
    public void SetFlashing(bool flashing, float fullIntensityValue = 1, float cycleLength = 1, float fullIntensityTime = 0.5f)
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
        }, new(cycleLength, Style: KTRTweenerBase.PlayStyle.Loop));
        flashTweener.Start();
    }

    string PropertyName => colorModificationType == ColorModificationType.Add ? "_ColorAdd" : "_ColorTint";

    void Stop()
    {
        flashTweener?.Remove(false, true);
        flashTweener = null;
        graphic.Material = null;
    }
}
