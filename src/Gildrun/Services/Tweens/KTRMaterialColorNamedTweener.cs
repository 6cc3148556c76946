/*
 * Looks the colour name up once, at construction, and uses the resulting id for each write to the
 * material.
 */
namespace Gildrun.Services;

/// <summary>Changes a named colour of a material.</summary>
public sealed class KTRMaterialColorNamedTweener(Color from, Color to, Material? target, string colorName, TweenTiming timing)
    : TargetColorTweener<Material>(from, to, target, timing)
{
    readonly int colorPropertyId = Material.Id(colorName);

    protected override void Apply(Material target, Color value) => target.Set(colorPropertyId, value);
}
