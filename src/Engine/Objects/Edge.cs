namespace Engine.Objects;

/// <summary>One side of a rectangle.</summary>
public enum Edge { Left, Right, Top, Bottom }
