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
        var texture = Texture.FromPhoto(File.ReadAllBytes(filePath));
        if (texture is not null) (texture.Name, texture.Wrap) = (filePath, TextureWrap.Clamp);
        return texture;
    }
}
