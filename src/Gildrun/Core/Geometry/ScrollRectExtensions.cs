namespace Gildrun.Core;

/// <summary>Scrolls views to where something is.</summary>
public static class ScrollRectExtensions
{
    public static void ResetToTop(this ScrollView view) => view.VerticalPosition = 1;
    public static void ResetToLeft(this ScrollView view) => view.HorizontalPosition = 0;

    /// <summary>Brings an item into the middle of the view, as far as the content reaches; with a factor below 1 only a part of the way.</summary>
    public static void AutoPositionToItem(this ScrollView view, UIRect targetItem, float lerpFactor = 1)
    {
        if (!IsInside(view, targetItem)) return;

        Layout.RebuildNow(view.Content);
        var way = view.Viewport.GetWorldSpaceRect().Center - targetItem.GetWorldSpaceRect().Center;
        var scale = view.Content.WorldScale;
        way /= new Vector2(scale.X, scale.Y);
        if (!view.Horizontal) way.X = 0;
        if (!view.Vertical) way.Y = 0;
        view.Content.AnchoredPosition += way * Math.Clamp(lerpFactor, 0, 1);
        view.NormalizedPosition = Vector2.Clamp(view.NormalizedPosition, Vector2.Zero, Vector2.One);
    }

    /// <summary>Whether a part of the item can be seen; touching the edge is not enough.</summary>
    public static bool IsItemVisible(this ScrollView view, UIRect targetItem) =>
        IsInside(view, targetItem) && view.Viewport.GetWorldSpaceRect().Overlaps(targetItem.GetWorldSpaceRect());

    static bool IsInside(ScrollView view, UIRect item)
    {
        for (var above = item.Object.Parent; above is not null; above = above.Parent)
            if (above == view.Object) return true;

        KTRLogger.LogError($"\"{item.Object.Name}\" is no part of the scroll view \"{view.Name}\"");
        return false;
    }
}
