namespace Engine.Program;

/// <summary>What can happen outside of the program.</summary>
public enum HostEventKind
{
    PointerMoved, PointerPressed, PointerReleased, Scrolled,
    KeyPressed, KeyReleased, Typed, Composed, Dropped,
    Resized, Focused, Unfocused, Minimised, Restored, Closed,
}
