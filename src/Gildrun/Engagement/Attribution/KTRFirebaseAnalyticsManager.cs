using System.Text.RegularExpressions;
using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Platform;

namespace Gildrun.Engagement;

/// <summary>
/// Hands events to a service that takes only some names and kinds of values. What comes before the platform is ready waits, so a game
/// without such a service must have none of these either.
/// </summary>
public sealed partial class KTRFirebaseAnalyticsManager(IAnalyticsService service)
{
    const int LongestName = 40;

    readonly Queue<(string Name, Dictionary<string, object?>? Parameters)> firebaseAnalyticsEventQueue = [];
    bool isReady;

    /// <summary>By what the service knows this installation. Null until it has said so, and empty where it can't.</summary>
    public string? instanceId { get; private set; }

    public void Initialize()
    {
        if (!KTRFirebaseHandler.AddOnFirebaseInitializedListener(OnFirebaseInitialized)) OnFirebaseInitialized();
    }

    /// <summary>The player wants to be forgotten.</summary>
    public void Stop()
    {
        isReady = false;
        service.SetCollectionEnabled(false);
        service.SetConsent(false);
        service.Reset();
    }

    /// <summary>An event without a usable name is dropped, and so is a parameter.</summary>
    public void LogEvent<T>(string eventName, IReadOnlyDictionary<string, T>? parameters)
    {
        if (SanitizeFirebaseEventName(eventName) is not { } name) return;

        Dictionary<string, object?>? converted = null;
        foreach (var (key, value) in parameters ?? new Dictionary<string, T>())
            if (SanitizeFirebaseEventName(key) is { } parameter) (converted ??= [])[parameter] = Convert(value);
        firebaseAnalyticsEventQueue.Enqueue((name, converted));
        if (isReady) SendQueuedEvents();
    }

    public void SetUserProperty(string name, string value) => service.SetUserProperty(name, value);

    /// <summary>Null when nothing can be made of it.</summary>
    public static string? SanitizeFirebaseEventName(string name) =>
        name.Length <= LongestName && name.Replace(' ', '_') is var plain && PlainName().IsMatch(plain) ? plain : null;

    void OnFirebaseInitialized()
    {
        isReady = KTRAnalyticsManager.instance.AreAnalyticsServicesEnabled(AnalyticsServices.Firebase);
        service.SetCollectionEnabled(isReady);
        service.SetConsent(isReady && !KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
        if (!isReady) return;

        KTRAnalyticsManager.instance.ReportFirebaseUserProperties();
        service.GetInstanceId(id => MainThread.Post(() => instanceId = id ?? ""));
        SendQueuedEvents();
    }

    void SendQueuedEvents()
    {
        while (firebaseAnalyticsEventQueue.TryDequeue(out var waiting)) service.LogEvent(waiting.Name, waiting.Parameters);
    }

    static object? Convert(object? value) => value switch
    {
        null or string or long or double => value,
        int number => (long)number,
        float number => (double)number,
        _ => throw new ArgumentException($"{value} is unexpected type {value.GetType().Name}"),
    };

    [GeneratedRegex(@"^[a-zA-Z][a-zA-Z0-9_]*\z")]
    private static partial Regex PlainName();
}
