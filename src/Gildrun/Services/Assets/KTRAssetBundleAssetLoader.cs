using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Loads what lies in a bundle, which is a folder of the resources, for as long as someone holds it.</summary>
public static class KTRAssetBundleAssetLoader
{
    static readonly KTRAssetReferenceCounter bundleRefCounts = new(static all =>
    {
        foreach (var asset in (IEnumerable<object>)all) Resources.Forget(asset);
    });

    public static KTRAsset<T>? LoadAsset<T>(string assetBundlePath, string assetPath) where T : class =>
        KTRResourcesAssetLoader.LoadAsset<T>($"{assetBundlePath}/{assetPath}");

    /// <summary>Everything of this type, in the order of the names; null when there is none.</summary>
    public static KTRAsset<IReadOnlyList<T>>? LoadAllAssetsFromBundle<T>(string assetBundlePath) where T : class
    {
        var all = bundleRefCounts.Load<IReadOnlyList<T>>($"{assetBundlePath} {typeof(T)}", () => Resources.LoadAll<T>(assetBundlePath) is { Count: > 0 } found ? found : null);
        if (all is null) KTRLogger.LogErrorFormat("AssetBundleLoader.Load() - Unable to load asset bundle from path: {0}", assetBundlePath);
        return all;
    }
}
