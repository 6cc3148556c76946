namespace Gildrun.Services;

/// <summary>Fills the picture of its object for as long as it is enabled, so that screens that are not shown hold none in memory.</summary>
public sealed class KTRRawImageResourceLoader : Component
{
    KTRAsset<Sprite>? assetToUnload;
    bool isInSpriteMode;

    public KTRStringBackedAsset<Sprite> resourceTexture { get; set; } = new();

    public void ChangeTexture(string resourceTexturePath)
    {
        isInSpriteMode = false;
        resourceTexture.assetPath = resourceTexturePath;
        if (IsLive) Show();
    }

    /// <summary>Shows a picture that someone else holds. It stays until the next change.</summary>
    public void ChangeTexture(Sprite spriteAsset)
    {
        isInSpriteMode = true;
        Get<Picture>()!.Sprite = spriteAsset;
        Release();
    }

    protected override void OnEnabled()
    {
        if (!isInSpriteMode && resourceTexture.IsSet) Show();
    }

    protected override void OnDisabled()
    {
        if (!isInSpriteMode) Get<Picture>()?.Sprite = null;
        Release();
    }

    void Show()
    {
        // The new one first: it may be the same.
        var loaded = resourceTexture.LoadFromResources();
        Release();
        assetToUnload = loaded;
        Get<Picture>()!.Sprite = loaded?.asset;
    }

    void Release()
    {
        assetToUnload?.Unload();
        assetToUnload = null;
    }
}
