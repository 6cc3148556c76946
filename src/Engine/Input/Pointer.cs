using System.Numerics;

namespace Engine.Input;

/// <summary>The pointer and its primary button, as they are in this frame, whatever lies below.</summary>
public static class Pointer
{
    /// <summary>Two presses within so many seconds may be one double click.</summary>
    public const double DoubleClickTime = 0.5;

    /// <summary>Pixels from the lower left.</summary>
    public static Vector2 Position { get; private set; }

    public static Switch Button { get; } = new();

    internal static void Move(Vector2 position) => Position = position;

    internal static void BeginFrame() => Button.BeginFrame();

    internal static void Reset()
    {
        Position = Vector2.Zero;
        Button.Reset();
    }
}
