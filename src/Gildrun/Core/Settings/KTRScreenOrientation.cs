namespace Gildrun.Core;

/// <summary>The window's shape that the player wants.</summary>
public enum KTRScreenOrientation { Portrait = 0, Landscape = 1, Auto = 2 }
