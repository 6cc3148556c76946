/*
 * Draws a toggle from its control state and value. Show sets paleness and frame at each call, but
 * moves the knob only when the value differs from the one last shown or the change is instant.
 * Slide goes there frame by frame, through Place.
 */
namespace Gildrun.Ui.Kit;

/// <summary>Lets the knob of a toggle slide to its side, and pales a toggle that can't be used.</summary>
sealed class ToggleFace : Component, IControlFace
{
    const float DisabledAlpha = 0.45f;
    const float SlideTime = 0.12f;
    const float Inset = 42;
    const float Lift = -1;

    float place;
    bool isOn;
    FrameTask? slide;

    public Toggle Toggle { get; set; } = null!;
    public UIRect Knob { get; set; } = null!;
    public Graphic Tick { get; set; } = null!;
    public Group Group { get; set; } = null!;

    /// <summary>What can be clicked, and answers the pointer.</summary>
    public FadingFace Row { get; set; } = null!;

    public void Show(ControlState state, bool instant)
    {
        Group.Alpha = state == ControlState.Disabled ? DisabledAlpha : 1;
        Row.Show(state is ControlState.Highlighted or ControlState.Pressed ? Frames.RowHover : Frames.Row, state, instant);
        if (isOn == Toggle.IsOn && !instant) return;

        isOn = Toggle.IsOn;
        // A slide keeps its end but reads isOn anew in each frame. Left running after a flip, it
        // would move away from that end and loop on.
        slide?.Stop();
        if (instant) Place(isOn ? 1 : 0);
        else slide = Run(Slide());
    }

    IEnumerator<Wait> Slide()
    {
        var end = isOn ? 1 : 0;
        // The steps are cut off at 0 and 1, so place meets the end exactly.
        while (place != end)
        {
            var step = Clock.Delta / SlideTime;
            Place(isOn ? MathF.Min(1, place + step) : MathF.Max(0, place - step));
            yield return Wait.Frame;
        }
    }

    void Place(float to)
    {
        place = to;
        (Knob.AnchorMin, Knob.AnchorMax) = (new(to, 0.5f), new(to, 0.5f));
        // The offset runs from 42 at 0 to -42 at 1, so the knob stays inside either edge.
        Knob.AnchoredPosition = new(Inset * (1 - 2 * to), Lift);
        Tick.Color = Tick.Color.WithAlpha(to);
    }
}
