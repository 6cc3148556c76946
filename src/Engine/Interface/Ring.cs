using Engine.Drawing;
using Engine.Maths;

namespace Engine.Interface;

/// <summary>A line that runs along the edge of a circle, from the top and clockwise, as far as it is filled.</summary>
public sealed class Ring : Graphic
{
    /// <summary>From 0, nothing, to 1, the whole circle.</summary>
    public float Filled { get; set => Show(ref field, value); } = 1;

    /// <summary>How thick the line is.</summary>
    public float Thickness { get; set => Show(ref field, value); } = 1;

    protected internal override void Draw(Painter painter, Color color)
    {
        if (Filled > 0) painter.Arc(Rect.Area, Rect.Matrix, Thickness, Filled, color);
    }
}
