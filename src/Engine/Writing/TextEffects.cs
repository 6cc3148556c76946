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

    internal static bool TryGetOutline(this Material? material, out Color color, out float width)
    {
        (color, width) = (default, 0);
        if (!material.Exists() || !material.Has(outlineWidth)) return false;

        (color, width) = (material.GetColor(outlineColor), material.GetFloat(outlineWidth));
        return color.A > 0 && width > 0;
    }

    internal static bool TryGetShadow(this Material? material, out Color color, out Vector2 offset)
    {
        (color, offset) = (default, default);
        if (!material.Exists() || !material.Has(shadowColor)) return false;

        var given = material.GetVector(shadowOffset);
        (color, offset) = (material.GetColor(shadowColor), new(given.X, given.Y));
        return color.A > 0;
    }
}
