namespace Gildrun.Core;

/// <summary>The system that the game believes to run on, by the number that stored settings use.</summary>
public enum DevicePlatform { iOS = 8, Android = 11 }
