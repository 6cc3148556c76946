/*
 * Draws a laid-out text on a canvas lent by the painter: the outline if the material asks for one,
 * then letters with their underlines, and after the canvas is given back, the pictures as quads.
 * Draw first finds out whether the text rests unturned and keeps that in isSharp, by which
 * baselines and underlines are rounded to pixels. Lines count upwards but the canvas downwards, so
 * heights change sign on the way. All text blocks share the two paints, so a changed stroke or
 * style of ink must be set back.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Program;
using SkiaSharp;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    // Parts of the letters' size.
    const float UnderlineDepth = 0.1f, UnderlineHeight = 0.06f, MostOverhang = 0.5f;

    static readonly SKPaint ink = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    static readonly SKPaint fading = new();

    Matrix4x4? lastPlace;
    bool isSharp;

    /// <summary>Draws the text with the lower left corner of its area at the origin of a space.</summary>
    internal void Draw(Painter painter, in Matrix4x4 toWorld, Color color, Material? material)
    {
        LayOut();
        if (pieces.Count == 0 || color.A <= 0) return;

        // Lines at rest stand on whole rows of pixels. A text on its way would tremble that way, so it follows when it arrives.
        var isMoving = lastPlace is { } last && last != toWorld;
        if (isMoving) Redraw.Request();
        lastPlace = toWorld;

        var canvas = painter.Lend(toWorld);
        // Rounding needs rows that are not tilted, and a scale above 0 because BaselineOf and
        // InPixels divide by it.
        isSharp = !isMoving && canvas.TotalMatrix is { SkewX: 0, SkewY: 0, ScaleY: > 0 };
        var (outline, width) = material.Outline();
        if (width > 0) DrawOutlined(canvas, color, outline, width);
        else DrawLetters(canvas, color, isOneColor: false);
        painter.TakeBack();
        DrawPictures(painter, toWorld, color.A);
    }

    void DrawOutlined(SKCanvas canvas, Color color, Color outline, float width)
    {
        // A text that fades does so as a whole: its outline must not shine through the letters.
        var isFaded = color.A < 1;
        if (isFaded)
        {
            // The layer fades once, as it is restored, so the letters go into it with an alpha of
            // 1.
            fading.ColorF = new(1, 1, 1, color.A);
            canvas.SaveLayer(ReachOf(width), fading);
        }
        // Half of a stroke lies inside the letter's edge, where the fill drawn next covers it: a
        // width of 3 needs a stroke of 6.
        ink.StrokeWidth = width * 2;
        ink.Style = SKPaintStyle.Stroke;
        DrawLetters(canvas, outline, isOneColor: true);
        // Drawing without an outline doesn't set the style and counts on Fill.
        ink.Style = SKPaintStyle.Fill;
        DrawLetters(canvas, color.WithAlpha(1), isOneColor: false);
        if (isFaded) canvas.Restore();
    }

    void DrawLetters(SKCanvas canvas, Color color, bool isOneColor)
    {
        var space = canvas.TotalMatrix;
        var stroke = ink.StrokeWidth;
        foreach (var piece in pieces)
        {
            if (piece.Word?.Glyphs is not { } glyphs) continue;

            var scale = piece.Size / Word.Size;
            // The matrix scales strokes too: at a scale of 0.5, a stroke of 4 is set to 8 to come
            // out as 4.
            ink.StrokeWidth = stroke / scale;
            Take(isOneColor ? color : ColorOf(piece, color));
            canvas.SetMatrix(space.PreConcat(SKMatrix.CreateScaleTranslation(scale, scale, piece.X, BaselineOf(piece, space))));
            canvas.DrawText(glyphs, 0, 0, ink);
        }
        ink.StrokeWidth = stroke;
        canvas.SetMatrix(space);
        DrawUnderlines(canvas, space, color, isOneColor);
    }

    void DrawUnderlines(SKCanvas canvas, in SKMatrix space, Color color, bool isOneColor)
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            var first = pieces[i];
            if (!IsUnderlined(first)) continue;

            // In one go, or else there would be a seam between any two words.
            while (i + 1 < pieces.Count && IsUnderlined(pieces[i + 1]) && pieces[i + 1].Line == first.Line && pieces[i + 1].Style.Color == first.Style.Color) i++;
            var line = lines[first.Line];
            // The line's width ends with its last piece that is no blank, so blanks at its end are
            // not underlined.
            var right = MathF.Min(pieces[i].X + pieces[i].Width, line.Left + line.Width);
            var top = BaselineOf(first, space) + InPixels(first.Size * UnderlineDepth, space);
            Take(isOneColor ? color : ColorOf(first, color));
            canvas.DrawRect(first.X, top, right - first.X, InPixels(first.Size * UnderlineHeight, space), ink);
        }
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
            // A picture takes the text's alpha but not its colour; without a colour of its own it
            // is drawn in white, unchanged.
            var tint = piece.Style.Color ?? Color.White;
            painter.Quad(corners, sprite.Coordinates, sprite.Texture, null, tint.WithAlpha(tint.A * alpha), isSharp);
        }
    }

    bool IsUnderlined(in Piece piece) => style.IsUnderlined || piece.Style.IsUnderlined || piece.Style.Link != 0;

    // In Skia's direction, which is down.
    float BaselineOf(in Piece piece, in SKMatrix space)
    {
        var y = -lines[piece.Line].Baseline;
        // With TransY 100.3, ScaleY 2 and a baseline at 10, the row 80.3 becomes 80, which is
        // -10.15 in the text's units.
        return isSharp ? (MathF.Round(space.TransY + y * space.ScaleY) - space.TransY) / space.ScaleY : y;
    }

    /// <summary>
    /// At least one pixel, or thin underlines would round to nothing: at a scale of 2, 1.2 becomes
    /// 1 and 0.1 becomes 0.5.
    /// </summary>
    float InPixels(float length, in SKMatrix space) =>
        isSharp ? MathF.Max(1, MathF.Round(length * space.ScaleY)) / space.ScaleY : length;

    /// <summary>All that the letters may touch, with this much around them.</summary>
    SKRect ReachOf(float around)
    {
        around += fittedSize * MostOverhang;
        return new(bounds.Left - around, -bounds.Top - around, bounds.Right + around, -bounds.Bottom + around);
    }

    /// <summary>
    /// A link's colour goes before the piece's own, and either is multiplied by the text's alpha.
    /// </summary>
    Color ColorOf(in Piece piece, Color color) =>
        ((piece.Style.Link != 0 ? style.LinkColor : null) ?? piece.Style.Color) is { } own ? own.WithAlpha(own.A * color.A) : color;

    static void Take(Color color) => ink.ColorF = new(color.R, color.G, color.B, color.A);
}
