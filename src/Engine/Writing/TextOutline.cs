using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Writing;

/// <summary>The outline that a text's material may ask for. Its width is in the text's units.</summary>
public static class TextOutline
{
    static readonly int outlineColor = Material.Id("_OutlineColor");
    static readonly int outlineWidth = Material.Id("_OutlineWidth");

    public static Material WithOutline(this Material material, Color color, float width)
    {
        material.Set(outlineColor, color);
        material.Set(outlineWidth, width);
        return material;
    }

    /// <summary>No width where there is no outline.</summary>
    internal static (Color Color, float Width) Outline(this Material? material)
    {
        if (!material.Exists()) return default;

        var color = material.GetColor(outlineColor);
        return (color, color.A > 0 ? material.GetFloat(outlineWidth) : 0);
    }
}
