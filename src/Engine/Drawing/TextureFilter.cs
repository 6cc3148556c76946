namespace Engine.Drawing;

/// <summary>How a texture is drawn at another size than its own.</summary>
public enum TextureFilter
{
    Smooth,
    /// <summary>Hard pixels.</summary>
    Point,
}
