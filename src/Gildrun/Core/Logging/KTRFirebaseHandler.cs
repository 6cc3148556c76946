using Gildrun.Platform;

namespace Gildrun.Core;

/// <summary>Starts the platform service, on which crash reports and remote configuration stand, and tells when it is ready.</summary>
public static class KTRFirebaseHandler
{
    static readonly Lock gate = new();
    static readonly List<Action> onFirebaseInitialized = [];
    static volatile bool initialized;

    /// <summary>The service itself, once it is ready.</summary>
    public static PlatformService? firebaseApp { get; private set; }

    public static bool isFirebaseInitialized => initialized;

    /// <summary>False when the service is ready already. Then the listener is never called, and the caller goes on by itself.</summary>
    public static bool AddOnFirebaseInitializedListener(Action listener)
    {
        lock (gate)
        {
            if (!initialized) onFirebaseInitialized.Add(listener);
            return !initialized;
        }
    }

    public static void RemoveOnFirebaseInitializedListener(Action listener)
    {
        lock (gate) onFirebaseInitialized.Remove(listener);
    }

    /// <summary>Begins to check, on another thread, whether the service can run.</summary>
    public static void Initialize() => Task.Run(() => Finish(PlatformService.Check()));

    static void Finish(PlatformStatus status)
    {
        if (status != PlatformStatus.Available)
        {
            initialized = false;
            KTRLogger.LogErrorFormat("Could not resolve all Firebase dependencies: {0}", status);
            return;
        }

        Action[] listeners;
        lock (gate)
        {
            firebaseApp = PlatformService.Default;
            initialized = true;
            listeners = [.. onFirebaseInitialized];
            onFirebaseInitialized.Clear();
        }
        foreach (var listener in listeners) KTRThreadManager.ExecuteOnMainThreadThroughEngineUpdateLoop(listener);
    }
}
