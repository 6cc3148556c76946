using Engine.Objects;

namespace Engine.Interface;

/// <summary>Shows a number as a part of its width, and lets the pointer change it.</summary>
public sealed class Slider : Selectable, IDrag
{
    float value;
    // From the pointer to the middle of the handle, so that it does not jump when it is taken by its edge.
    float grip;

    public float Min { get; set => Limit(ref field, value); }
    public float Max { get; set => Limit(ref field, value); } = 1;

    /// <summary>Whether only whole numbers can be chosen.</summary>
    public bool IsWhole { get; set => Limit(ref field, value); }

    /// <summary>Tells the new value, after real changes only.</summary>
    public WidgetEvent<float> Changed { get; } = new();

    /// <summary>What reaches from the left end of its parent to the value.</summary>
    public UIRect? Fill { get; set => Follow(out field, value); }

    /// <summary>What stands at the value within its parent.</summary>
    public UIRect? Handle { get; set => Follow(out field, value); }

    /// <summary>The value as a part of the way from one end to the other.</summary>
    public float Fraction => Max > Min ? (value - Min) / (Max - Min) : 0;

    public float Value
    {
        get => value;
        set
        {
            var former = this.value;
            SetSilently(value);
            if (this.value != former) Changed.Invoke(this.value);
        }
    }

    /// <summary>Sets the value without telling anyone.</summary>
    public void SetSilently(float newValue)
    {
        if (IsWhole) newValue = MathF.Round(newValue);
        value = MathF.Max(Min, MathF.Min(Max, newValue));
        ShowValue();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsInteractable) return;

        pointer.DragsAtOnce = true;
        var isTaken = Handle.Exists() && new ScreenPoint(pointer.Position, pointer.Camera).IsOn(Handle);
        grip = isTaken ? Track.Area.Left + Fraction * Track.Size.X - PointAlong(pointer) : 0;
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsInteractable) Follow(pointer);
    }

    UIRect Track => Handle.OrNull()?.Parent as UIRect ?? Rect;

    float PointAlong(PointerEvent pointer) => new ScreenPoint(pointer.Position, pointer.Camera).In(Track).X;

    void Follow(PointerEvent pointer)
    {
        if (Track.Size.X > 0) Value = Min + (PointAlong(pointer) + grip - Track.Area.Left) / Track.Size.X * (Max - Min);
    }

    void ShowValue()
    {
        if (Fill.Exists()) Fill.AnchorMax = new(Fraction, Fill.AnchorMax.Y);
        if (Handle.Exists()) (Handle.AnchorMin, Handle.AnchorMax) = (new(Fraction, Handle.AnchorMin.Y), new(Fraction, Handle.AnchorMax.Y));
    }

    void Limit<T>(ref T field, T limit)
    {
        field = limit;
        Value = value;
    }

    void Follow(out UIRect? field, UIRect? part)
    {
        field = part;
        ShowValue();
    }
}
