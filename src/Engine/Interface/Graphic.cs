using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>Something that a canvas shows in the rectangle of its object, and that the pointer can hit.</summary>
public abstract class Graphic : Component
{
    Fade tint = new(Color.White, Color.White, 0, 0);

    public Color Color { get; set => Show(ref field, value); } = Color.White;

    public Material? Material { get; set => Show(ref field, value); }

    /// <summary>Whether the pointer meets it, also where nothing is drawn.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>The canvas that showed it last.</summary>
    public Canvas? Canvas { get; internal set; }

    /// <summary>What the state of a control adds to the graphic's own colour.</summary>
    public Color Tint => tint.At(Clock.Time);

    /// <summary>Moves the tint to a colour, at once or over this time.</summary>
    public void FadeTint(Color to, float seconds)
    {
        if (tint.To == to && (seconds > 0 || tint.IsOver(Clock.Time))) return;

        tint = new(Tint, to, Clock.Time, seconds);
        Redraw.Request();
    }

    /// <summary>The part of the plane around the own pivot that may be drawn on.</summary>
    public virtual Rect DrawnArea => Rect.Area;

    /// <summary>Draws the graphic alone, without its tints, into a picture that shows this part of its plane.</summary>
    public void DrawInto(RenderTexture picture, Rect part)
    {
        Matrix4x4.Invert(Rect.Matrix, out var toPlane);
        // Rounding must not make it look like a view in perspective.
        toPlane.M44 = 1;
        var toPixels = Matrix4x4.CreateTranslation(-part.Left, -part.Top, 0) * Matrix4x4.CreateScale(picture.Width / part.Width, -picture.Height / part.Height, 1);
        picture.Draw(toPlane * toPixels, painter => Draw(painter, Color.White));
    }

    /// <summary>Draws in this colour, which holds everything that tints the graphic.</summary>
    protected internal abstract void Draw(Painter painter, Color color);

    protected internal override void OnEnabled() => Canvas.Outdate();
    protected internal override void OnDisabled() => Canvas.Outdate();

    internal void Draw(Painter painter, float alpha)
    {
        if (!tint.IsOver(Clock.Time)) Redraw.Request();
        var color = Color * Tint;
        if (color.A * alpha > 0) Draw(painter, color.WithAlpha(color.A * alpha));
    }

    private protected static void Show<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw.Request();
    }
}
