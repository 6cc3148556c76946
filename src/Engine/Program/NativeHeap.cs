using System.Runtime.InteropServices;

namespace Engine.Program;

/// <summary>The memory outside of .NET, where pictures lie.</summary>
static partial class NativeHeap
{
    // The name and the first value of glibc.
    const int MmapThreshold = -3, FirstThreshold = 128 << 10;

    // Windows and macOS give back by themselves, and other C libraries on Linux have no such calls.
    static bool isGlibc = OperatingSystem.IsLinux();

    /// <summary>Gives the system what is free. Takes some milliseconds.</summary>
    public static void GiveBack()
    {
        if (!isGlibc) return;

        try
        {
            // Once a large picture is gone, glibc puts later ones among the small things, where they leave gaps that stay: more than a
            // hundred megabytes after some time. With a threshold that is set, they go on lying apart.
            SetOption(MmapThreshold, FirstThreshold);
            Trim(0);
        }
        catch (Exception exception) when (exception is EntryPointNotFoundException or DllNotFoundException)
        {
            isGlibc = false;
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
