namespace Gildrun.Ui.Kit;

/// <summary>Takes the colour from a slider that can't be used.</summary>
sealed record SliderFace(Picture Fill, Picture Knob) : IControlFace
{
    public void Show(ControlState state, bool instant)
    {
        var isDisabled = state == ControlState.Disabled;
        Fill.Sprite = isDisabled ? Frames.SliderFillDisabled : Frames.SliderFill;
        Knob.Sprite = isDisabled ? Frames.SliderKnobDisabled : Frames.SliderKnob;
    }
}
