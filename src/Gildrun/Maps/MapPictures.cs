namespace Gildrun.Maps;

/// <summary>The pictures of one map, drawn as large as they are seen there. They go with it.</summary>
sealed class MapPictures
{
    // The point of a picture that lies on its spot, from the upper left. Whatever stands on the ground does so with its foot.
    static readonly Vector2 Place = new(128, 120), Foot = new(128, 230);

    static readonly string[] groundPieces =
    [
        "bottom", "element-1", "element-2", "element-3", "element-4", "last-1", "last-2", "top",
        "side-bottom", "side-1", "side-2", "side-last-1", "side-last-2", "side-top-left", "side-top-right",
    ];

    static readonly string[] openCountryPieces =
        ["bottom", "element-1", "element-2", "element-3", "element-4", "side-bottom", "side-1", "side-2", "side-3", "side-4"];

    // All are read at once beside the game, so that the map doesn't halt where a new one comes into sight.
    readonly Dictionary<string, Task<Sprite>> ground;
    readonly Dictionary<string, Sprite> parts = [];

    public MapPictures(MapScenery scenery) =>
        ground = (scenery.IsOpenCountry ? openCountryPieces : groundPieces).ToDictionary(static name => name, name => Task.Run(() => Load($"{scenery.Name}/{name}", null)));

    /// <summary>White, to be tinted and stretched.</summary>
    public Sprite Plain { get; } = new(Texture.White);

    public Sprite Ground(string name) => ground[name].Result;
    public Sprite PlaceIn(string state) => Part($"place-{state}", Place);
    public Sprite Thing(string name) => Part(name, Foot);

    public Sprite Part(string name, Vector2? pivot = null)
    {
        if (!parts.TryGetValue(name, out var part)) part = parts[name] = Load($"parts/{name}", pivot);
        return part;
    }

    public void Free()
    {
        foreach (var sprite in ground.Values.Select(static read => read.Result).Concat(parts.Values)) sprite.Texture.DestroyNow();
    }

    static Sprite Load(string path, Vector2? pivot)
    {
        var file = Resources.LoadBytes($"Images/Maps/{path}.svg") ?? throw new FileNotFoundException($"There is no picture \"{path}\" for maps");
        var texture = Texture.FromSvg(file);
        return new(texture, pivot: pivot is { } spot ? new(spot.X / texture.Width, 1 - spot.Y / texture.Height) : null);
    }
}
