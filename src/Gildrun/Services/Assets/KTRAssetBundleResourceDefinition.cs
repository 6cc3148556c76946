using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Names a thing in a bundle.</summary>
public sealed record KTRAssetBundleResourceDefinition<T>(string assetBundleName = "", string resourceName = "") where T : class
{
    public bool IsSet() => assetBundleName is not ("" or "None") && resourceName != "";

    /// <summary>For one user, who gives it back; null when nothing is named or found.</summary>
    public KTRAsset<T>? LoadAsset()
    {
        if (assetBundleName != "" && resourceName != "") return KTRAssetBundleAssetLoader.LoadAsset<T>(assetBundleName, resourceName);

        KTRLogger.LogError($"Failed to load asset. {(assetBundleName == "" ? "AssetBundle" : "Resource")} name was null.");
        return null;
    }
}
