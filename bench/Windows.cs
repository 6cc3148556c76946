using System.Diagnostics;

namespace Bench;

/// <summary>What only whole processes show: how soon there is something to see, and what an open window costs while nobody plays.</summary>
static class Windows
{
    public const string BareArgument = "--bare";

    const int Starts = 9;
    const double MostStartRatio = 2.5;
    const double MostTableRatio = 4.5;
    const double MostIdleShare = 0.005;

    static readonly string folder = Directory.CreateTempSubdirectory("bench").FullName;

    public static void Measure()
    {
        PlayTwoDeals();
        // By turns, so that a busy machine slows all of them alike.
        var (bare, first, table, fresh) = (new double[Starts], new double[Starts], new double[Starts], new double[Starts]);
        for (var i = 0; i < Starts; i++)
        {
            bare[i] = TimeStart(Environment.ProcessPath!, BareArgument);
            // Elsewhere: what the game notes while it starts, to be quicker the next time, would end too soon.
            first[i] = TimeStart(GamePath, "--agree", "--data", Path.Combine(folder, "first"), "--script", Script("quit"));
            table[i] = TimeTable("--data", folder);
            fresh[i] = TimeTable("--agree", "--data", Path.Combine(folder, $"fresh-{i}"));
        }
        var usual = Median(bare);
        Console.WriteLine($"first frame: bare window {usual:0} ms, game {Median(first):0} ms, {Median(first) / usual:0.00} times as long (at most {MostStartRatio})");
        Console.WriteLine($"open table: {Median(table):0} ms, {Median(table) / usual:0.00} times as long (at most {MostTableRatio})");
        Console.WriteLine($"open table of a new player: {Median(fresh):0} ms, {Median(fresh) / usual:0.00} times as long (at most {MostTableRatio})");
        Console.WriteLine($"open, idle window: {IdleShare():P1} of one core (at most {MostIdleShare:P1})");
        Directory.Delete(folder, recursive: true);
    }

    // Where the game is built it is compiled ahead, as players have it. Beside this program lies a copy that is not.
    static string GamePath => Path.GetFullPath(
        Path.Combine(AppContext.BaseDirectory, "../../../../src/Gildrun/bin/Release/net10.0", OperatingSystem.IsWindows() ? "Gildrun.exe" : "Gildrun"));

    static double TimeStart(string program, params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Run(program, arguments);
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program} failed: {process.StandardError.ReadToEnd()}");
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Until the cards take a click. What the game saves when it is closed is no part of that.</summary>
    static double TimeTable(params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Run(GamePath, [.. arguments, "--log", "info", "--script", Script("await The table is open\nquit")]);
        double? opened = null;
        while (process.StandardError.ReadLine() is { } line)
            if (line.Contains("Info    The table is open")) opened = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return opened ?? throw new InvalidOperationException("The table did not open");
    }

    static double Median(double[] times) => times.Order().ElementAt(times.Length / 2);

    /// <summary>The first deal comes with the rules of the game; from the second one on the table is all there is.</summary>
    static void PlayTwoDeals()
    {
        var script = Script("await The table is open\nwait 3\nquit");
        for (var i = 0; i < 2; i++)
        {
            using var process = Run(GamePath, "--agree", "--data", folder, "--deal", "12", "--script", script);
            process.WaitForExit();
        }
    }

    static double IdleShare()
    {
        // For half a minute the table shows what could be done next.
        const int settling = 40, watching = 10;
        using var process = Run(GamePath, "--agree", "--data", folder, "--script", Script($"wait {settling + watching + 5}\nquit"));
        Thread.Sleep(TimeSpan.FromSeconds(settling));
        process.Refresh();
        var before = process.TotalProcessorTime;
        Thread.Sleep(TimeSpan.FromSeconds(watching));
        process.Refresh();
        var used = process.TotalProcessorTime - before;
        process.Kill();
        return used.TotalSeconds / watching;
    }

    static string Script(string text)
    {
        var file = Path.Combine(folder, Path.GetRandomFileName());
        File.WriteAllText(file, text);
        return file;
    }

    static Process Run(string program, params string[] arguments) =>
        Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true })!;
}
