namespace Gildrun.Platform;

/// <summary>Whether the platform service can run, or why not.</summary>
public enum PlatformStatus { Available, NoDataFolder }
