using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Holds a thing from a bundle from the first time it is asked for.</summary>
public sealed class KTRAssetBundleResource<T> where T : class
{
    KTRAsset<T>? assetContainer;

    public bool isLoaded => assetContainer is not null;

    /// <summary>What was loaded first, or null while nothing could be.</summary>
    public T? GetAsset(KTRAssetBundleResourceDefinition<T>? definition)
    {
        if (assetContainer is not null) return assetContainer.asset;

        if (definition is null) KTRLogger.LogError("Unable to load asset. KTRAssetBundleResourceDefinition is null.");
        else if ((assetContainer = definition.LoadAsset()) is null)
            KTRLogger.LogErrorFormat("Unable to load asset ({0}) from AssetBundle ({1})", definition.resourceName, definition.assetBundleName);
        return assetContainer?.asset;
    }

    public void UnloadIfNeeded()
    {
        assetContainer?.Unload();
        assetContainer = null;
    }
}
