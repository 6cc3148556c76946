namespace Engine.Input;

/// <summary>A button or key: held or not, and what became of it in this frame.</summary>
public sealed class Switch
{
    public bool IsHeld { get; private set; }
    public bool WasPressed { get; private set; }
    public bool WasReleased { get; private set; }
    public bool HasChanged => WasPressed || WasReleased;

    internal void Press() => IsHeld = WasPressed = true;

    internal void Release()
    {
        WasReleased = IsHeld;
        IsHeld = false;
    }

    internal void BeginFrame() => WasPressed = WasReleased = false;

    internal void Reset() => IsHeld = WasPressed = WasReleased = false;
}
