using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A texture beside copies of itself, each half as large as the one before. So pictures of many sizes can be drawn in one call, and
/// none of them sparkles.
/// </summary>
sealed class ShrunkCopies : IDisposable
{
    const int Last = 3;

    // From so many texels on a pixel on, the next copy looks better.
    const float Sharpness = 1.5f;

    readonly Vector2 size;

    public ShrunkCopies(Texture original)
    {
        size = original.Size;
        using var surface = SKSurface.Create(SkiaPixels.NativeInfo(original.Width + (original.Width + 1) / 2, original.Height));
        var copy = original.Image;
        for (var level = 0; level <= Last; level++)
        {
            var corner = CornerOf(level);
            surface.Canvas.DrawImage(copy, corner.X, corner.Y, new SKSamplingOptions(SKFilterMode.Nearest));
            if (level == Last) break;

            var half = Halve(copy);
            if (level > 0) copy.Dispose();
            copy = half;
        }
        copy.Dispose();
        Texture = new(surface.Snapshot());
    }

    public Texture Texture { get; }

    /// <summary>Where a point of the original lies in a copy for pictures of which so many texels fall on a pixel.</summary>
    public Vector2 Place(Vector2 coordinate, float texelsPerPixel)
    {
        var level = LevelFor(texelsPerPixel);
        var fromAbove = new Vector2(coordinate.X, 1 - coordinate.Y) * size / (1 << level) + CornerOf(level);
        return new Vector2(fromAbove.X, Texture.Height - fromAbove.Y) / Texture.Size;
    }

    /// <summary>How many texels of the original, in width and height, became one texel of that copy.</summary>
    public static int Reduction(float texelsPerPixel) => 1 << LevelFor(texelsPerPixel);

    public void Dispose() => Texture.DestroyNow();

    static int LevelFor(float texelsPerPixel) => texelsPerPixel < Sharpness ? 0 : Math.Min(Last, (int)MathF.Log2(texelsPerPixel / Sharpness * 2));

    /// <summary>The first copy lies to the right of the original, the others below it.</summary>
    Vector2 CornerOf(int level) => level == 0 ? default : new(size.X, size.Y * (1 - 2f / (1 << level)));

    static SKImage Halve(SKImage image)
    {
        using var surface = SKSurface.Create(SkiaPixels.NativeInfo((image.Width + 1) / 2, (image.Height + 1) / 2));
        surface.Canvas.Scale(0.5f);
        surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }
}
