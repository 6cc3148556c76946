using System.Globalization;
using System.Runtime.CompilerServices;

// The managers are one per program, so the tests take turns.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Gildrun.Tests;

static class Setup
{
    /// <summary>No test may touch the data of a player on this machine, nor depend on the player's language.</summary>
    [ModuleInitializer]
    internal static void LeaveTheMachine()
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo("en-GB");
        RuntimeHelpers.RunClassConstructor(typeof(Device).TypeHandle);

        var folder = Directory.CreateTempSubdirectory("gildrun-tests").FullName;
        Folders.Data = folder;
        Folders.Keys = Path.Combine(folder, "keys");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (IOException)
            {
                // Card pictures may still be on their way into the folder.
            }
        };
    }
}
