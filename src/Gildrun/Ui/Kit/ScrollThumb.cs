namespace Gildrun.Ui.Kit;

/// <summary>Shows which part of a list is seen, and moves the list when it is dragged.</summary>
sealed class ScrollThumb : Selectable, IDrag, IScroll
{
    // From the pointer to the middle of the thumb, as long as it is held.
    float grip;

    public ScrollView View { get; set; } = null!;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        pointer.DragsAtOnce = true;
        View.Stop();
        grip = Middle - PointAlong(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var way = Track.Size.Y - Rect.Size.Y;
        if (way > 0) View.VerticalPosition = Math.Clamp((PointAlong(pointer) + grip - Track.Area.Bottom - Rect.Size.Y / 2) / way, 0, 1);
    }

    public void OnScroll(PointerEvent pointer) => View.OnScroll(pointer);

    UIRect Track => (UIRect)Rect.Parent!;
    float Middle => Rect.LocalPosition.Y + Rect.Area.Center.Y;

    float PointAlong(PointerEvent pointer) => new ScreenPoint(pointer.Position, pointer.Camera).In(Track).Y;
}
