using SkiaSharp;

namespace Engine.Writing;

/// <summary>The glyphs of a word and where they stand, for a size of 1.</summary>
sealed class Word(Font font, ushort[] glyphs, SKPoint[] places, float width)
{
    // A word is rarely on the screen in more sizes than this at once.
    const int MostSizes = 4;

    readonly List<(float Size, SKTextBlob Glyphs)> drawn = [];

    public Font Font => font;
    public float Width => width;

    /// <summary>Ready to be drawn in one call; null for a blank.</summary>
    public SKTextBlob? InSize(float size)
    {
        foreach (var (known, blob) in drawn)
            if (known == size) return blob;
        if (glyphs.Length == 0) return null;

        var grown = new SKPoint[places.Length];
        for (var i = 0; i < places.Length; i++) grown[i] = new(places[i].X * size, places[i].Y * size);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(glyphs, font.Sized(size), grown);
        var built = builder.Build();
        if (drawn.Count == MostSizes) drawn.RemoveAt(0);
        if (built is not null) drawn.Add((size, built));
        return built;
    }
}
