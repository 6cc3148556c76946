namespace Gildrun.Events;

/// <summary>The pictures of the garden, by the names of their files. In the world a cell is one unit wide.</summary>
static class GardenPictures
{
    public const int PixelsPerCell = 256;

    static readonly Dictionary<string, Sprite> loaded = [];

    /// <param name="border">Keeps its size when the picture is stretched.</param>
    public static Sprite Load(string name, float border = 0)
    {
        if (loaded.TryGetValue(name, out var known) && known.Exists()) return known;

        var texture = Resources.Load<Texture>($"Images/Garden/{name}") ?? throw new FileNotFoundException($"The garden has no picture \"{name}\"");
        return loaded[name] = new(texture, border: new(border), pixelsPerUnit: border > 0 ? 1 : PixelsPerCell);
    }
}
