using Engine.Files;

namespace Engine.Writing;

/// <summary>The fonts that are used where none is named, or where the named one lacks a letter.</summary>
public static class Fonts
{
    static Font? standard;

    /// <summary>The first of the resources below "Fonts" unless it was set.</summary>
    public static Font Default
    {
        get => standard ??= Resources.LoadAll<Font>("Fonts").FirstOrDefault() ?? throw new FileNotFoundException("There is no font below \"Fonts\"");
        set => standard = value;
    }

    /// <summary>Asked in this order for words that a text's own font can't show.</summary>
    public static List<Font> Fallbacks { get; } = [];

    internal static Font For(Font wanted, ReadOnlySpan<char> word)
    {
        if (Fallbacks.Count == 0 || wanted.Has(word)) return wanted;

        foreach (var other in Fallbacks)
            if (other.Has(word)) return other;
        return wanted;
    }
}
