using System.Numerics;
using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

public sealed unsafe partial class Painter
{
    readonly SKPaint arcPaint = new() { IsStroke = true, IsAntialias = true, StrokeCap = SKStrokeCap.Round };

    /// <summary>Draws a part of a circle within an area, from its top and clockwise.</summary>
    internal void Arc(Rect area, in Matrix4x4 toWorld, float thickness, float part, Color color)
    {
        arcPaint.StrokeWidth = thickness;
        arcPaint.ColorF = new(color.R, color.G, color.B, color.A);
        // Half of the line lies on either side of its way.
        var inset = thickness / 2;
        Lend(toWorld).DrawArc(new(area.Left + inset, -area.Top + inset, area.Right - inset, -area.Bottom - inset), -90, 360 * part, false, arcPaint);
        TakeBack();
    }
}
