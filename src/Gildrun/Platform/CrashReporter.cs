namespace Gildrun.Platform;

/// <summary>Writes down what went wrong, in a file of the data folder that a player can send in. For any thread.</summary>
public static class CrashReporter
{
    /// <summary>A full file is put aside in place of the one before, so both together never hold more than twice this.</summary>
    public const int MostBytes = 512 * 1024;

    static readonly Lock gate = new();
    static readonly Dictionary<string, string> customKeys = [];
    static bool collecting;
    static bool silent;

    public static string FilePath => Path.Combine(Folders.Data, "crashes.log");

    /// <summary>From now on also notes the exception that ends the program.</summary>
    public static void StartCollecting()
    {
        silent = false;
        if (collecting) return;

        collecting = true;
        AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Write($"CRASH {Facts()}\n{crash.ExceptionObject}");
    }

    public static void Log(string message) => Write(message);

    public static void RecordException(Exception exception) => Write($"EXCEPTION {Facts()}\n{exception}");

    public static void SetCustomKey(string key, string value)
    {
        lock (gate) customKeys[key] = value;
    }

    /// <summary>Whatever still runs while the program closes leaves no trace any more.</summary>
    public static void DeleteReportsForGood()
    {
        lock (gate) silent = true;
        DeleteReports();
    }

    public static void DeleteReports()
    {
        lock (gate)
        {
            try
            {
                File.Delete(FilePath);
                File.Delete(FilePath + ".old");
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Engine.Program.Log.Exception(exception, "The crash reports could not be deleted");
            }
        }
    }

    static string Facts()
    {
        lock (gate) return string.Join(", ", customKeys.Select(fact => $"{fact.Key}={fact.Value}"));
    }

    static void Write(string text)
    {
        lock (gate)
        {
            if (silent) return;

            try
            {
                var path = FilePath;
                if (new FileInfo(path) is { Exists: true, Length: >= MostBytes }) File.Move(path, path + ".old", overwrite: true);
                File.AppendAllText(path, $"{Clock.UtcNow:u} {text}\n");
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Engine.Program.Log.Exception(exception, "The crash report could not be written");
            }
        }
    }
}
