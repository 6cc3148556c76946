using System.Globalization;

namespace Engine.Writing;

/// <summary>The fonts that are used where none is named, or where the named one lacks a letter.</summary>
public static class Fonts
{
    static readonly Dictionary<Font, Font?> companions = [];
    static Font? standard;
    static string language = "en";
    static Func<Font, Font?> findCompanion = static _ => null;

    /// <summary>The program sets it before it shows a text.</summary>
    public static Font Default
    {
        get => standard ?? throw new InvalidOperationException("A text is shown before Fonts.Default is set");
        set => standard = value;
    }

    /// <summary>
    /// Says where letters come from that a text's own font lacks. The same sign looks different from country to country,
    /// so this follows what the player reads.
    /// </summary>
    /// <param name="newLanguage">Such as "ja" or "zh-tw", for letters that only the system's fonts have.</param>
    /// <param name="companionOf">Told a font, it returns one of the same look with the letters of the language, or null.</param>
    public static void Follow(string newLanguage, Func<Font, Font?> companionOf)
    {
        (language, findCompanion) = (newLanguage, companionOf);
        companions.Clear();
        SystemFonts.Forget();
    }

    /// <summary>Sets as much of a text's beginning as one font has the letters for.</summary>
    internal static Word Shape(Font wanted, ReadOnlySpan<char> text, out int length)
    {
        length = text.Length;
        var word = wanted.Shape(text);
        if (word.IsWhole) return word;

        if (IsReadFromRight(text, out var letter) && For(wanted, letter).Shape(text) is { IsWhole: true } whole) return whole;

        // Letters stay together with the marks on them.
        length = StringInfo.GetNextTextElementLength(text);
        var font = For(wanted, text[..length]);
        while (length < text.Length)
        {
            var next = StringInfo.GetNextTextElementLength(text[length..]);
            // Numbers run the other way in some scripts.
            if (For(wanted, text.Slice(length, next)) != font || char.IsDigit(text[length]) != char.IsDigit(text[0])) break;
            length += next;
        }
        return font.Shape(text[..length]);
    }

    /// <summary>
    /// Whether a word has Arabic or Hebrew letters and no others. Then its brackets and points belong to them, and open to the
    /// side from which they are read.
    /// </summary>
    static bool IsReadFromRight(ReadOnlySpan<char> word, out ReadOnlySpan<char> letter)
    {
        letter = default;
        for (var i = 0; i < word.Length; i++)
        {
            if (!char.IsLetterOrDigit(word[i])) continue;
            if (char.IsDigit(word[i]) || word[i] is not (>= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFF')) return false;
            if (letter.IsEmpty) letter = word.Slice(i, 1);
        }
        return !letter.IsEmpty;
    }

    static Font For(Font wanted, ReadOnlySpan<char> letter)
    {
        if (wanted.Shape(letter).IsWhole) return wanted;
        if (!companions.TryGetValue(wanted, out var companion)) companions[wanted] = companion = findCompanion(wanted);
        if (companion is not null && companion.Shape(letter).IsWhole) return companion;
        return SystemFonts.Find(letter, wanted.IsBold, language) ?? wanted;
    }
}
