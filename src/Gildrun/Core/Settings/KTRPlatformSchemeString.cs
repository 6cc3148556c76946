namespace Gildrun.Core;

/// <summary>A text for some store editions and servers; for all of them unless told otherwise.</summary>
public sealed class KTRPlatformSchemeString
{
    [Flags]
    public enum PlatformTypeiOS { Free = 1, Paid = 2, All = int.MaxValue }

    [Flags]
    public enum PlatformTypeAndroid { Google = 1, Amazon = 2, All = int.MaxValue }

    [Flags]
    public enum EnvironmentType { Local = 1, Dev = 2, Test = 4, Stage = 8, Prod = 16, All = int.MaxValue }

    public string value = "";
    public PlatformTypeiOS platformTypeiOS = PlatformTypeiOS.All;
    public PlatformTypeAndroid platformTypeAndroid = PlatformTypeAndroid.All;
    public EnvironmentType environmentType = EnvironmentType.All;

    public bool IsMatch(PlatformTypeiOS platformTypeiOS, PlatformTypeAndroid platformTypeAndroid, EnvironmentType environmentType) =>
        IsMatch(KTRUtil.GetCompiledPlatform(), platformTypeiOS, platformTypeAndroid, environmentType);

    /// <summary>Everything that is asked for must be covered, but only the platform's own stores count.</summary>
    public bool IsMatch(DevicePlatform compiledPlatform, PlatformTypeiOS platformTypeiOS, PlatformTypeAndroid platformTypeAndroid,
        EnvironmentType environmentType) =>
        this.environmentType.HasFlag(environmentType) && compiledPlatform switch
        {
            DevicePlatform.Android => this.platformTypeAndroid.HasFlag(platformTypeAndroid),
            DevicePlatform.iOS => this.platformTypeiOS.HasFlag(platformTypeiOS),
            _ => true,
        };
}
