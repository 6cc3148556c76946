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

    /// <summary>The button as a touch: from the frame in which it is pressed to the one in which it is released.</summary>
    public static Touch? Touch
    {
        get
        {
            if (Button.WasPressed) return new(TouchPhase.Began, Position, Vector2.Zero);
            if (Button.WasReleased) return new(TouchPhase.Ended, Position, Step);
            if (!Button.IsHeld) return null;
            return new(Step == Vector2.Zero ? TouchPhase.Resting : TouchPhase.Moved, Position, Step);
        }
    }

    /// <summary>Whether several touches are told apart. A mouse is only one.</summary>
    public static bool IsMultiTouchEnabled { get; set; }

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
