using Engine.Objects;

namespace Engine.Interface;

/// <summary>A control that shows whether the pointer is over it, holds it down, or can't use it.</summary>
public class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    bool isInside, isPressed;

    /// <summary>While off, the control looks disabled, takes the pointer all the same and does nothing.</summary>
    public bool Interactable { get; set => Show(out field, value); } = true;

    /// <summary>What is tinted; the graphic on the same object unless told otherwise.</summary>
    public Graphic? Target { get; set => Show(out field, value); }

    public StateColors Colors { get; set => Show(out field, value); } = StateColors.Default;

    /// <summary>Hears every state, besides the tint.</summary>
    public IControlFace? Face { get; set => Show(out field, value); }

    /// <summary>Whether a press leaves the control in the selected state, until another one is pressed.</summary>
    public bool CanBeSelected { get; set; } = true;

    /// <summary>Whether neither the control itself nor a group above it is switched off.</summary>
    public bool IsInteractable => Interactable && Group.LetsInteract(Object);

    public ControlState State =>
        !Interactable ? ControlState.Disabled
        : !IsInteractable ? ControlState.Normal
        : isPressed && isInside ? ControlState.Pressed
        : EventSystem.Current is { } events && events.Selected == this ? ControlState.Selected
        : isInside ? ControlState.Highlighted
        : ControlState.Normal;

    public virtual void OnPointerDown(PointerEvent pointer) => Follow(ref isPressed, true);
    public virtual void OnPointerUp(PointerEvent pointer) => Follow(ref isPressed, false);
    public virtual void OnPointerEnter(PointerEvent pointer) => Follow(ref isInside, true);
    public virtual void OnPointerExit(PointerEvent pointer) => Follow(ref isInside, false);

    /// <summary>Shows the present state again, at once or with a fade.</summary>
    public void Refresh(bool instant = false)
    {
        if (IsLive) ShowState(State, instant);
    }

    /// <summary>Makes a state visible.</summary>
    protected virtual void ShowState(ControlState state, bool instant)
    {
        if (Target.Exists()) Target.FadeTint(Colors[state], instant ? 0 : Colors.FadeTime);
        Face?.Show(state, instant);
    }

    protected internal override void OnCreated()
    {
        if (!Target.Exists()) Target = Get<Graphic>();
    }

    protected internal override void OnEnabled() => Refresh(instant: true);

    protected internal override void OnDisabled()
    {
        isInside = isPressed = false;
        if (EventSystem.Current is { } events && events.Selected == this) events.Selected = null;
    }

    protected internal override void OnParentChanged() => Refresh();

    void Follow(ref bool flag, bool value)
    {
        flag = value;
        Refresh();
    }

    void Show<T>(out T field, T value)
    {
        field = value;
        if (Stage == LifeStage.Created) Refresh();
    }
}
