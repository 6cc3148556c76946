namespace Engine.Program;

/// <summary>The program's own log, written to standard error. Any thread may write.</summary>
public static class Log
{
    static readonly Lock gate = new();

    /// <summary>The least level that is written.</summary>
    public static LogLevel Level { get; set; } = LogLevel.Warning;

    /// <summary>Hears every line, also those below <see cref="Level"/>, on the writer's thread.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Exception(Exception exception, string where) => Write(LogLevel.Error, $"{where}: {exception}");

    static void Write(LogLevel level, string text)
    {
        Written?.Invoke(level, text);
        if (level < Level) return;

        lock (gate) Console.Error.WriteLine($"{Clock.RealTime,9:0.000} {level,-7} {text}");
    }
}
