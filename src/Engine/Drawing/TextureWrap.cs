namespace Engine.Drawing;

/// <summary>What a texture shows outside of its own area.</summary>
public enum TextureWrap { Repeat, Clamp }
