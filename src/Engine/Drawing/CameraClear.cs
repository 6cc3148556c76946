namespace Engine.Drawing;

/// <summary>What a camera wipes out before it draws.</summary>
public enum CameraClear { Nothing, Depth, Color }
