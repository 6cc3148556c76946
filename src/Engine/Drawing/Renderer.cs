/*
 * Enters the object in DrawList while it is enabled and takes it out on disabling; its setters go
 * through Show, which requests a redraw.
 */
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Drawing;

/// <summary>Shows its object to the cameras.</summary>
public abstract class Renderer : Component, IDrawn
{
    public int Order { get; set => Show(out field, value); }
    public float DepthBias { get; set => Show(out field, value); }

    /// <summary>Multiplies what is drawn.</summary>
    public Color Color { get; set => Show(out field, value); } = Color.White;

    public abstract void Draw(Painter painter);

    protected internal override void OnEnabled() => DrawList.Add(this);
    protected internal override void OnDisabled() => DrawList.Remove(this);

    /// <summary>
    /// Writes the property's backing field through the out parameter, and requests a redraw even
    /// when the value is unchanged.
    /// </summary>
    private protected static void Show<T>(out T field, T value)
    {
        field = value;
        Redraw.Request();
    }
}
