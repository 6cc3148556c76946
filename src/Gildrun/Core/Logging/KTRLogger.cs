using System.Globalization;

namespace Gildrun.Core;

/// <summary>
/// Where every feature reports what went wrong: to the program's log and to the crash report. Any thread may call it.
/// </summary>
public static partial class KTRLogger
{
    const int MostInnerExceptions = 10;

    public static event Action<string>? onErrorLogged;
    public static event Action<string>? onWarningLogged;
    public static event Action<Exception>? onExceptionLogged;

    /// <summary>Only goes into the crash report.</summary>
    public static void LogWarning(object? message)
    {
        var text = message?.ToString() ?? "";
        LogToCrashReporter("[Warning] " + text);
        onWarningLogged?.Invoke(text);
    }

    public static void LogError(object? message) => LogErrorFormat(message?.ToString() ?? "");

    public static void LogErrorFormat(string format, params object?[] args)
    {
        var text = Format(format, args);
        Log.Error(text);
        LogToCrashReporter("[QVError] " + text);
        onErrorLogged?.Invoke("[QVError] " + text);
    }

    public static void FailFormat(string format, params object?[] args) => LogErrorFormat(format, args);

    /// <summary>For what must not happen: also counts as a crash that the player didn't notice.</summary>
    public static void LogErrorFormatAsException(string format, params object?[] args)
    {
        LogErrorFormat(format, args);
        LogToCrashReporterCustomException("[QVError] " + Format(format, args));
    }

    public static void LogErrorFormatAsExceptionWithCurrentStackTrace(string format, params object?[] args) =>
        LogErrorFormatAsException("{0}\n{1}", Format(format, args), Environment.StackTrace);

    public static void LogToCrashReporter(string message) => KTRFirebaseCrashlyticsHandler.Log(message);

    public static void LogToCrashReporterCustomException(string message) =>
        KTRFirebaseCrashlyticsHandler.LogException(new Exception(message));

    public static void LogException(Exception? exception)
    {
        exception ??= new();
        LogException(exception.GetType().FullName!, exception.Message, exception, true);
    }

    public static void LogException(string name, string reason, string message, bool logInnerExceptionBreadcrumbs) =>
        LogException(name, reason, new Exception(message), logInnerExceptionBreadcrumbs);

    /// <summary>Reports a caught exception under the name of the place and the reason that the place knows.</summary>
    public static void LogException(string name, string reason, Exception? exception, bool logInnerExceptionBreadcrumbs)
    {
        exception ??= new();
        if (logInnerExceptionBreadcrumbs) LogInnerExceptions(name, reason, exception);

        ReportException($"{name} : {reason}", $"{exception.GetType()} : {exception.Message}", new QVException(name, reason, exception));
    }

    static void LogInnerExceptions(string name, string reason, Exception exception)
    {
        var outer = exception;
        for (var i = 0; i < MostInnerExceptions && outer.InnerException is { } inner; i++)
        {
            var text = $"[QVException] {name} : {reason}\n{outer.GetType()} : {outer.Message}\n{outer.StackTrace}\n----------\n" +
                $"InnerException of: {outer.GetType()}:\n{inner.GetType()} : {inner.Message}\n{inner.StackTrace}";
            LogToCrashReporter(text);
            LogError(text);
            outer = inner;
        }
    }

    static void ReportException(string name, string reason, Exception exception)
    {
        LogErrorFormat("[QVException] {0}:\n{1}\n{2}", name, reason, exception.StackTrace);
        KTRFirebaseCrashlyticsHandler.LogException(exception);
        onExceptionLogged?.Invoke(exception);
    }

    /// <summary>Never fails: a report with a bad format is better than none.</summary>
    static string Format(string format, object?[] args)
    {
        // A plain message may hold braces that mean nothing.
        if (args.Length == 0) return format;

        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            return $"{format} ({string.Join(", ", args)})";
        }
    }
}
