namespace Engine.Writing;

/// <summary>Where lines stand between left and right.</summary>
public enum TextAlign { Left, Center, Right }
