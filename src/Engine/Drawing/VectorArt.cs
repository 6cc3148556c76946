using SkiaSharp;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>Draws SVG files.</summary>
static class VectorArt
{
    /// <summary>Draws a file at its stated size; where one side is given, the other follows.</summary>
    public static SKImage Draw(ReadOnlySpan<byte> file, int width, int height)
    {
        using var svg = new SKSvg();
        using var stream = new MemoryStream(file.ToArray());
        var picture = svg.Load(stream) ?? throw new FormatException("The file holds no vector art");
        var stated = picture.CullRect;
        if (width <= 0) width = (int)MathF.Round(height > 0 ? height * stated.Width / stated.Height : stated.Width);
        if (height <= 0) height = (int)MathF.Round(width * stated.Height / stated.Width);

        return SkiaPixels.MakeImage(width, height, target =>
        {
            using var surface = SKSurface.Create(target);
            surface.Canvas.Clear();
            surface.Canvas.Scale(width / stated.Width, height / stated.Height);
            surface.Canvas.Translate(-stated.Left, -stated.Top);
            surface.Canvas.DrawPicture(picture);
        });
    }
}
