using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Program;

namespace Engine.Writing;

/// <summary>Shows a text in the world, its area centred on the object.</summary>
public sealed class TextRenderer : Renderer
{
    readonly TextBlock block = new();

    public string Text
    {
        get => block.Text;
        set
        {
            block.Text = value;
            Redraw.Request();
        }
    }

    public TextStyle Style
    {
        get => block.Style;
        set
        {
            block.Style = value;
            Redraw.Request();
        }
    }

    /// <summary>What the text may fill, in units of the object.</summary>
    public Vector2 Area
    {
        get => block.Area;
        set
        {
            block.Area = value;
            Redraw.Request();
        }
    }

    public Material? Material { get; set => Show(out field, value); }

    public override void Draw(Painter painter) =>
        block.Draw(painter, Matrix4x4.CreateTranslation(-Area.X / 2, -Area.Y / 2, 0) * Transform.Matrix, Color, Material);
}
