using System.Diagnostics;
using Engine.Files;
using Gildrun.Core;

namespace Gildrun.Tests.Core.Storage;

/// <summary>A game that does nothing but save, and says each time when it has, until it is killed.</summary>
static class EndlessSaver
{
    const int Keys = 500;

    public static Process Start(string folder)
    {
        var dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        var start = new ProcessStartInfo(dotnet, [typeof(EndlessSaver).Assembly.Location, folder]) { RedirectStandardOutput = true };
        // What the killed process can't tidy away goes with the folder.
        start.Environment["TMPDIR"] = folder;
        return Process.Start(start)!;
    }

    public static void Run(string folder)
    {
        Folders.Data = folder;
        var store = new KTRPlayerPrefs(folder);
        store.LoadPrefs();
        for (var number = ReadWhole(store) + 1; ; number++)
        {
            Write(store, number);
            store.SavePrefs();
            KTRPlayerPrefs.FinishSaving();
            if (!store.dictionaryChanged) Console.WriteLine(number);
        }
    }

    public static void Write(KTRPlayerPrefs store, int number)
    {
        store.DeleteAll();
        for (var key = 0; key < Keys; key++) store.SetInt($"key{key}", number);
    }

    /// <summary>The number that all keys have; 0 in an empty store, -1 when it holds a mixture.</summary>
    public static int ReadWhole(KTRPlayerPrefs store)
    {
        var number = store.GetInt("key0", 0);
        for (var key = 1; key < Keys; key++)
            if (store.GetInt($"key{key}", 0) != number) return -1;
        return number;
    }
}
