namespace Gildrun.Services;

/// <summary>Moves a named number of a material.</summary>
public sealed class KTRMaterialFloatValueTweener(float from, float to, Material? target, string propertyName, TweenTiming timing)
    : FloatTweener<Material>(from, to, target, timing)
{
    readonly int floatPropertyId = Material.Id(propertyName);

    public static KTRMaterialFloatValueTweener GetPooledTween(
        float from, float to, Material? target, string propertyName, TweenTiming timing) =>
        Pooled(new KTRMaterialFloatValueTweener(from, to, target, propertyName, timing));

    protected override void Apply(Material target, float value) => target.Set(floatPropertyId, value);
}
