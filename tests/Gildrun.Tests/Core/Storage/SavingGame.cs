using System.Diagnostics;
using Gildrun.Core;

namespace Gildrun.Tests.Core.Storage;

/// <summary>A game that does nothing but save, and says each time when it has, until it has done so often enough.</summary>
static class SavingGame
{
    public const string Command = "save";

    const int Keys = 500;

    public static Process Start(string folder, int saves = int.MaxValue)
    {
        var dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";
        var start = new ProcessStartInfo(dotnet, [typeof(SavingGame).Assembly.Location, Command, folder, saves.ToString()]) { RedirectStandardOutput = true };
        // What the killed process can't tidy away goes with the folder.
        start.Environment["TMPDIR"] = folder;
        return Process.Start(start)!;
    }

    public static void Run(string folder, int saves)
    {
        Folders.Data = folder;
        var store = new KTRPlayerPrefs(folder);
        store.LoadPrefs();
        var number = ReadWhole(store);
        while (saves-- > 0)
        {
            Write(store, ++number);
            // The last one is so large that it is still on its way when the program ends.
            if (saves == 0) store.SetString("ballast", new('x', 10_000_000));
            store.SavePrefs();
            if (saves == 0) return;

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
