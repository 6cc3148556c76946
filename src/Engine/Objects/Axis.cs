namespace Engine.Objects;

/// <summary>One direction of the plane.</summary>
public enum Axis { Horizontal, Vertical }
