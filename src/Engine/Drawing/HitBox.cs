using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>A box that can be hit by a ray from the screen. It moves, turns and grows with its object.</summary>
public sealed class HitBox : Component
{
    static readonly List<HitBox> boxes = [];

    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Whether its object can be clicked, dragged and scrolled like a control, wherever no canvas lies over it.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>
    /// Finds every box under a pixel as seen by a camera, in no particular order. Returns how many were written; a full
    /// buffer may mean that there are more.
    /// </summary>
    public static int FindAt(Vector2 screenPoint, Camera camera, Span<HitBox> found)
    {
        var from = camera.ScreenToWorld(screenPoint);
        var forward = Vector3.Transform(Vector3.UnitZ, camera.Transform.Rotation);
        var count = 0;
        foreach (var box in boxes)
        {
            if (count == found.Length) break;
            if (box.DistanceAlong(from, forward) is not null) found[count++] = box;
        }
        return count;
    }

    /// <summary>The box that takes the pointer at this pixel, and the camera that sees it there.</summary>
    internal static (HitBox? Box, Camera? Camera) FindForPointer(Vector2 screenPoint)
    {
        var cameras = DrawList.Cameras;
        for (var i = cameras.Count - 1; i >= 0; i--)
            if (!cameras[i].Target.Exists() && FindNearest(screenPoint, cameras[i]) is { } box) return (box, cameras[i]);
        return default;
    }

    protected internal override void OnEnabled() => boxes.Add(this);
    protected internal override void OnDisabled() => boxes.Remove(this);

    static HitBox? FindNearest(Vector2 screenPoint, Camera camera)
    {
        HitBox? nearest = null;
        var least = float.PositiveInfinity;
        var from = camera.ScreenToWorld(screenPoint);
        var forward = Vector3.Transform(Vector3.UnitZ, camera.Transform.Rotation);
        foreach (var box in boxes)
        {
            if (!box.TakesPointer || !camera.Sees(box.Object) || box.DistanceAlong(from, forward) is not { } distance || distance > least) continue;

            (nearest, least) = (box, distance);
        }
        return nearest;
    }

    /// <summary>How far a ray goes until it meets the box, or null.</summary>
    float? DistanceAlong(Vector3 from, Vector3 direction)
    {
        // What has no width or height is not there; without depth it is merely flat.
        var scale = Transform.WorldScale;
        if (scale.X == 0 || scale.Y == 0) return null;

        var start = Transform.ToLocal(from) - Center;
        var step = Transform.VectorToLocal(direction);
        float enter = 0, leave = float.PositiveInfinity;
        return Cross(start.X, step.X, Size.X / 2, ref enter, ref leave)
            && Cross(start.Y, step.Y, Size.Y / 2, ref enter, ref leave)
            && Cross(start.Z, step.Z, Size.Z / 2, ref enter, ref leave) ? enter : null;
    }

    // Narrows the stretch of the ray that lies between two opposite faces.
    static bool Cross(float start, float step, float reach, ref float enter, ref float leave)
    {
        if (MathF.Abs(step) < 1e-9f) return MathF.Abs(start) <= reach;

        float one = (-reach - start) / step, other = (reach - start) / step;
        enter = MathF.Max(enter, MathF.Min(one, other));
        leave = MathF.Min(leave, MathF.Max(one, other));
        return enter <= leave;
    }
}
