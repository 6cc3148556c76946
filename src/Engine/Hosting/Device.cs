using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Facts about the machine and the program that do not change while it runs.</summary>
public static class Device
{
    static readonly Assembly program = Assembly.GetEntryAssembly() ?? typeof(Device).Assembly;

    /// <summary>The player's language and region, as they were before the program set a culture of its own.</summary>
    public static CultureInfo Culture { get; private set; } = CultureInfo.CurrentUICulture;
    public static RegionInfo Region { get; private set; } = RegionInfo.CurrentRegion;

    public static string Version { get; } =
        program.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "0";

    public static string ProductName { get; } = program.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "";
    public static string OperatingSystem => RuntimeInformation.OSDescription;
    public static string Model => RuntimeInformation.OSArchitecture.ToString();
    public static int Processors => Environment.ProcessorCount;
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static Reachability Reachability => NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None;

    /// <summary>Remembers the player's culture and runs the program in the invariant one, so that saved numbers mean the same everywhere.</summary>
    internal static void TakeCulture()
    {
        Culture = CultureInfo.InstalledUICulture is { Name: not "" } installed ? installed : CultureInfo.GetCultureInfo("en-US");
        Region = CultureInfo.CurrentCulture is { Name: not "", IsNeutralCulture: false } own ? new(own.Name) : new("US");
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
    }
}
