using System.Diagnostics;

namespace Gildrun.Tests.Core.Storage;

/// <summary>A file system of 256 kB, in memory. Only an administrator of a Linux machine may have one.</summary>
sealed class SmallDisk : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("small").FullName;
    public bool IsThere { get; }

    public SmallDisk() => IsThere = OperatingSystem.IsLinux() && Run("mount", "-t", "tmpfs", "-o", "size=256k", "tmpfs", Folder);

    public void Dispose()
    {
        if (IsThere) Run("umount", Folder);
        Directory.Delete(Folder);
    }

    /// <summary>Leaves no free byte; the file that takes them can be deleted.</summary>
    public string Fill()
    {
        var filler = Path.Combine(Folder, "filler");
        using var stream = new FileStream(filler, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        try
        {
            while (true) stream.Write(new byte[512]);
        }
        catch (IOException)
        {
            return filler;
        }
    }

    static bool Run(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true })!;
            process.WaitForExit();
            return process.ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }
}
