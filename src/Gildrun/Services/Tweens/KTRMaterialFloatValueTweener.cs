/*
 * Resolves the property name to an id at construction, so that each step sets the number by id.
 */
namespace Gildrun.Services;

/// <summary>Moves a named number of a material.</summary>
public sealed class KTRMaterialFloatValueTweener(float from, float to, Material? target, string propertyName, TweenTiming timing)
    : FloatTweener<Material>(from, to, target, timing)
{
    readonly int floatPropertyId = Material.Id(propertyName);

    protected override void Apply(Material target, float value) => target.Set(floatPropertyId, value);
}
