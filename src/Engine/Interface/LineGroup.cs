using Engine.Objects;

namespace Engine.Interface;

/// <summary>Puts its children one after the other.</summary>
public abstract class LineGroup : LayoutGroup
{
    readonly Axis line;

    private protected LineGroup(Axis line) => this.line = line;

    /// <summary>What stays free between two children.</summary>
    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Whether the group decides how wide its children are. Otherwise they keep the width they have.</summary>
    public bool SizesWidth { get; set => Set(ref field, value); }

    /// <summary>Whether the group decides how high its children are. Otherwise they keep the height they have.</summary>
    public bool SizesHeight { get; set => Set(ref field, value); }

    protected sealed override void MeasureWidth() => Measure(Axis.Horizontal);
    protected sealed override void PlaceAlongWidth() => PlaceAlong(Axis.Horizontal);
    protected sealed override void MeasureHeight() => Measure(Axis.Vertical);
    protected sealed override void PlaceAlongHeight() => PlaceAlong(Axis.Vertical);

    void Measure(Axis axis)
    {
        var total = new LayoutSize();
        foreach (var child in Children)
        {
            var size = SizeOf(child, axis);
            total = axis == line
                ? new(total.Min + size.Min, total.Preferred + size.Preferred, total.Flexible + size.Flexible)
                : new(MathF.Max(total.Min, size.Min), MathF.Max(total.Preferred, size.Preferred), MathF.Max(total.Flexible, size.Flexible));
        }
        var around = PaddingAlong(axis) + (axis == line ? Gaps : 0);
        SetLayoutSize(axis, total with { Min = total.Min + around, Preferred = total.Preferred + around });
    }

    void PlaceAlong(Axis axis)
    {
        if (axis == line) PlaceInLine();
        else PlaceAcross(axis);
    }

    /// <summary>
    /// Gives all children their least size, takes them the same part of the way to their preferred one, then shares what
    /// is left by weight.
    /// </summary>
    void PlaceInLine()
    {
        var total = new LayoutSize();
        foreach (var child in Children)
        {
            var size = SizeOf(child, line);
            total = new(total.Min + size.Min, total.Preferred + size.Preferred, total.Flexible + size.Flexible);
        }
        var room = Rect.Size.Along(line) - PaddingAlong(line) - Gaps;
        var growth = total.Preferred > total.Min ? Math.Clamp((room - total.Min) / (total.Preferred - total.Min), 0, 1) : 0;
        var rest = MathF.Max(0, room - total.Preferred);
        var share = total.Flexible > 0 ? rest / total.Flexible : 0;

        var at = StartOf(line, total.Flexible > 0 || rest == 0 ? room + Gaps : total.Preferred + Gaps);
        foreach (var child in Children)
        {
            var size = SizeOf(child, line);
            var length = size.Min + (size.Preferred - size.Min) * growth + size.Flexible * share;
            Place(child, line, at, length);
            at += length + Spacing;
        }
    }

    void PlaceAcross(Axis axis)
    {
        var room = Rect.Size.Along(axis) - PaddingAlong(axis);
        foreach (var child in Children)
        {
            var size = SizeOf(child, axis);
            var length = size.Flexible > 0 ? MathF.Max(room, size.Min) : Math.Clamp(room, size.Min, size.Preferred);
            Place(child, axis, StartOf(axis, length), length);
        }
    }

    float Gaps => Spacing * Math.Max(0, Children.Length - 1);

    LayoutSize SizeOf(UIRect child, Axis axis)
    {
        if (axis == Axis.Horizontal ? SizesWidth : SizesHeight) return Layout.SizeOf(child, axis);

        var present = child.Size.Along(axis);
        return new(present, present, 0);
    }
}
