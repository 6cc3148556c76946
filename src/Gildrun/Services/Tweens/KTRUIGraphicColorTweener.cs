namespace Gildrun.Services;

/// <summary>Recolours a picture or text of the interface.</summary>
public sealed class KTRUIGraphicColorTweener(Color from, Color to, Graphic? target, TweenTiming timing)
    : TargetColorTweener<Graphic>(from, to, target, timing)
{
    protected override void Apply(Graphic target, Color value) => target.Color = value;
}
