namespace Engine.Program;

/// <summary>Which way round the screen is.</summary>
public enum ScreenOrientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight }
