using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Loads what the game brings along, for as long as someone holds it.</summary>
public static class KTRResourcesAssetLoader
{
    // Others may show the same thing without having asked here, so it is never destroyed.
    static readonly KTRAssetReferenceCounter resourcesRefCounter = new(static asset => Resources.Forget(asset));

    public static KTRAsset<T>? LoadAsset<T>(string assetPath) where T : class
    {
        var asset = resourcesRefCounter.Load<T>(assetPath, () => Resources.Load<T>(assetPath));
        if (asset is null) KTRLogger.LogError("KTRResourcesAssetLoader - Unable to load asset from Resources path: " + assetPath);
        return asset;
    }
}
