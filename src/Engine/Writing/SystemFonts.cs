using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Engine.Writing;

/// <summary>
/// Letters that the program did not bring along: players have names in any script. Nothing is looked at before the
/// first of them is shown.
/// </summary>
static partial class SystemFonts
{
    static readonly Dictionary<(Rune Letter, bool IsBold), Font?> byLetter = [];
    static readonly Dictionary<string, Font> byName = [];

    /// <summary>A font with this letter as readers of a language know it, or null.</summary>
    public static Font? Find(ReadOnlySpan<char> letter, bool isBold, string language)
    {
        Rune.DecodeFromUtf16(letter, out var rune, out var length);
        if (byLetter.TryGetValue((rune, isBold), out var known)) return known;

        var typeface = OperatingSystem.IsLinux() ? Ask(rune, isBold, language)
            : SKFontManager.Default.MatchCharacter(null, isBold ? SKFontStyle.Bold : SKFontStyle.Normal, [language], rune.Value);
        // Where no font has the letter, the system may answer with the one that comes closest. A mark on it that the font lacks
        // must not cost other names the letter.
        var font = typeface is null ? null : FontOf(typeface);
        return byLetter[(rune, isBold)] = font is not null && font.Shape(letter[..length]).IsWhole ? font : null;
    }

    /// <summary>To be called when the language changes: other fonts come first then.</summary>
    public static void Forget() => byLetter.Clear();

    static Font FontOf(SKTypeface typeface)
    {
        var name = $"{typeface.FamilyName} {typeface.FontWeight}";
        return byName.TryGetValue(name, out var known) ? known : byName[name] = new(typeface) { Name = name };
    }

    // This Skia was built without the library that knows Linux' fonts, since it would slow down every start.
    static SKTypeface? Ask(Rune letter, bool isBold, string language)
    {
        try
        {
            var wanted = FcNameParse($":lang={language}:charset={letter.Value:x}{(isBold ? ":bold" : "")}");
            FcConfigSubstitute(0, wanted, 0);
            FcDefaultSubstitute(wanted);
            var found = FcFontMatch(0, wanted, out _);
            FcPatternDestroy(wanted);
            if (found == 0) return null;

            FcPatternGetString(found, "file", 0, out var file);
            FcPatternGetInteger(found, "index", 0, out var index);
            var typeface = Marshal.PtrToStringUTF8(file) is { } path ? SKTypeface.FromFile(path, index) : null;
            FcPatternDestroy(found);
            return typeface;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    const string FontConfig = "libfontconfig.so.1";

    [LibraryImport(FontConfig, StringMarshalling = StringMarshalling.Utf8)] private static partial nint FcNameParse(string name);
    [LibraryImport(FontConfig)] private static partial int FcConfigSubstitute(nint config, nint pattern, int kind);
    [LibraryImport(FontConfig)] private static partial void FcDefaultSubstitute(nint pattern);
    [LibraryImport(FontConfig)] private static partial nint FcFontMatch(nint config, nint pattern, out int result);
    [LibraryImport(FontConfig)] private static partial void FcPatternDestroy(nint pattern);
    [LibraryImport(FontConfig, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetString(nint pattern, string name, int number, out nint value);
    [LibraryImport(FontConfig, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetInteger(nint pattern, string name, int number, out int value);
}
