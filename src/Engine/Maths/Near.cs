using System.Numerics;

namespace Engine.Maths;

/// <summary>Equality for values that went through arithmetic: nearer than a hundred-thousandth counts as the same.</summary>
public static class Near
{
    const float SquaredTolerance = 1e-10f;

    public static bool IsNear(this Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SquaredTolerance;
    public static bool IsNear(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < SquaredTolerance;
    public static bool IsNear(this Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b) < SquaredTolerance;
    public static bool IsNear(this Color a, Color b) => a.ToVector().IsNear(b.ToVector());
}
