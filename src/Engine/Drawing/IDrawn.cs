using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// Something that cameras draw: by order number, then from far to near, then by place in the tree.
/// </summary>
public interface IDrawn
{
    SceneObject Object { get; }

    /// <summary>Higher ones are drawn later, wherever they lie.</summary>
    int Order { get; }

    /// <summary>Counts as this much farther away when the order is found; a shadow lies behind what casts it.</summary>
    float DepthBias { get; }

    /// <summary>Whether it is drawn after all cameras, with pixels of the screen as units.</summary>
    bool IsOverlay => false;

    bool IsSeenBy(Camera camera) => camera.Sees(Object);

    void Draw(Painter painter);
}
