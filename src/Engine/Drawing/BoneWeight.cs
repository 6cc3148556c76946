namespace Engine.Drawing;

/// <summary>A vertex follows two bones: the second one with this share, and the first one with the rest.</summary>
public readonly record struct BoneWeight(int First, int Second = 0, float Share = 0);
