namespace Engine.Program;

/// <summary>How far the free part of the screen is from its edges, in pixels.</summary>
public readonly record struct ScreenInsets(int Left, int Bottom, int Right, int Top);
