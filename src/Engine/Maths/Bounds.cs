using System.Numerics;

namespace Engine.Maths;

/// <summary>An upright box in space, given by its middle and its size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public static Bounds FromCorners(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public Vector3 Min => Center - Size / 2;
    public Vector3 Max => Center + Size / 2;

    public Bounds Including(Bounds other) => FromCorners(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box around these bounds after a change of space.</summary>
    public Bounds In(in Matrix4x4 space)
    {
        var reach = Vector3.Abs(new Vector3(space.M11, space.M12, space.M13)) * Size.X
            + Vector3.Abs(new Vector3(space.M21, space.M22, space.M23)) * Size.Y
            + Vector3.Abs(new Vector3(space.M31, space.M32, space.M33)) * Size.Z;
        return new(Vector3.Transform(Center, space), reach);
    }
}
