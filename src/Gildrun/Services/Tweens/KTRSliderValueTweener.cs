namespace Gildrun.Services;

/// <summary>Moves a slider; also a bar that only shows something.</summary>
public sealed class KTRSliderValueTweener(float from, float to, Slider? target, TweenTiming timing)
    : FloatTweener<Slider>(from, to, target, timing)
{
    protected override void Apply(Slider target, float value) => target.Value = value;
}
