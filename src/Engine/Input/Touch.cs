using System.Numerics;

namespace Engine.Input;

/// <summary>A finger, or the primary button while it is held.</summary>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position, Vector2 Step);
