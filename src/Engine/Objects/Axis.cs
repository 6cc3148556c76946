using System.Numerics;

namespace Engine.Objects;

/// <summary>One direction of the plane.</summary>
public enum Axis { Horizontal, Vertical }

/// <summary>The part of a vector that lies along an axis.</summary>
public static class AxisParts
{
    public static float Along(this Vector2 vector, Axis axis) => axis == Axis.Horizontal ? vector.X : vector.Y;

    public static Vector2 With(this Vector2 vector, Axis axis, float value) =>
        axis == Axis.Horizontal ? vector with { X = value } : vector with { Y = value };
}
