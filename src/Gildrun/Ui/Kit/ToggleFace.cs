namespace Gildrun.Ui.Kit;

/// <summary>Lets the knob of a toggle slide to its side.</summary>
sealed class ToggleFace : ControlFace
{
    const float SlideTime = 0.12f;
    const float Inset = 42;
    const float Lift = -1;

    float place;
    bool isOn;
    FrameTask? slide;

    public Toggle Toggle { get; set; } = null!;
    public UIRect Knob { get; set; } = null!;
    public Graphic Tick { get; set; } = null!;

    public override void Show(ControlState state, bool instant)
    {
        base.Show(state, instant);
        if (isOn == Toggle.IsOn && !instant) return;

        isOn = Toggle.IsOn;
        slide?.Stop();
        if (instant) Place(isOn ? 1 : 0);
        else slide = Run(Slide());
    }

    IEnumerator<Wait> Slide()
    {
        var end = isOn ? 1 : 0;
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
        Knob.AnchoredPosition = new(Inset * (1 - 2 * to), Lift);
        Tick.Color = Tick.Color.WithAlpha(to);
    }
}
