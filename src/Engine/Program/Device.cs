using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Program;

/// <summary>Facts about the machine and the program that do not change while it runs.</summary>
public static class Device
{
    static readonly Assembly program = Assembly.GetEntryAssembly() ?? typeof(Device).Assembly;

    /// <summary>The player's language and region, as they were before the program set a culture of its own.</summary>
    public static CultureInfo Culture { get; } = Known(CultureInfo.CurrentUICulture);
    public static RegionInfo Region { get; } = new(Known(CultureInfo.CurrentCulture).Name);

    /// <summary>Two letters, or empty when the system names no country.</summary>
    public static string Country { get; } = CountryOf(CultureInfo.CurrentCulture);

    public static string Version { get; } =
        program.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "0";

    public static string ProductName { get; } = program.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "";
    public static string OperatingSystem => RuntimeInformation.OSDescription;
    public static string Model => RuntimeInformation.OSArchitecture.ToString();
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static Reachability Reachability => NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None;

    /// <summary>
    /// Runs the program in the invariant culture, so that saved numbers mean the same everywhere. The player's own is
    /// remembered above.
    /// </summary>
    internal static void LeaveCulture()
    {
        RuntimeHelpers.RunClassConstructor(typeof(Device).TypeHandle);
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
    }

    // Some regions are numbers, such as Latin America or the whole world.
    static string CountryOf(CultureInfo culture) =>
        !culture.IsNeutralCulture && culture.Name != "" && new RegionInfo(culture.Name).TwoLetterISORegionName is { Length: 2 } country ? country : "";

    // A system without a language, or with one but no country, is taken for an English one.
    static CultureInfo Known(CultureInfo culture) =>
        culture.Name == "" ? CultureInfo.GetCultureInfo("en-US") : culture.IsNeutralCulture ? CultureInfo.CreateSpecificCulture(culture.Name) : culture;
}
