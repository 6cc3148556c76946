using System.Numerics;

namespace Engine.Maths;

/// <summary>Rotations in degrees. Angles about the three axes turn about z first, then x, then y.</summary>
public static class Angles
{
    const double ToRadians = Math.PI / 180;
    const double ToDegrees = 180 / Math.PI;

    public static Quaternion ToRotation(Vector3 angles) => Quaternion.CreateFromYawPitchRoll(
        (float)(angles.Y * ToRadians), (float)(angles.X * ToRadians), (float)(angles.Z * ToRadians));

    /// <summary>The angles of a rotation, each from 0 up to 360; a half turn about y reads (0, 180, 0).</summary>
    public static Vector3 FromRotation(Quaternion rotation)
    {
        double x = rotation.X, y = rotation.Y, z = rotation.Z, w = rotation.W;
        var length = x * x + y * y + z * z + w * w;
        if (length == 0) return Vector3.Zero;

        var sine = 2 * (w * x - y * z) / length;
        // Looking straight up or down, turns about y and z are the same turn: give it all to y.
        if (Math.Abs(sine) > 0.9999999)
            return new(Whole(Math.CopySign(90, sine)), Whole(2 * Math.Atan2(y, w) * ToDegrees), 0);

        return new(
            Whole(Math.Asin(sine) * ToDegrees),
            Whole(Math.Atan2(2 * (w * y + x * z), length - 2 * (x * x + y * y)) * ToDegrees),
            Whole(Math.Atan2(2 * (w * z + x * y), length - 2 * (x * x + z * z)) * ToDegrees));
    }

    public static Quaternion About(Vector3 axis, float degrees) =>
        axis == Vector3.Zero ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), (float)(degrees * ToRadians));

    /// <summary>The shortest rotation that turns one direction into another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (from == Vector3.Zero || to == Vector3.Zero) return Quaternion.Identity;

        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var cosine = Vector3.Dot(from, to);
        if (cosine < -0.999999f) return About(AnyAcross(from), 180);

        var axis = Vector3.Cross(from, to);
        return Quaternion.Normalize(new(axis, 1 + cosine));
    }

    /// <summary>Turns z towards a direction, with y as near to "up" as that allows.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        if (forward == Vector3.Zero) return Quaternion.Identity;

        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        x = x.LengthSquared() < 1e-12f ? AnyAcross(z) : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>Mixes two rotations along the shorter way; t outside 0..1 counts as the nearer end.</summary>
    public static Quaternion Mix(Quaternion from, Quaternion to, float t) => Quaternion.Lerp(from, to, Math.Clamp(t, 0, 1));

    static Vector3 AnyAcross(Vector3 direction) =>
        Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY));

    static float Whole(double degrees)
    {
        if (degrees < 0) degrees += 360;
        // Rounding leaves a trace of a degree on either side of a full turn.
        return degrees is < 1e-5 or > 360 - 1e-5 ? 0 : (float)degrees;
    }
}
