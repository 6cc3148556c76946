using static Gildrun.Core.KTRPlatformSchemeString;

namespace Gildrun.Core;

/// <summary>A text that differs by store edition and server, such as the address of a server.</summary>
public sealed class KTRPlatformSchemeStrings : DataAsset
{
    public KTRPlatformSchemeString[] platformSchemeStrings = [new()];

    /// <summary>The text for the free edition of the main store and the servers that players use.</summary>
    public string? value => GetValue(PlatformTypeiOS.Free, PlatformTypeAndroid.Google, EnvironmentType.Prod);

    /// <summary>The first text that matches; the last one if none does, null if there is none at all.</summary>
    public string? GetValue(PlatformTypeiOS platformTypeiOS, PlatformTypeAndroid platformTypeAndroid, EnvironmentType environmentType) =>
        (Array.Find(platformSchemeStrings, entry => entry.IsMatch(platformTypeiOS, platformTypeAndroid, environmentType))
            ?? platformSchemeStrings.LastOrDefault())?.value;
}
