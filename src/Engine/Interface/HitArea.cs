using Engine.Drawing;
using Engine.Maths;

namespace Engine.Interface;

/// <summary>Draws nothing, but the pointer meets it.</summary>
public class HitArea : Graphic
{
    protected internal override void Draw(Painter painter, Color color) { }
}
