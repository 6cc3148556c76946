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

    public bool IsMatch(PlatformTypeiOS argPlatformTypeiOS, PlatformTypeAndroid argPlatformTypeAndroid, EnvironmentType argEnvironmentType) =>
        IsMatch(KTRUtil.GetCompiledPlatform(), argPlatformTypeiOS, argPlatformTypeAndroid, argEnvironmentType);

    /// <summary>Everything that is asked for must be covered, but only the platform's own stores count.</summary>
    public bool IsMatch(DevicePlatform argCompiledPlatform, PlatformTypeiOS argPlatformTypeiOS, PlatformTypeAndroid argPlatformTypeAndroid,
        EnvironmentType argEnvironmentType) =>
        environmentType.HasFlag(argEnvironmentType) && argCompiledPlatform switch
        {
            DevicePlatform.Android => platformTypeAndroid.HasFlag(argPlatformTypeAndroid),
            DevicePlatform.iOS => platformTypeiOS.HasFlag(argPlatformTypeiOS),
            _ => true,
        };
}
