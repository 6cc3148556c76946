using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>Lets a canvas measure as much as a reference size along one side, however many pixels there are.</summary>
public class CanvasScaler : Component
{
    public Vector2 ReferenceSize { get; set; } = new(1000);

    /// <summary>0: the width is that of the reference; 1: the height is.</summary>
    public float Match { get; set; }

    /// <summary>Applies the settings now instead of before the next picture.</summary>
    public void ForceUpdate()
    {
        if (Get<Canvas>() is { } canvas) canvas.Place();
    }

    /// <summary>Pixels per unit of the canvas.</summary>
    internal float ScaleFor(Vector2 pixels)
    {
        var scale = pixels / ReferenceSize;
        return MathF.Pow(scale.X, 1 - Match) * MathF.Pow(scale.Y, Match);
    }
}
