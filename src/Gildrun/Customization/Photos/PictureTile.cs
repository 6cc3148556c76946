namespace Gildrun.Customization;

/// <summary>A file in the list of pictures: a small picture of it as soon as that has been read, or else its name.</summary>
sealed class PictureTile : Component
{
    // Set by systems that would first have to fetch the file from elsewhere.
    const FileAttributes Elsewhere = FileAttributes.Offline | (FileAttributes)0x400000;

    public Picture shown = null!;

    /// <summary>The sign and the name in place of the picture.</summary>
    public SceneObject nameplate = null!;

    Texture? texture;

    public FileInfo File { get; set; } = null!;

    public bool CanBeRead => (File.Attributes & Elsewhere) == 0;

    /// <summary>Takes the texture over; null says that there is no picture in the file.</summary>
    public void Show(Texture? photo)
    {
        nameplate.Active = photo is null;
        if (photo is null) return;

        (shown.Texture, shown.Color) = (texture = photo, Color.White);
        // Its middle, in the proportions of the tile.
        var part = Rect.Size / photo.Size;
        part /= MathF.Max(part.X, part.Y);
        shown.Coordinates = new((Vector2.One - part) / 2, part);
    }

    protected override void OnDestroyed() => texture.OrNull()?.Destroy();
}
