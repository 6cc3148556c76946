using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>A thing that the game brings along, named by its path and loaded only when it is asked for.</summary>
public sealed class KTRStringBackedAsset<T>(string path = "") where T : class
{
    public Action<string>? assetPathChanged;

    public string assetPath
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            assetPathChanged.InvokeNullCheck(value);
        }
    } = path;

    public bool IsSet => !string.IsNullOrEmpty(assetPath);

    /// <summary>For one user, who gives it back; null when nothing is named or found.</summary>
    public KTRAsset<T>? LoadFromResources() => IsSet ? KTRResourcesAssetLoader.LoadAsset<T>(assetPath) : null;
}
