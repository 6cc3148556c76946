namespace Gildrun.Services;

/// <summary>A loaded thing in the hands of one user, who gives it back by unloading it.</summary>
public sealed class KTRAsset<T>(T? asset, Action release) where T : class
{
    public bool isLoaded { get; private set; } = true;
    public T? asset { get; private set; } = asset;

    /// <summary>Once is enough; more does no harm.</summary>
    public void Unload()
    {
        if (!isLoaded) return;

        release();
        (isLoaded, asset) = (false, null);
    }
}
