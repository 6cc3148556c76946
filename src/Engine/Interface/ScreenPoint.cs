using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>A pixel, counted from the lower left, as a camera sees it; without a camera, pixels are units of the world.</summary>
public readonly struct ScreenPoint
{
    readonly Vector2 pixel;
    readonly Matrix4x4 toPixels;

    public ScreenPoint(Vector2 point, Camera? camera)
    {
        (pixel, toPixels) = (point, Matrix4x4.Identity);
        if (!camera.Exists()) return;

        // The camera counts pixels from the top.
        pixel.Y = camera.PixelHeight - point.Y;
        toPixels = camera.WorldToPixels;
    }

    public bool IsOn(UIRect rect) => TryFindOn(rect, out var local) && rect.Area.Contains(local);

    /// <summary>The same point as seen from the rectangle's pivot; (0, 0) where it is seen from the side or has no size.</summary>
    public Vector2 In(UIRect rect)
    {
        TryFindOn(rect, out var local);
        return local;
    }

    bool TryFindOn(Transform plane, out Vector2 local)
    {
        local = default;
        var seen = plane.Matrix * toPixels;
        Vector2 right = new(seen.M11, seen.M12), up = new(seen.M21, seen.M22), way = pixel - new Vector2(seen.M41, seen.M42);
        var area = Cross(right, up);
        if (MathF.Abs(area) < 1e-12f) return false;

        local = new(Cross(way, up) / area, Cross(right, way) / area);
        return true;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
