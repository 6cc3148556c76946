namespace Gildrun.Ui.Kit;

/// <summary>Pales a control that can't be used.</summary>
class ControlFace : Component, IControlFace
{
    const float DisabledAlpha = 0.45f;

    public virtual void Show(ControlState state, bool instant) =>
        Object.GetOrAdd<Group>().Alpha = state == ControlState.Disabled ? DisabledAlpha : 1;
}
