using SkiaSharp;

namespace Engine.Writing;

/// <summary>
/// The glyphs of a word, null for a blank, and its width for a size of 1. They are kept in one size and drawn scaled:
/// Skia cuts the letters for the pixels they end up on.
/// </summary>
sealed record Word(Font Font, SKTextBlob? Glyphs, float Width)
{
    public const float Size = 100;

    /// <summary>Whether the font has all of its letters.</summary>
    public bool IsWhole { get; init; }

    public bool IsRightToLeft { get; init; }
}
