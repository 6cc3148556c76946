namespace Gildrun.Core;

/// <summary>Scrolls views to where something is.</summary>
public static class ScrollRectExtensions
{
    public static void ResetToTop(this ScrollView view) => view.VerticalPosition = 1;
    public static void ResetToBottom(this ScrollView view) => view.VerticalPosition = 0;
    public static void ResetToLeft(this ScrollView view) => view.HorizontalPosition = 0;
    public static void ResetToRight(this ScrollView view) => view.HorizontalPosition = 1;
    public static void ResetToBeginning(this ScrollView view) => view.NormalizedPosition = new(0, 1);
    public static void ResetToEnd(this ScrollView view) => view.NormalizedPosition = new(1, 0);

    /// <summary>Where the content must stand for the item to be in the middle of the view, or this far from there.</summary>
    public static Vector2 GetAnchoredPositionToScrollToItem(this ScrollView view, UIRect targetItem, Vector2 offset = default)
    {
        if (!IsInside(view, targetItem)) return view.Content.AnchoredPosition;

        Layout.RebuildNow(view.Content);
        var scale = view.Content.WorldScale;
        var way = (view.Viewport.GetWorldSpaceRect().Center - targetItem.GetWorldSpaceRect().Center) / new Vector2(scale.X, scale.Y) - offset;
        if (!view.Horizontal) way.X = 0;
        if (!view.Vertical) way.Y = 0;
        return view.Content.AnchoredPosition + way;
    }

    /// <summary>
    /// Brings an item into the middle of the view, as far as the content reaches; with a factor below 1 only a part of the way,
    /// which begins where the content stands or at another position. Returns where the content stands then.
    /// </summary>
    public static Vector2 AutoPositionToItem(
        this ScrollView view, UIRect targetItem, Vector2 offset = default, Vector2? startingPosition = null, float lerpFactor = 1)
    {
        var target = view.GetAnchoredPositionToScrollToItem(targetItem, offset);
        var start = startingPosition ?? view.Content.AnchoredPosition;
        view.Content.AnchoredPosition = Vector2.Lerp(start, target, Math.Clamp(lerpFactor, 0, 1));
        if (view.Movement != ScrollMovement.Free) view.NormalizedPosition = Vector2.Clamp(view.NormalizedPosition, Vector2.Zero, Vector2.One);
        return view.Content.AnchoredPosition;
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
