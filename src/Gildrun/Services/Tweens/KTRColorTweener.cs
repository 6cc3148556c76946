/*
 * Turns each progress factor into a colour that is only stored in value; applying it is left to
 * readers.
 */
namespace Gildrun.Services;

/// <summary>Moves a colour from one value to another, without overshoot.</summary>
public class KTRColorTweener : KTRTweenerBase, KTRIValueTweener<Color>
{
    public KTRColorTweener(Color from, Color to, TweenTiming timing)
    {
        (this.from, this.to) = (from, to);
        Init(timing);
    }

    /// <summary>
    /// Read afresh at each step, so a change shows at the next one.
    /// </summary>
    public Color from { get; set; }
    public Color to { get; set; }
    public Color value { get; private set; }

    protected override void PerformTween(float factor, bool isFinished) => value = Color.Lerp(from, to, factor);
}
