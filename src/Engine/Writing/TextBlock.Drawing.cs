using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    static readonly SKPaint ink = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Draws the text with the lower left corner of its area at the origin of a space.</summary>
    internal void Draw(Painter painter, in Matrix4x4 toWorld, Color color, Material? material)
    {
        LayOut();
        if (pieces.Count == 0 || color.A <= 0) return;

        var canvas = painter.Lend(toWorld);
        if (material.TryGetShadow(out var shadow, out var offset)) DrawGlyphs(canvas, shadow.WithAlpha(shadow.A * color.A), offset, isOneColor: true);
        if (material.TryGetOutline(out var outline, out var width))
        {
            ink.Style = SKPaintStyle.Stroke;
            ink.StrokeWidth = width * 2;
            DrawGlyphs(canvas, outline.WithAlpha(outline.A * color.A), Vector2.Zero, isOneColor: true);
            ink.Style = SKPaintStyle.Fill;
        }
        DrawGlyphs(canvas, color, Vector2.Zero, isOneColor: false);
        painter.TakeBack();
        DrawPictures(painter, toWorld, color.A);
    }

    void DrawGlyphs(SKCanvas canvas, Color color, Vector2 offset, bool isOneColor)
    {
        var space = canvas.TotalMatrix;
        foreach (var piece in pieces)
        {
            if (piece.Word?.InSize(piece.Size) is not { } glyphs) continue;

            var own = isOneColor ? color : piece.Style.Color is { } tagged ? tagged.WithAlpha(tagged.A * color.A) : color;
            ink.ColorF = new(own.R, own.G, own.B, own.A);
            var y = OnWholePixel(-lines[piece.Line].Baseline - offset.Y, space);
            canvas.DrawText(glyphs, piece.X + offset.X, y, ink);
            if (style.IsUnderlined || piece.Style.IsUnderlined)
                canvas.DrawRect(piece.X + offset.X, y + piece.Size * 0.1f, piece.Width, piece.Size * 0.06f, ink);
        }
    }

    // Letters that stand between two rows of pixels are blurred at the top and at the foot.
    static float OnWholePixel(float y, in SKMatrix space)
    {
        if (space.SkewX != 0 || space.SkewY != 0 || space.ScaleY == 0) return y;

        return (MathF.Round(space.TransY + y * space.ScaleY) - space.TransY) / space.ScaleY;
    }

    void DrawPictures(Painter painter, in Matrix4x4 toWorld, float alpha)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var piece in pieces)
        {
            if (piece.Style is not { Sprite: { } sprite, SpriteSet: { } set }) continue;

            var low = lines[piece.Line].Baseline - set.Depth * piece.Size;
            var high = low + set.Height * piece.Size;
            corners[0] = Vector3.Transform(new(piece.X, low, 0), toWorld);
            corners[1] = Vector3.Transform(new(piece.X, high, 0), toWorld);
            corners[2] = Vector3.Transform(new(piece.X + piece.Width, high, 0), toWorld);
            corners[3] = Vector3.Transform(new(piece.X + piece.Width, low, 0), toWorld);
            var tint = piece.Style.Color ?? Color.White;
            painter.Quad(corners, sprite.Coordinates, sprite.Texture, null, tint.WithAlpha(tint.A * alpha));
        }
    }
}
