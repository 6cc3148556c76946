namespace Gildrun.Platform;

/// <summary>Counts what players do. None is connected to this game.</summary>
public interface IAnalyticsService
{
    void SetCollectionEnabled(bool isEnabled);

    /// <summary>Whether it may use what it knows, for adverts too.</summary>
    void SetConsent(bool isGranted);

    /// <summary>Forgets all that it knows of this player.</summary>
    void Reset();

    /// <summary>Goes with all later events.</summary>
    void SetUserProperty(string name, string value);

    /// <summary>Says, on any thread, by what it tells this installation from others; null when it can't.</summary>
    void GetInstanceId(Action<string?> answer);

    /// <summary>Takes texts, longs and doubles.</summary>
    void LogEvent(string name, IReadOnlyDictionary<string, object?>? parameters);
}
