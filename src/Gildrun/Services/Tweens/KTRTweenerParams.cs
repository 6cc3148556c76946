namespace Gildrun.Services;

/// <summary>Authored timing of a tweener.</summary>
public sealed class KTRTweenerParams : DataAsset
{
    public float duration = 1;
    public float delay;
    public Easing easing;
}
