namespace Gildrun.Maps;

/// <summary>The pictures of one map, drawn as large as they are seen there. They go with it.</summary>
sealed class MapPictures(MapScenery scenery)
{
    // The point of a picture that lies on its spot, from the upper left. Whatever stands on the ground does so with its foot.
    static readonly Vector2 Place = new(128, 120), Foot = new(128, 230);

    readonly Dictionary<string, Sprite> loaded = [];

    public Sprite Ground(string name) => Load($"{scenery.Name}/{name}", null);
    public Sprite PlaceIn(string state) => Load($"parts/place-{state}", Place);
    public Sprite Thing(string name) => Load($"parts/{name}", Foot);
    public Sprite Part(string name, Vector2? pivot = null) => Load($"parts/{name}", pivot);

    /// <summary>White, to be tinted and stretched.</summary>
    public Sprite Plain { get; } = new(Texture.White);

    public void Free()
    {
        foreach (var sprite in loaded.Values) sprite.Texture.DestroyNow();
        loaded.Clear();
    }

    Sprite Load(string path, Vector2? pivot)
    {
        if (loaded.TryGetValue(path, out var known)) return known;

        var file = Resources.LoadBytes($"Images/Maps/{path}.svg") ?? throw new FileNotFoundException($"There is no picture \"{path}\" for maps");
        var texture = Texture.FromSvg(file);
        return loaded[path] = new(texture, pivot: pivot is { } spot ? new(spot.X / texture.Width, 1 - spot.Y / texture.Height) : null);
    }
}
