namespace Gildrun.Core;

/// <summary>Places interface elements, and finds out where they are in the world and on the screen.</summary>
public static class RectTransformExtensions
{
    public static void SetAnchor(this UIRect rect, AnchorPreset align) => (rect.AnchorMin, rect.AnchorMax) = align switch
    {
        AnchorPreset.VerticalStretchLeft => (Vector2.Zero, Vector2.UnitY),
        AnchorPreset.VerticalStretchRight => (Vector2.UnitX, Vector2.One),
        AnchorPreset.VerticalStretchCenter => (new(0.5f, 0), new(0.5f, 1)),
        AnchorPreset.HorizontalStretchTop => (Vector2.UnitY, Vector2.One),
        AnchorPreset.HorizontalStretchMiddle => (new(0, 0.5f), new(1, 0.5f)),
        AnchorPreset.HorizontalStretchBottom => (Vector2.Zero, Vector2.UnitX),
        AnchorPreset.StretchAll => (Vector2.Zero, Vector2.One),
        _ => (((PivotPreset)align).ToFraction(), ((PivotPreset)align).ToFraction()),
    };

    public static void SetPivot(this UIRect rect, PivotPreset preset) => rect.Pivot = preset.ToFraction();

    /// <summary>Moves the pivot, and leaves the element where it is seen.</summary>
    public static void SetPivotAndKeepPosition(this UIRect rect, Vector2 pivot)
    {
        var step = (pivot - rect.Pivot) * rect.Size;
        rect.Pivot = pivot;
        rect.LocalPosition += new Vector3(step, 0);
    }

    /// <summary>The upright area that the element covers in the world.</summary>
    public static Rect GetWorldSpaceRect(this UIRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return Rect.FromEdges(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
    }

    /// <summary>The same in pixels, as the camera sees it.</summary>
    public static Rect GetScreenSpaceRect(this UIRect rect, Camera camera)
    {
        var world = rect.GetWorldSpaceRect();
        var depth = rect.Position.Z;
        return Between(camera.WorldToScreen(new(world.Min, depth)), camera.WorldToScreen(new(world.Max, depth)));
    }

    /// <summary>What covers the element for the eye in the world of another camera, such as that of the table.</summary>
    public static Rect GetWorldSpaceRectRelativeToCamera(this UIRect rect, Camera uiCamera, Camera worldCamera)
    {
        var screen = rect.GetScreenSpaceRect(uiCamera);
        return Between(worldCamera.ScreenToWorld(screen.Min, 0), worldCamera.ScreenToWorld(screen.Max, 0));
    }

    /// <summary>The way from a point of this element to a point of another one, in the world.</summary>
    public static Vector3 AlignToContainer(this UIRect rect, UIRect target, PivotPreset myPivot, PivotPreset targetPivot) =>
        target.PointAt(targetPivot) - rect.PointAt(myPivot);

    public static Vector3 AlignToPoint(this UIRect rect, Vector3 worldPoint, PivotPreset pivot) => worldPoint - rect.PointAt(pivot);

    static Vector3 PointAt(this UIRect rect, PivotPreset pivot) => rect.ToWorld(new(rect.Area.Min + rect.Area.Size * pivot.ToFraction(), 0));

    // The presets run from the upper left, row by row.
    public static Vector2 ToFraction(this PivotPreset preset) => new((int)preset % 3 / 2f, 1 - (int)preset / 3 / 2f);

    static Rect Between(Vector3 low, Vector3 high) => Rect.FromEdges(low.X, low.Y, high.X, high.Y);
}
