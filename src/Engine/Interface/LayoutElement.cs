/*
 * Overrides, value by value, the room that an object's other components ask for. Layout.SizeOf
 * reads the values through GetLayoutSize, and a changed value marks the rectangle so that the next
 * layout run takes it up.
 */
using Engine.Objects;

namespace Engine.Interface;

/// <summary>States how much room its object needs, in place of what its graphics say. -1 is unset.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    public float MinWidth { get; set => Set(ref field, value); } = LayoutSize.Unset;
    public float MinHeight { get; set => Set(ref field, value); } = LayoutSize.Unset;
    public float PreferredWidth { get; set => Set(ref field, value); } = LayoutSize.Unset;
    public float PreferredHeight { get; set => Set(ref field, value); } = LayoutSize.Unset;
    public float FlexibleWidth { get; set => Set(ref field, value); } = LayoutSize.Unset;
    public float FlexibleHeight { get; set => Set(ref field, value); } = LayoutSize.Unset;

    /// <summary>Whether the group above leaves this object alone.</summary>
    public bool IsIgnored { get; set => Set(ref field, value); }

    /// <summary>
    /// Outranks the default priority 0 in Layout.SizeOf, which passes over negative values. With
    /// only MinWidth set, to 40, beside a label that prefers 120, the object gets a minimum of 40
    /// and still prefers 120.
    /// </summary>
    int ILayoutElement.Priority => 1;

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis) =>
        axis == Axis.Horizontal ? new(MinWidth, PreferredWidth, FlexibleWidth) : new(MinHeight, PreferredHeight, FlexibleHeight);

    /// <summary>
    /// SizeOf skips disabled components, so switching this one on or off changes the answer.
    /// </summary>
    protected internal override void OnEnabled() => Layout.MarkDirty(Rect);
    protected internal override void OnDisabled() => Layout.MarkDirty(Rect);

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layout.MarkDirty(Rect);
    }
}
