using Engine.Objects;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine.Writing;

/// <summary>A typeface of the program's own, and the words that were set in it so far.</summary>
public sealed class Font : EngineObject
{
    // Shaped once at this size; everything else follows in proportion.
    const float ShapedSize = 100;
    const int MostWords = 4096;

    readonly SKTypeface typeface;
    readonly SKShaper shaper;
    readonly Dictionary<float, SKFont> sizes = [];
    readonly Dictionary<string, Word> words = [];
    readonly Dictionary<string, Word>.AlternateLookup<ReadOnlySpan<char>> wordsBySpan;

    public Font(byte[] file)
    {
        typeface = SKTypeface.FromData(SKData.CreateCopy(file)) ?? throw new InvalidDataException("This is no font");
        shaper = new(typeface);
        wordsBySpan = words.GetAlternateLookup<ReadOnlySpan<char>>();
        var metrics = Sized(ShapedSize).Metrics;
        (Ascent, Descent) = (-metrics.Ascent / ShapedSize, metrics.Descent / ShapedSize);
        CapHeight = metrics.CapHeight / ShapedSize;
    }

    /// <summary>What bold text is set in; this font itself when there is none.</summary>
    public Font? Bold { get; set; }

    /// <summary>How far letters reach above and below the baseline, as a part of the size.</summary>
    public float Ascent { get; }
    public float Descent { get; }
    public float CapHeight { get; }

    internal bool Has(ReadOnlySpan<char> text) => Sized(ShapedSize).ContainsGlyphs(text);

    /// <summary>The glyphs of a word. Words that were met before cost nothing.</summary>
    internal Word Shape(ReadOnlySpan<char> text)
    {
        if (wordsBySpan.TryGetValue(text, out var known)) return known;

        if (words.Count >= MostWords) words.Clear();
        var shaped = shaper.Shape(text.ToString(), Sized(ShapedSize));
        var glyphs = new ushort[shaped.Codepoints.Length];
        var places = new SKPoint[glyphs.Length];
        for (var i = 0; i < glyphs.Length; i++)
        {
            glyphs[i] = (ushort)shaped.Codepoints[i];
            places[i] = new(shaped.Points[i].X / ShapedSize, shaped.Points[i].Y / ShapedSize);
        }
        return words[text.ToString()] = new(this, glyphs, places, shaped.Width / ShapedSize);
    }

    internal SKFont Sized(float size)
    {
        if (sizes.TryGetValue(size, out var known)) return known;

        return sizes[size] = new(typeface, size)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
        };
    }

    protected override void OnFreed()
    {
        shaper.Dispose();
        typeface.Dispose();
    }
}
