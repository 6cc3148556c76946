namespace Gildrun.Core;

/// <summary>A text that differs by platform, such as the address of a server.</summary>
public sealed class KTRPlatformStrings : DataAsset
{
    public KTREnvironmentStrings[] values = [];

    /// <summary>One text for all platforms.</summary>
    public static implicit operator KTRPlatformStrings(string text) => new() { values = [new(KTRUtil.GetCompiledPlatform(), text)] };

    /// <summary>The text for the running platform; the last one if it has none of its own, null if there is none at all.</summary>
    public string? platformValue =>
        (Array.Find(values, entry => entry.supportedPlatform == KTRUtil.GetCompiledPlatform()) ?? values.LastOrDefault())?.environmentValue;
}
