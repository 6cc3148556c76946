namespace Gildrun.Services;

/// <summary>Changes the main colour of a material.</summary>
public sealed class KTRMaterialColorTweener(Color from, Color to, Material? target, TweenTiming timing)
    : TargetColorTweener<Material>(from, to, target, timing)
{
    protected override void Apply(Material target, Color value) => target.Color = value;
}
