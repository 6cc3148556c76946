using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>
/// A button that lies in the world: its hit box takes the pointer. Whoever can be dragged above it in the tree goes along
/// with a drag that begins here, and the button is not clicked then.
/// </summary>
public class KTRWorldSpaceButton2D : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    /// <summary>Something that shows the button's state by its colour, such as a sprite or a text.</summary>
    public readonly record struct Target(Renderer Renderer, StateColors ColorBlock);

    bool cancelButtonClick;

    public Target[] targets { get; set; } = [];

    public bool isInteractable { get; private set; } = true;

    /// <summary>The state that was shown last.</summary>
    public ControlState currentButtonState { get; private set; }

    // Where it was pressed, in pixels.
    public WidgetEvent<Vector2> onPointerDownEvent { get; } = new();
    public WidgetEvent<Vector2> onPointerUpEvent { get; } = new();
    public WidgetEvent<Vector2> onPointerClickEvent { get; } = new();

    public WidgetEvent<Vector2> onPointerDownWhileNotInteractable { get; } = new();
    public WidgetEvent<Vector2> onPointerUpWhileNotInteractable { get; } = new();
    public WidgetEvent<Vector2> onPointerClickWhileNotInteractable { get; } = new();

    public WidgetEvent<bool> onInteractiveStateChanged { get; } = new();

    /// <summary>Its looks stay as they are.</summary>
    public virtual void SetInteractable(bool argInteractable)
    {
        isInteractable = argInteractable;
        onInteractiveStateChanged.Invoke(argInteractable);
    }

    /// <summary>The press that goes on will be no click.</summary>
    public virtual void CancelButtonClick() => cancelButtonClick = true;

    /// <summary>That it is pressed is shown only by buttons that have something of their own for it.</summary>
    public virtual void SetButtonState(ControlState argButtonState)
    {
        if (argButtonState == ControlState.Pressed) return;

        currentButtonState = argButtonState;
        foreach (var (renderer, colors) in targets) renderer.Color = colors[argButtonState];
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (IsInputBlocked(pointer)) return;

        cancelButtonClick = false;
        (isInteractable ? onPointerDownEvent : onPointerDownWhileNotInteractable).Invoke(pointer.Position);
        if (isInteractable) SetButtonState(ControlState.Pressed);
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (!IsInputBlocked(pointer)) (isInteractable ? onPointerUpEvent : onPointerUpWhileNotInteractable).Invoke(pointer.Position);
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsInputBlocked(pointer)) return;

        if (!isInteractable) onPointerClickWhileNotInteractable.Invoke(pointer.Position);
        else if (!cancelButtonClick) onPointerClickEvent.Invoke(pointer.Position);
        cancelButtonClick = false;
    }

    public virtual void OnPointerEnter(PointerEvent pointer) { }
    public virtual void OnPointerExit(PointerEvent pointer) { }

    // What the edge of the screen covers can't be meant.
    static bool IsInputBlocked(PointerEvent pointer) => !KTRUtil.GetSafeAreaRect().Contains(pointer.Position);
}
