namespace Gildrun.Customization;

/// <summary>The hand on a photo: it drags, and the wheel does what two fingers would.</summary>
public sealed class KTRCustomImageView : Component, IPointerDown, IDrag, IScroll
{
    // A notch of the wheel spreads the fingers by so much.
    const float ScaleStep = 0.08f;

    public Action<float>? onScale { get; set; }

    /// <summary>Hears the way in pixels.</summary>
    public Action<Vector2>? onPan { get; set; }
    public Action? onDown { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        pointer.DragsAtOnce = true;
        onDown?.Invoke();
    }

    public void OnDrag(PointerEvent pointer) => onPan?.Invoke(pointer.Step);

    public void OnScroll(PointerEvent pointer)
    {
        onDown?.Invoke();
        onScale?.Invoke(pointer.Wheel.Y * ScaleStep);
    }
}
