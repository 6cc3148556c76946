using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>Makes its object as large as its text, picture or group of children needs.</summary>
public sealed class ContentFitter : Component, IArranger
{
    Vector2 arrangedSize;

    public Fit Width { get; set => Set(ref field, value); }
    public Fit Height { get; set => Set(ref field, value); }

    protected internal override void OnEnabled() => Layout.Add(this);
    protected internal override void OnDisabled() => Layout.Remove(this);

    bool IArranger.IsOutgrown => Rect.Size != arrangedSize;

    // Done while measuring, so that a group above already goes by the new size.
    void IArranger.Measure(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? Width : Height;
        if (fit == Fit.None) return;

        var size = Layout.SizeOf(Rect, axis);
        Rect.SetSize(axis, fit == Fit.Min ? size.Min : size.Preferred);
    }

    void IArranger.Arrange(Axis axis) => arrangedSize = Rect.Size;

    void Set(ref Fit field, Fit value)
    {
        if (field == value) return;
        field = value;
        Layout.MarkDirty(Rect);
    }
}
