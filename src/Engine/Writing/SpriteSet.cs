using Engine.Drawing;
using Engine.Objects;

namespace Engine.Writing;

/// <summary>Pictures that stand in a text like letters, found by name or number.</summary>
public sealed class SpriteSet : EngineObject
{
    readonly List<(string Name, Sprite Sprite)> sprites = [];

    /// <summary>The sets that a text can name, and the one it uses when it names none.</summary>
    public static Dictionary<string, SpriteSet> Named { get; } = new(StringComparer.OrdinalIgnoreCase);
    public static SpriteSet Default { get; set; } = new();

    /// <summary>The height of the pictures and how far they go below the baseline, as parts of the letters' size.</summary>
    public float Height { get; set; } = 0.82f;
    public float Depth { get; set; } = 0.07f;

    public void Add(string name, Sprite sprite) => sprites.Add((name, sprite));
    public Sprite? Find(int index) => index >= 0 && index < sprites.Count ? sprites[index].Sprite : null;

    public Sprite? Find(ReadOnlySpan<char> name)
    {
        foreach (var (known, sprite) in sprites)
            if (name.Equals(known, StringComparison.OrdinalIgnoreCase)) return sprite;
        return null;
    }
}
