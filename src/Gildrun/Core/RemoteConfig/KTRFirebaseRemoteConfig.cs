using System.Text.Json;
using Gildrun.Engagement;
using Gildrun.Platform;

namespace Gildrun.Core;

/// <summary>Reports what goes wrong with remote values, and saves the last ones for the time before the next are there.</summary>
public sealed class KTRFirebaseRemoteConfig : FirebaseRemoteConfig, KTRISaveable
{
    const string FIREBASE_REMOTE_CONFIG_FALLBACK_CACHE_KEY = "FirebaseRemoteConfigFallbackCache";

    /// <summary>All values in one line, for the player's support.</summary>
    public string GetFirebaseRemoteConfigInfo() => string.Concat(activeValues.Select(value => $"({value.Key}={value.Value})"));

    public void SaveMyData(KTRIStorageWriter writer) =>
        writer.SetString(FIREBASE_REMOTE_CONFIG_FALLBACK_CACHE_KEY, Json.Write(fallbackCache));

    /// <summary>A text that holds no such values leaves the present ones.</summary>
    public void LoadMyData(KTRIStorageReader reader)
    {
        try
        {
            if (reader.GetString(FIREBASE_REMOTE_CONFIG_FALLBACK_CACHE_KEY, "") is { Length: > 0 } saved)
                fallbackCache = JsonSerializer.Deserialize<Dictionary<string, string>>(saved) ?? fallbackCache;
        }
        catch (JsonException)
        {
            // They come anew with the next activation.
        }
    }

    protected override void OnFirebaseRemoteConfigValuesActivated(IReadOnlyDictionary<string, string> configValues)
    {
        base.OnFirebaseRemoteConfigValuesActivated(configValues);
        fallbackCache = configValues;
    }

    protected override void OnFirebaseRemoteConfigInitFailed(string reason)
    {
        KTRLogger.LogError(reason);
        KTRAnalyticsManager.instance.OrNull()?.LogEvent(
            AnalyticsServices.TreasureData, "FirebaseRemoteConfigInitFail", "FirebaseRemoteConfigError", reason);
    }

    protected override void OnGetValueExceptionsCaught(string key, Exception exception) =>
        KTRLogger.LogErrorFormat("[Firebase] Remote Config Exception Caught when trying to get key: {0} {1}", key, exception);

    protected override void OnGetValueClampedExceptionsCaught(Exception exception) => KTRLogger.LogException(exception);
}
