using SkiaSharp;

namespace Engine.Drawing;

/// <summary>An SVG file, ready to be drawn in any size. Reading the file takes much longer than drawing it. Any thread may do both.</summary>
public sealed class VectorArt : IDisposable
{
    // With fewer pixels it costs more to share the work.
    const int PixelsPerStrip = 200_000;

    readonly SKPicture picture;

    public VectorArt(ReadOnlySpan<byte> file) => picture = VectorReader.Read(file);

    /// <summary>The stated size.</summary>
    public int Width => (int)MathF.Round(picture.CullRect.Width);
    public int Height => (int)MathF.Round(picture.CullRect.Height);

    /// <summary>Draws it once. Where one side is 0 it follows from the other; both are 0 for the stated size.</summary>
    public Texture ToTexture(int width, int height) => new(Draw(width, height));

    /// <summary>In its stated size.</summary>
    internal void Draw(SKCanvas canvas, float alpha)
    {
        using var paint = new SKPaint { ColorF = new(1, 1, 1, alpha) };
        canvas.DrawPicture(picture, alpha < 1 ? paint : null);
    }

    internal SKImage Draw(int width, int height)
    {
        var stated = picture.CullRect;
        if (width <= 0) width = (int)MathF.Round(height > 0 ? height * stated.Width / stated.Height : stated.Width);
        if (height <= 0) height = (int)MathF.Round(width * stated.Height / stated.Width);

        var strips = 1 + width * height / PixelsPerStrip;
        return SkiaPixels.MakeImage(width, height, target => Parallel.For(0, strips, i =>
        {
            var (top, bottom) = (height * i / strips, height * (i + 1) / strips);
            using var strip = target.ExtractSubset(new(0, top, width, bottom));
            using var surface = SKSurface.Create(strip);
            surface.Canvas.Clear();
            surface.Canvas.Translate(0, -top);
            surface.Canvas.Scale(width / stated.Width, height / stated.Height);
            surface.Canvas.Translate(-stated.Left, -stated.Top);
            surface.Canvas.DrawPicture(picture);
        }));
    }

    public void Dispose() => picture.Dispose();
}
