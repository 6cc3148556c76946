/*
 * Passes pointer events on to listeners: each handler hands the event it receives, unchanged, to
 * the matching WidgetEvent, so other code can react without a component of its own.
 */
using Engine.Objects;

namespace Engine.Interface;

/// <summary>Takes every kind of pointer event on its object and tells whoever has asked for it.</summary>
public sealed class PointerTrigger : Component,
    IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>
    /// Listeners get the shared event itself, so one may set DragsAtOnce here.
    /// </summary>
    public WidgetEvent<PointerEvent> Down { get; } = new();
    public WidgetEvent<PointerEvent> Up { get; } = new();
    /// <summary>
    /// Also follows a drag released over the object; check IsDragging to tell them apart.
    /// </summary>
    public WidgetEvent<PointerEvent> Clicked { get; } = new();
    public WidgetEvent<PointerEvent> Entered { get; } = new();
    public WidgetEvent<PointerEvent> Left { get; } = new();
    public WidgetEvent<PointerEvent> DragBegun { get; } = new();
    /// <summary>
    /// Implementing IDrag makes the object draggable even with no listeners, so a scroll view above
    /// it isn't dragged from here.
    /// </summary>
    public WidgetEvent<PointerEvent> Dragged { get; } = new();
    public WidgetEvent<PointerEvent> DragEnded { get; } = new();
    public WidgetEvent<PointerEvent> Scrolled { get; } = new();

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Down.Invoke(pointer);
    void IPointerUp.OnPointerUp(PointerEvent pointer) => Up.Invoke(pointer);
    void IPointerClick.OnPointerClick(PointerEvent pointer) => Clicked.Invoke(pointer);
    void IPointerEnter.OnPointerEnter(PointerEvent pointer) => Entered.Invoke(pointer);
    void IPointerExit.OnPointerExit(PointerEvent pointer) => Left.Invoke(pointer);
    void IBeginDrag.OnBeginDrag(PointerEvent pointer) => DragBegun.Invoke(pointer);
    void IDrag.OnDrag(PointerEvent pointer) => Dragged.Invoke(pointer);
    void IEndDrag.OnEndDrag(PointerEvent pointer) => DragEnded.Invoke(pointer);
    /// <summary>
    /// Likewise, the wheel stops here instead of reaching a scroll view above.
    /// </summary>
    void IScroll.OnScroll(PointerEvent pointer) => Scrolled.Invoke(pointer);
}
