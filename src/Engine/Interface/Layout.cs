using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Lets groups size and place what lies below them: whatever was marked is laid out before the next picture, or at once
/// on demand. Widths are settled before heights, since a text is as high as its width makes it.
/// </summary>
public static class Layout
{
    const int MostRounds = 8;

    static readonly List<UIRect> waiting = [];
    static readonly List<SceneObject> tops = [];
    static readonly List<Component> arrangers = [];
    static int settledChanges;
    static bool isRunning;

    /// <summary>What a rectangle wants along one axis: the answer of its components together.</summary>
    public static LayoutSize SizeOf(UIRect rect, Axis axis)
    {
        Answer min = new(), preferred = new(), flexible = new();
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].Enabled) continue;

            var size = element.GetLayoutSize(axis);
            min.Consider(size.Min, element.Priority);
            preferred.Consider(size.Preferred, element.Priority);
            flexible.Consider(size.Flexible, element.Priority);
        }
        return new(min.Value, MathF.Max(min.Value, preferred.Value), flexible.Value);
    }

    /// <summary>To be called when a rectangle needs another size than before.</summary>
    public static void MarkDirty(UIRect rect)
    {
        if (rect.AwaitsLayout || World.IsInert) return;

        rect.AwaitsLayout = true;
        waiting.Add(rect);
    }

    /// <summary>Lays out a rectangle and all below it, also while it is inactive. Sizes are final when this returns.</summary>
    public static void RebuildNow(UIRect rect)
    {
        Measure(rect.Object, Axis.Horizontal);
        Arrange(rect.Object, Axis.Horizontal);
        Measure(rect.Object, Axis.Vertical);
        Arrange(rect.Object, Axis.Vertical);
    }

    /// <summary>Lays out everything that has changed, on all canvases.</summary>
    public static void RebuildAll()
    {
        if (isRunning) return;

        isRunning = true;
        Canvas.PlaceAll();
        if (settledChanges != UIRect.Changes) MarkOutgrown();
        for (var round = 0; round < MostRounds && waiting.Count > 0; round++) RebuildWaiting();
        settledChanges = UIRect.Changes;
        isRunning = false;
    }

    /// <summary>Makes all sizes final for the next picture, also where those who hear of a new size change others.</summary>
    internal static void Settle()
    {
        for (var round = 0; round < MostRounds; round++)
        {
            RebuildAll();
            World.ReportSizes();
            if (waiting.Count == 0 && settledChanges == UIRect.Changes) return;
        }
    }

    internal static void Add(Component arranger)
    {
        arrangers.Add(arranger);
        MarkDirty(arranger.Rect);
    }

    internal static void Remove(Component arranger)
    {
        arrangers.Remove(arranger);
        MarkDirty(arranger.Rect);
    }

    static void MarkOutgrown()
    {
        foreach (var component in arrangers)
            if (((IArranger)component).IsOutgrown) MarkDirty(component.Rect);
    }

    static void RebuildWaiting()
    {
        TreeOrder.Refresh();
        foreach (var rect in waiting)
        {
            rect.AwaitsLayout = false;
            if (TopOf(rect.Object) is { } top) tops.Add(top);
        }
        waiting.Clear();

        // All that lies below an object follows it, so only the last one can have been there already.
        tops.Sort(static (a, b) => a.OrderInTree.CompareTo(b.OrderInTree));
        SceneObject? last = null;
        foreach (var top in tops)
        {
            if (last is not null && top.IsBelow(last)) continue;

            RebuildNow(top.Rect);
            last = top;
        }
        tops.Clear();
    }

    /// <summary>The outermost object whose layout depends on this one, or null.</summary>
    static SceneObject? TopOf(SceneObject changed)
    {
        if (changed.IsDestroyed || !changed.ActiveInTree) return null;

        var top = changed.Get<IArranger>() is null ? null : changed;
        for (var above = changed.Parent; above is not null && above.Get<LayoutGroup>() is { Enabled: true }; above = above.Parent) top = above;
        return top;
    }

    static void Measure(SceneObject at, Axis axis)
    {
        foreach (var child in at.Children)
            if (child.Active && child.IsInterface) Measure(child, axis);

        // A fitter goes by what the group on the same object needs.
        for (var i = 0; i < at.Components.Count; i++)
            if (at.Components[i] is LayoutGroup { Enabled: true } and IArranger group) group.Measure(axis);
        for (var i = 0; i < at.Components.Count; i++)
            if (at.Components[i] is ContentFitter { Enabled: true } and IArranger fitter) fitter.Measure(axis);
    }

    static void Arrange(SceneObject at, Axis axis)
    {
        for (var i = 0; i < at.Components.Count; i++)
            if (at.Components[i] is IArranger arranger && at.Components[i].Enabled) arranger.Arrange(axis);

        foreach (var child in at.Children)
            if (child.Active && child.IsInterface) Arrange(child, axis);
    }

    struct Answer
    {
        int priority;

        public float Value { get; private set; }

        public void Consider(float value, int valuePriority)
        {
            if (value < 0 || valuePriority < priority) return;

            Value = valuePriority > priority ? value : MathF.Max(Value, value);
            priority = valuePriority;
        }
    }
}
