namespace Engine.Drawing;

/// <summary>How a texture is drawn at another size than its own.</summary>
public enum TextureFilter
{
    /// <summary>Hard pixels.</summary>
    Point,
    Smooth,
    /// <summary>Smooth also when drawn much smaller than it is.</summary>
    Fine,
}
