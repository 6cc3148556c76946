namespace Engine.Drawing;

/// <summary>What a pixel of a texture holds, one byte each.</summary>
public enum TextureFormat
{
    /// <summary>Red, green, blue and opacity.</summary>
    Rgba32,
    /// <summary>Red, green and blue; always opaque.</summary>
    Rgb24,
}
