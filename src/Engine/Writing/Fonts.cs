using System.Globalization;
using Engine.Assets;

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

    /// <summary>Asked in this order for letters that a text's own font can't show.</summary>
    public static List<Font> Fallbacks { get; } = [];

    /// <summary>The font for the beginning of a text, and how much of the text it is for.</summary>
    internal static Font For(Font wanted, ReadOnlySpan<char> text, out int length)
    {
        length = text.Length;
        if (Fallbacks.Count == 0 || wanted.Has(text)) return wanted;

        // Letters stay together with the marks on them.
        length = StringInfo.GetNextTextElementLength(text);
        var font = For(wanted, text[..length]);
        while (length < text.Length)
        {
            var next = StringInfo.GetNextTextElementLength(text[length..]);
            if (For(wanted, text.Slice(length, next)) != font) break;
            length += next;
        }
        return font;
    }

    static Font For(Font wanted, ReadOnlySpan<char> letter)
    {
        if (wanted.Has(letter)) return wanted;

        foreach (var other in Fallbacks)
            if (other.Has(letter)) return other;
        return wanted;
    }
}
