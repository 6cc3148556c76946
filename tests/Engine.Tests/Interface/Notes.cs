/*
 * Gives tests components that record pointer events as "name what" in one shared list, in the
 * order they arrive. Each subclass implements a different set of pointer interfaces, so a test
 * chooses by the component it adds what an object reacts to.
 */
namespace Engine.Tests.Interface;

/// <summary>Writes down what the pointer does to its object.</summary>
abstract class Notes : Component
{
    /// <summary>
    /// Static, so it outlives a test; PointerTests clears it in its constructor.
    /// </summary>
    public static readonly List<string> Taken = [];

    public Action<string>? WhenTold;

    protected void Take(string what)
    {
        Taken.Add($"{Object.Name} {what}");
        // Called after the note is written, so a callback may hide or destroy the object without
        // losing the note.
        WhenTold?.Invoke(what);
    }
}

class PressNotes : Notes, IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerDown(PointerEvent pointer) => Take("down");
    public void OnPointerUp(PointerEvent pointer) => Take("up");
    public void OnPointerClick(PointerEvent pointer) => Take(pointer.IsDragging ? "click while dragging" : "click");
}

class HoverNotes : Notes, IPointerEnter, IPointerExit
{
    public void OnPointerEnter(PointerEvent pointer) => Take("enter");
    /// <summary>
    /// A step of zero means that the object, not the pointer, was what changed.
    /// </summary>
    public void OnPointerExit(PointerEvent pointer) => Take(pointer.Step == Vector2.Zero ? "exit at rest" : "exit");
}

class DragNotes : Notes, IBeginDrag, IDrag, IEndDrag
{
    public void OnBeginDrag(PointerEvent pointer) => Take("begin drag");
    public void OnDrag(PointerEvent pointer) => Take("drag");
    public void OnEndDrag(PointerEvent pointer) => Take("end drag");
}
