namespace Engine.Hosting;

/// <summary>Which way round the screen is, or may be.</summary>
public enum ScreenOrientation { AutoRotation, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight }
