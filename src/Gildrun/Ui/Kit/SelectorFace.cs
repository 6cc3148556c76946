namespace Gildrun.Ui.Kit;

/// <summary>Takes the colour from the chosen option of a selector that can't be used.</summary>
sealed class SelectorFace(SceneObject selector) : IControlFace
{
    public void Show(ControlState state, bool instant)
    {
        var isDisabled = state == ControlState.Disabled;
        foreach (var option in selector.AllInChildren<KTRToggle>(inactiveToo: true))
        {
            ((Picture)option.Mark!).Sprite = isDisabled ? Frames.SelectorThumbDisabled : Frames.SelectorThumb;
            foreach (var target in option.colorTargets) target.inactiveOnColor = isDisabled ? Style.DisabledInk : target.activeOnColor;
            option.Refresh(instant);
        }
    }
}
