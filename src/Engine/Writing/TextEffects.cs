using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Writing;

/// <summary>The outline and the shadow that a text's material may ask for. Widths and offsets are in the text's units.</summary>
public static class TextEffects
{
    static readonly int outlineColor = Material.Id("_OutlineColor");
    static readonly int outlineWidth = Material.Id("_OutlineWidth");
    static readonly int shadowColor = Material.Id("_UnderlayColor");
    static readonly int shadowOffset = Material.Id("_UnderlayOffset");

    public static Material WithOutline(this Material material, Color color, float width)
    {
        material.Set(outlineColor, color);
        material.Set(outlineWidth, width);
        return material;
    }

    /// <summary>A copy of the letters behind them; a negative y lies below.</summary>
    public static Material WithShadow(this Material material, Color color, Vector2 offset)
    {
        material.Set(shadowColor, color);
        material.Set(shadowOffset, new Vector4(offset, 0, 0));
        return material;
    }

    /// <summary>No width where there is no outline.</summary>
    internal static (Color Color, float Width) Outline(this Material? material)
    {
        if (!material.Exists() || !material.Has(outlineWidth)) return default;

        var color = material.GetColor(outlineColor);
        return (color, color.A > 0 ? material.GetFloat(outlineWidth) : 0);
    }

    /// <summary>A clear colour where there is no shadow.</summary>
    internal static (Color Color, Vector2 Offset) Shadow(this Material? material)
    {
        if (!material.Exists() || !material.Has(shadowColor)) return default;

        var offset = material.GetVector(shadowOffset);
        return (material.GetColor(shadowColor), new(offset.X, offset.Y));
    }
}
