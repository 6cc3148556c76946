using System.Numerics;

namespace Engine.Input;

/// <summary>The pointer and its primary button, as they are in this frame, whatever lies below.</summary>
public static class Pointer
{
    static Vector2 lastPosition;

    /// <summary>Pixels from the lower left.</summary>
    public static Vector2 Position { get; private set; }

    /// <summary>The movement since the last frame.</summary>
    public static Vector2 Step => Position - lastPosition;
    public static Switch Button { get; } = new();

    internal static void Move(Vector2 position) => Position = position;

    internal static void BeginFrame()
    {
        lastPosition = Position;
        Button.BeginFrame();
    }

    internal static void Reset()
    {
        Position = lastPosition = Vector2.Zero;
        Button.Reset();
    }
}
