using System.Globalization;

namespace Engine.Writing;

/// <summary>The fonts that are used where none is named, or where the named one lacks a letter.</summary>
public static class Fonts
{
    static Font? standard;

    /// <summary>The program sets it before it shows a text.</summary>
    public static Font Default
    {
        get => standard ?? throw new InvalidOperationException("A text is shown before Fonts.Default is set");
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
