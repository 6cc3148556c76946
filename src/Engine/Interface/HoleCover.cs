/*
 * Frames the hole with four plain quads, worked out anew at each draw from the present rectangle
 * and hole.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Maths;

namespace Engine.Interface;

/// <summary>Covers its rectangle, but for a hole. The pointer does not reach through it.</summary>
public sealed class HoleCover : Graphic
{
    /// <summary>Around the own pivot.</summary>
    public Rect Hole { get; set => Show(ref field, value); }

    protected internal override void Draw(Painter painter, Color color)
    {
        var (all, hole) = (Rect.Area, Hole);
        // The strips above and below take the full width, those beside only the hole's height, so
        // none overlap and a translucent colour is not blended twice. If the area runs from -50 to
        // 50 and the hole from -10 to 10 both ways, they measure 100 by 40 and 40 by 20.
        Fill(all.Left, hole.Top, all.Right, all.Top);
        Fill(all.Left, all.Bottom, all.Right, hole.Bottom);
        Fill(all.Left, hole.Bottom, hole.Left, hole.Top);
        Fill(hole.Right, hole.Bottom, all.Right, hole.Top);

        void Fill(float left, float bottom, float right, float top)
        {
            var matrix = Rect.Matrix;
            Span<Vector3> corners =
            [
                Vector3.Transform(new(left, bottom, 0), matrix), Vector3.Transform(new(left, top, 0), matrix),
                Vector3.Transform(new(right, top, 0), matrix), Vector3.Transform(new(right, bottom, 0), matrix),
            ];
            painter.Quad(corners, default, null, null, color, isAtRest: true);
        }
    }
}
