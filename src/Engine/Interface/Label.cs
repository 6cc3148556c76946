using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;
using Engine.Writing;

namespace Engine.Interface;

/// <summary>Shows a rich text in its rectangle. All that can be asked about it is up to date at once, also while it is hidden.</summary>
public class Label : Graphic, ILayoutElement
{
    // Rounding on the way to the final width must not break a line.
    const float Slack = 0.05f;

    readonly TextBlock block = new();

    public string Text
    {
        get => block.Text;
        set => SetText(value);
    }

    public TextStyle Style
    {
        get => block.Style;
        set
        {
            if (block.Style == value) return;
            block.Style = value;
            Reshaped();
        }
    }

    /// <summary>The size of the whole text without any line broken.</summary>
    public Vector2 PreferredSize => block.PreferredSize;

    /// <summary>What the lines cover, as seen from the pivot.</summary>
    public Rect TextBounds => Block.Bounds.Moved(Rect.Area.Min);

    public int LineCount => Block.LineCount;

    public override Rect DrawnArea => Rect.Area.Including(TextBounds);

    /// <summary>Takes letters from a buffer, so that a text that changes in every frame leaves no garbage.</summary>
    public void SetText(ReadOnlySpan<char> letters)
    {
        if (block.SetText(letters)) Reshaped();
    }

    /// <summary>See <see cref="TextBlock.PreferredHeight"/>.</summary>
    public float PreferredHeight(float width, float most = float.PositiveInfinity) => block.PreferredHeight(width, most);

    /// <summary>The value of the link below a pixel, or null.</summary>
    public string? LinkAt(Vector2 screenPoint) =>
        Block.LinkAt(new ScreenPoint(screenPoint, Object.GetInParents<Canvas>()?.Camera).In(Rect) - Rect.Area.Min);

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis) =>
        new(0, axis == Axis.Horizontal ? PreferredSize.X + Slack : PreferredHeight(Rect.Size.X), LayoutSize.Unset);

    protected internal override void Draw(Painter painter, Color color) =>
        Block.Draw(painter, Matrix4x4.CreateTranslation(new(Rect.Area.Min, 0)) * Rect.Matrix, color, Material.OrNull());

    TextBlock Block
    {
        get
        {
            block.Area = Rect.Size;
            return block;
        }
    }

    void Reshaped()
    {
        Redraw.Request();
        Layout.MarkDirty(Rect);
    }
}
