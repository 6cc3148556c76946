using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>What the pointer is doing. The same one is used again for the next event, so take what you need from it.</summary>
public sealed class PointerEvent
{
    /// <summary>Pixels from the lower left.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The movement since the last event; 0 when something came or went below a resting pointer.</summary>
    public Vector2 Step { get; internal set; }

    /// <summary>Notches of the wheel; up and right are positive.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>Whether this press has become a drag, also for the click at its end.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>Set while the button goes down: the smallest movement is a drag, without a threshold.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>The topmost object below the pointer.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>The camera through which the target, or what is held, is seen; null when it lies over everything.</summary>
    public Camera? Camera { get; internal set; }
}
