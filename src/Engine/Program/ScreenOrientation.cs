namespace Engine.Program;

/// <summary>Which way round the screen is, or may be.</summary>
public enum ScreenOrientation { AutoRotation, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight }
