using Engine.Objects;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine.Writing;

/// <summary>A typeface of the program's own, and the words that were set in it so far.</summary>
public sealed class Font : EngineObject
{
    const int MostWords = 4096;

    // Figures of one height and width: a number that counts up neither jumps nor trembles. Joined letters look like a
    // fault on a button.
    static readonly Feature[] features = [Feature.Parse("lnum"), Feature.Parse("tnum"), Feature.Parse("-liga")];

    readonly SKTypeface typeface;
    readonly SKFont letters;
    readonly HarfBuzzSharp.Font shaper;
    readonly Dictionary<string, Word> words = [];
    readonly Dictionary<string, Word>.AlternateLookup<ReadOnlySpan<char>> wordsBySpan;

    public Font(byte[] file)
    {
        typeface = SKTypeface.FromData(SKData.CreateCopy(file)) ?? throw new InvalidDataException("This is no font");
        letters = new(typeface, Word.Size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, BaselineSnap = false };
        shaper = MakeShaper(file, typeface.UnitsPerEm);
        wordsBySpan = words.GetAlternateLookup<ReadOnlySpan<char>>();

        var metrics = letters.Metrics;
        Ascent = (metrics.Leading / 2 - metrics.Ascent) / Word.Size;
        Descent = (metrics.Leading / 2 + metrics.Descent) / Word.Size;
        CapHeight = metrics.CapHeight / Word.Size;
    }

    /// <summary>What bold text is set in; this font itself when there is none.</summary>
    public Font? Bold { get; set; }

    /// <summary>How far a line reaches above and below its baseline, as a part of the size.</summary>
    public float Ascent { get; }
    public float Descent { get; }
    public float CapHeight { get; }

    internal bool Has(ReadOnlySpan<char> text) => letters.ContainsGlyphs(text);

    /// <summary>The glyphs of a word. Words that were met before cost nothing.</summary>
    internal Word Shape(ReadOnlySpan<char> text)
    {
        if (wordsBySpan.TryGetValue(text, out var known)) return known;

        if (words.Count >= MostWords) words.Clear();
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, features);
        return words[text.ToString()] = MakeWord(buffer.GetGlyphInfoSpan(), buffer.GetGlyphPositionSpan(), text.IsWhiteSpace());
    }

    protected override void OnFreed()
    {
        shaper.Dispose();
        letters.Dispose();
        typeface.Dispose();
    }

    static unsafe HarfBuzzSharp.Font MakeShaper(byte[] file, int unitsPerEm)
    {
        fixed (byte* bytes = file)
        {
            using var blob = new Blob((nint)bytes, file.Length, MemoryMode.Duplicate);
            using var face = new Face(blob, 0);
            var shaper = new HarfBuzzSharp.Font(face);
            shaper.SetScale(unitsPerEm, unitsPerEm);
            shaper.SetFunctionsOpenType();
            return shaper;
        }
    }

    Word MakeWord(ReadOnlySpan<GlyphInfo> shaped, ReadOnlySpan<GlyphPosition> positions, bool isBlank)
    {
        var scale = Word.Size / typeface.UnitsPerEm;
        var glyphs = new ushort[shaped.Length];
        var places = new SKPoint[shaped.Length];
        var end = 0;
        for (var i = 0; i < shaped.Length; i++)
        {
            glyphs[i] = (ushort)shaped[i].Codepoint;
            places[i] = new((end + positions[i].XOffset) * scale, -positions[i].YOffset * scale);
            end += positions[i].XAdvance;
        }
        using var builder = new SKTextBlobBuilder();
        if (!isBlank) builder.AddPositionedRun(glyphs, letters, places);
        return new(this, builder.Build(), (float)end / typeface.UnitsPerEm);
    }
}
