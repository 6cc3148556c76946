namespace Engine.Interface;

/// <summary>Tells when it is clicked.</summary>
public class Button : Selectable, IPointerClick
{
    /// <summary>Can be exchanged whole, and invoked without a pointer.</summary>
    public WidgetEvent Clicked { get; } = new();

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable) Clicked.Invoke();
    }
}
