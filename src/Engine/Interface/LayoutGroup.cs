using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Sizes and places the children of its object. Own kinds of groups do so in four steps, always in this order: they
/// measure the widths, place along the width, measure the heights, place along the height.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutElement, IArranger
{
    readonly List<UIRect> children = [];
    readonly List<Vector2> childSizes = [];
    Vector2 arrangedSize;
    LayoutSize width, height;

    /// <summary>What stays free along the edges.</summary>
    public Border Padding { get; set => Set(ref field, value); }

    public ChildAlignment Alignment { get; set => Set(ref field, value); }

    /// <summary>The children that are switched on and don't stay out.</summary>
    protected ReadOnlySpan<UIRect> Children => CollectionsMarshal.AsSpan(children);

    protected abstract void MeasureWidth();
    protected abstract void PlaceAlongWidth();
    protected abstract void MeasureHeight();
    protected abstract void PlaceAlongHeight();

    /// <summary>States what the group itself needs, padding included.</summary>
    protected void SetLayoutSize(Axis axis, LayoutSize size)
    {
        if (axis == Axis.Horizontal) width = size;
        else height = size;
    }

    /// <summary>Puts a child this far from the left or upper edge and gives it a size.</summary>
    protected static void Place(UIRect child, Axis axis, float distance, float size) =>
        child.SetInset(axis == Axis.Horizontal ? Edge.Left : Edge.Top, distance, size);

    /// <summary>How far from the left or upper edge children begin that take up this much together.</summary>
    protected float StartOf(Axis axis, float taken)
    {
        var before = axis == Axis.Horizontal ? Padding.Left : Padding.Top;
        return before + (Rect.Size.Along(axis) - PaddingAlong(axis) - taken) * AlignmentAlong(axis);
    }

    protected float PaddingAlong(Axis axis) => axis == Axis.Horizontal ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom;

    /// <summary>0 for left or top, 1 for right or bottom.</summary>
    protected float AlignmentAlong(Axis axis) => (axis == Axis.Horizontal ? (int)Alignment % 3 : (int)Alignment / 3) * 0.5f;

    /// <summary>Changes a setting and lays the group out anew.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layout.MarkDirty(Rect);
    }

    protected internal override void OnEnabled() => Layout.Add(this);
    protected internal override void OnDisabled() => Layout.Remove(this);

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis) => axis == Axis.Horizontal ? width : height;

    bool IArranger.IsOutgrown
    {
        get
        {
            if (Rect.Size != arrangedSize) return true;
            for (var i = 0; i < children.Count; i++)
                if (children[i].Size != childSizes[i]) return true;
            return false;
        }
    }

    void IArranger.Measure(Axis axis)
    {
        if (axis == Axis.Horizontal) FindChildren();
        if (axis == Axis.Horizontal) World.Guard(this, this, static group => group.MeasureWidth());
        else World.Guard(this, this, static group => group.MeasureHeight());
    }

    void IArranger.Arrange(Axis axis)
    {
        if (axis == Axis.Horizontal) World.Guard(this, this, static group => group.PlaceAlongWidth());
        else World.Guard(this, this, static group => group.PlaceAlongHeight());
        if (axis == Axis.Vertical) RememberSizes();
    }

    internal override void OnChildrenChanged() => Layout.MarkDirty(Rect);

    void FindChildren()
    {
        children.Clear();
        foreach (var child in Object.Children)
        {
            if (!child.Active || child.IsDestroyed || !child.IsInterface) continue;
            if (child.Get<LayoutElement>() is { Enabled: true, IsIgnored: true }) continue;
            children.Add(child.Rect);
        }
    }

    void RememberSizes()
    {
        arrangedSize = Rect.Size;
        childSizes.Clear();
        foreach (var child in children) childSizes.Add(child.Size);
    }
}
