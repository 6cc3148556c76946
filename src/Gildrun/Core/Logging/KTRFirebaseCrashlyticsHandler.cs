using Gildrun.Platform;

namespace Gildrun.Core;

/// <summary>Passes everything on to the crash reporter, and keeps it until the platform service is ready. For any thread.</summary>
public static class KTRFirebaseCrashlyticsHandler
{
    static readonly Lock gate = new();
    static readonly List<string> pendingLogMessages = [];
    static readonly List<Exception> pendingExceptions = [];
    static readonly Dictionary<string, string> pendingCustomKVPs = [];

    /// <summary>Adds a line to the story that comes with the next report.</summary>
    public static void Log(string message)
    {
        lock (gate)
        {
            if (KTRFirebaseHandler.isFirebaseInitialized) CrashReporter.Log(message);
            else pendingLogMessages.Add(message);
        }
    }

    /// <summary>Reports an exception that the program survived.</summary>
    public static void LogException(Exception exception)
    {
        lock (gate)
        {
            if (KTRFirebaseHandler.isFirebaseInitialized) CrashReporter.RecordException(exception);
            else pendingExceptions.Add(exception);
        }
    }

    /// <summary>Sets a fact that stands in every later report.</summary>
    public static void SetCustomKey(string key, string value)
    {
        lock (gate)
        {
            if (KTRFirebaseHandler.isFirebaseInitialized) CrashReporter.SetCustomKey(key, value);
            else pendingCustomKVPs[key] = value;
        }
    }

    public static void OnFirebaseInitialized()
    {
        CrashReporter.StartCollecting();
        SendAnyPendingData();
    }

    public static void SendAnyPendingData()
    {
        lock (gate)
        {
            foreach (var message in pendingLogMessages) CrashReporter.Log(message);
            pendingLogMessages.Clear();
            foreach (var exception in pendingExceptions) CrashReporter.RecordException(exception);
            pendingExceptions.Clear();
            foreach (var (key, value) in pendingCustomKVPs) CrashReporter.SetCustomKey(key, value);
            pendingCustomKVPs.Clear();
        }
    }
}
