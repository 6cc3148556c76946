namespace Gildrun.Services;

/// <summary>Loads pictures from the player's disk, for as long as someone holds them.</summary>
public static class KTRFileAssetLoader
{
    static readonly KTRAssetReferenceCounter fileAssetRefCounter = new(static picture => ((Texture)picture).Destroy());

    /// <summary>Null when there is no such file, or no picture in it. A file that was written again is another picture.</summary>
    public static KTRAsset<Texture>? LoadTexture(string filePath) => File.Exists(filePath)
        ? fileAssetRefCounter.Load<Texture>($"{filePath}{File.GetLastWriteTimeUtc(filePath).Ticks}", () => Read(filePath))
        : null;

    static Texture? Read(string filePath)
    {
        var texture = new Texture(1, 1) { Name = filePath, Wrap = TextureWrap.Clamp };
        if (!texture.Decode(File.ReadAllBytes(filePath))) return null;

        texture.Upload(dropCopy: true);
        return texture;
    }
}
