using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Engagement;

/// <summary>
/// Takes every event that the game reports. No service is connected, and nothing leaves this machine: "--events FILE" shows
/// what the services would get.
/// </summary>
public sealed partial class KTRAnalyticsManager : KTRSingletonManagerBehaviour<KTRAnalyticsManager>
{
    readonly HashSet<string> blockedEvents = [];
    AnalyticsServices enabledServices = AnalyticsServices.All;

    protected override void OnCreated()
    {
        base.OnCreated();
        KTRPlayerPrefs.Failed.Subscribe(LogSaveFailure);
    }

    protected override void OnDestroyed() => KTRPlayerPrefs.Failed.Unsubscribe(LogSaveFailure);

    public static string GetConnectionType() => Device.Reachability switch
    {
        Reachability.None => "notreachable",
        Reachability.Carrier => "mobile",
        _ => "wireless",
    };

    public void LogEvent(AnalyticsServices services, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (blockedEvents.Contains(eventName)) return;

        var receivers = services & enabledServices;
        if (receivers != 0 && App.Arguments["events"] is { } path) Write(path, receivers, eventName, parameters);
        KTRLogger.LogToCrashReporter("[Analytics] " + eventName);
    }

    public void LogEvent(AnalyticsServices services, string eventName, string key, string value) =>
        LogEvent(services, eventName, new Dictionary<string, string> { [key] = value });

    public void FirePopupShownEvent(string popupName, IReadOnlyDictionary<string, string>? additionalParams = null) =>
        FirePopupEvent(KTRAnalyticsKeys.POPUP_SHOWN, new() { [KTRAnalyticsKeys.POPUP_NAME_PARAM_KEY] = popupName }, additionalParams);

    public void FirePopupClickedEvent(string popupName, string optionName, IReadOnlyDictionary<string, string>? additionalParams = null) =>
        FirePopupEvent(KTRAnalyticsKeys.POPUP_CLICKED, new()
        {
            [KTRAnalyticsKeys.POPUP_NAME_PARAM_KEY] = popupName,
            [KTRAnalyticsKeys.POPUP_OPTION_PARAM_KEY] = optionName,
        }, additionalParams);

    public void OnAppPause() => KTRLogger.LogToCrashReporter("[Analytics] App was paused");
    public void OnAppResume() => KTRLogger.LogToCrashReporter("[Analytics] App was resumed");

    /// <summary>The game's parameters can switch off a service, or single events.</summary>
    public void OnAdParamsReady(Func<string, string, string> getParameter)
    {
        SwitchOff("treasuredata", AnalyticsServices.TreasureData);
        SwitchOff("firebaseAnalytics", AnalyticsServices.Firebase);
        SwitchOff("appsflyer", AnalyticsServices.AppsFlyer);
        blockedEvents.UnionWith(getParameter("RemoteAnalyticsBlocked", "")
            .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));

        void SwitchOff(string key, AnalyticsServices service)
        {
            if (bool.TryParse(getParameter(key, ""), out var isOn) && !isOn) enabledServices &= ~service;
        }
    }

    /// <summary>Events with more to say go to one service alone. What they add never hides the usual.</summary>
    void FirePopupEvent(string eventName, Dictionary<string, string> parameters, IReadOnlyDictionary<string, string>? additionalParams)
    {
        if (additionalParams is not null)
            foreach (var (key, value) in additionalParams) parameters.TryAdd(key, value);
        LogEvent(additionalParams is null ? AnalyticsServices.FlurryAndTD : AnalyticsServices.TreasureData, eventName, parameters);
    }

    void LogSaveFailure(string type, string description) =>
        LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.LOAD_SAVE_FAILED, new Dictionary<string, string>
        {
            ["load_save_fail_type"] = type,
            ["load_save_fail_desc"] = description,
        });

    void Write(string path, AnalyticsServices receivers, string eventName, IReadOnlyDictionary<string, string>? parameters)
    {
        var line = new Dictionary<string, object>
        {
            ["event"] = eventName,
            ["time"] = KTRDateTime.UtcNow,
            ["services"] = receivers.ToString(),
        };
        if (parameters is not null) line["parameters"] = parameters;
        try
        {
            if (receivers.HasFlag(AnalyticsServices.TreasureData)) line["player"] = GetPlayerData();
            File.AppendAllText(path, Json.Write(line) + "\n");
        }
        // Whatever goes wrong here must not reach the button that was reported.
        catch (Exception exception)
        {
            Log.Exception(exception, $"The event \"{eventName}\" could not be written to {path}");
        }
    }
}
