namespace Gildrun.Core;

/// <summary>A text for one platform.</summary>
public sealed record KTREnvironmentStrings(DevicePlatform supportedPlatform, string environmentValue);
