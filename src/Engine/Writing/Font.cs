using Engine.Objects;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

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

    public Font(byte[] file) : this(SKTypeface.FromData(SKData.CreateCopy(file)) ?? throw new InvalidDataException("This is no font")) { }

    internal Font(SKTypeface typeface)
    {
        this.typeface = typeface;
        letters = new(typeface, Word.Size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, BaselineSnap = false };
        shaper = MakeShaper(typeface);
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

    internal bool IsBold => typeface.IsBold;

    /// <summary>The glyphs of a word. Words that were met before cost nothing.</summary>
    internal Word Shape(ReadOnlySpan<char> text)
    {
        if (wordsBySpan.TryGetValue(text, out var known)) return known;

        if (words.Count >= MostWords) words.Clear();
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        // Numbers run from left to right in every script.
        if (char.IsDigit(text[0])) buffer.Direction = Direction.LeftToRight;
        shaper.Shape(buffer, features);
        return words[text.ToString()] = MakeWord(buffer.GetGlyphInfoSpan(), buffer.GetGlyphPositionSpan(), text.IsWhiteSpace()) with
        {
            IsRightToLeft = buffer.Direction == Direction.RightToLeft,
        };
    }

    protected override void OnFreed()
    {
        shaper.Dispose();
        letters.Dispose();
        typeface.Dispose();
    }

    static HarfBuzzSharp.Font MakeShaper(SKTypeface typeface)
    {
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        var shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        shaper.SetFunctionsOpenType();
        return shaper;
    }

    Word MakeWord(ReadOnlySpan<GlyphInfo> shaped, ReadOnlySpan<GlyphPosition> positions, bool isBlank)
    {
        var scale = Word.Size / typeface.UnitsPerEm;
        var glyphs = new ushort[shaped.Length];
        var places = new SKPoint[shaped.Length];
        var (end, isWhole) = (0, true);
        for (var i = 0; i < shaped.Length; i++)
        {
            glyphs[i] = (ushort)shaped[i].Codepoint;
            isWhole &= glyphs[i] != 0;
            places[i] = new((end + positions[i].XOffset) * scale, -positions[i].YOffset * scale);
            end += positions[i].XAdvance;
        }
        using var builder = new SKTextBlobBuilder();
        if (!isBlank) builder.AddPositionedRun(glyphs, letters, places);
        return new(this, builder.Build(), (float)end / typeface.UnitsPerEm) { IsWhole = isWhole || isBlank };
    }
}
