/*
 * Sends events to the services they are meant for. LogEvent drops names that are blocked from
 * remote, while typed events go straight to Dispatch, which leaves out disabled services and hands
 * the rest over. Popup events and failures to save are built here and take the way through
 * LogEvent, so they can be blocked. OnCreated has to run before the first event, since Dispatch
 * uses the TreasureDataManager that it adds.
 */
using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>Takes every event that the game reports, and hands it to the services that it is meant for.</summary>
public partial class KTRAnalyticsManager : KTRSingletonManagerBehaviour<KTRAnalyticsManager>
{
    const string TREASURE_DATA_EVENT_NAME_COLUMN = "td_session_event";
    const string ParameterPrefix = "parameter_";

    /// <summary>
    /// OnAdParamsReady only adds names to this, so a later set of parameters doesn't unblock what
    /// an earlier one has blocked.
    /// </summary>
    readonly HashSet<string> remoteBlockedAnalyticsEvents = [];

    /// <summary>For services that this game doesn't have.</summary>
    public KTRFirebaseAnalyticsManager? firebaseAnalyticsManager { get; set; }
    public KTRAppsFlyerManager? appsFlyerManager { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        treasureDataManager = Object.Add<TreasureDataManager>();
        KTRPlayerPrefs.Failed.Subscribe(LogSaveFailure);
    }

    /// <summary>
    /// KTRPlayerPrefs.Failed is static and may outlive this manager; without this it would go on
    /// calling one that is destroyed.
    /// </summary>
    protected override void OnDestroyed() => KTRPlayerPrefs.Failed.Unsubscribe(LogSaveFailure);

    public static string GetConnectionType() => Device.Reachability switch
    {
        Reachability.None => "notreachable",
        Reachability.Carrier => "mobile",
        _ => "wireless",
    };

    public void LogEvent(AnalyticsServices servicesToLogTo, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        // The name must match exactly, with case. A blocked event doesn't reach the crash
        // reporter's log either, as Dispatch writes that.
        if (!remoteBlockedAnalyticsEvents.Contains(eventName)) Dispatch(servicesToLogTo, eventName, parameters);
    }

    public void LogEvent(AnalyticsServices servicesToLogTo, string eventName, string key, string value) =>
        LogEvent(servicesToLogTo, eventName, new Dictionary<string, string> { [key] = value });

    /// <summary>For numbers that are to stay numbers. These events can't be blocked.</summary>
    public void LogEventWithTypedParameters(AnalyticsServices servicesToLogTo, string eventName, IReadOnlyDictionary<string, object?>? typedParameters) =>
        Dispatch(servicesToLogTo, eventName, typedParameters);

    /// <summary>What features add to the reports of their popups, by the names of these.</summary>
    public Dictionary<string, Func<IReadOnlyDictionary<string, string>>> popupDetails { get; } = [];

    public void FirePopupShownEvent(string popupName, IReadOnlyDictionary<string, string>? additionalParams = null) =>
        FirePopupEvent(KTRAnalyticsKeys.POPUP_SHOWN, new() { [KTRAnalyticsKeys.POPUP_NAME_PARAM_KEY] = popupName }, additionalParams);

    public void FirePopupClickedEvent(string popupName, string optionName, IReadOnlyDictionary<string, string>? additionalParams = null) =>
        FirePopupEvent(KTRAnalyticsKeys.POPUP_CLICKED, new()
        {
            [KTRAnalyticsKeys.POPUP_NAME_PARAM_KEY] = popupName,
            [KTRAnalyticsKeys.POPUP_OPTION_PARAM_KEY] = optionName,
        }, additionalParams);

    void Dispatch<T>(AnalyticsServices servicesToLogTo, string eventName, IReadOnlyDictionary<string, T>? parameters)
    {
        // Becomes 0 when all the services asked for are disabled. Then nothing is sent, but the
        // name is still logged for crash reports.
        var receivers = servicesToLogTo & enabledServices;
        var isForTable = receivers.HasFlag(AnalyticsServices.TreasureData);
        var columns = new Dictionary<string, object>();
        // For the table, "level" becomes "parameter_level", while "parameter_level" stays as it
        // is; if an event has both, the later one wins. Without the table, keys stay unchanged.
        // Null values are left out in both cases.
        foreach (var (key, value) in parameters ?? new Dictionary<string, T>())
            if (value is not null) columns[!isForTable || key.StartsWith(ParameterPrefix) ? key : ParameterPrefix + key] = value;
        // Set after the parameters, so that one with the same key can't replace the event's name.
        columns[TREASURE_DATA_EVENT_NAME_COLUMN] = eventName;

        if (isForTable)
        {
            treasureDataManager.LogEvent(columns);
            // Can log a conversion event and so come back into Dispatch. It ends there because
            // CountSession stores the new session's id before it logs.
            CountSession();
        }
        else if (receivers != 0)
        {
            // The other services don't exist here. Their events are written down as they are.
            columns["services"] = receivers.ToString();
            qvesManager.AddEvent(columns);
        }
        // Both managers get the parameters as they came, without the prefix and the column for the
        // name. For AppsFlyer the values are turned into text, a null into an empty one.
        if (receivers.HasFlag(AnalyticsServices.Firebase)) firebaseAnalyticsManager?.LogEvent(eventName, parameters);
        if (receivers.HasFlag(AnalyticsServices.AppsFlyer)) appsFlyerManager?.LogEvent(eventName, parameters?.ToDictionary(static entry => entry.Key, static entry => $"{entry.Value}"));
        KTRLogger.LogToCrashReporter("[Analytics] " + eventName);
    }

    /// <summary>Events with more to say go to one service alone. What they add never hides the usual.</summary>
    void FirePopupEvent(string eventName, Dictionary<string, string> parameters, IReadOnlyDictionary<string, string>? additionalParams)
    {
        // TryAdd lets the first value stay: the popup's name and option come first, then the
        // caller's parameters, then the details registered for this popup.
        if (additionalParams is not null)
            foreach (var (key, value) in additionalParams) parameters.TryAdd(key, value);
        if (popupDetails.TryGetValue(parameters[KTRAnalyticsKeys.POPUP_NAME_PARAM_KEY], out var getDetails))
            foreach (var (key, value) in getDetails()) parameters.TryAdd(key, value);
        // Whether the caller passed a dictionary decides, not what is in it: an empty one also
        // sends the event to TreasureData alone. Registered details don't change the receivers.
        LogEvent(additionalParams is null ? AnalyticsServices.FlurryAndTD : AnalyticsServices.TreasureData, eventName, parameters);
    }

    void LogSaveFailure(string type, string description) =>
        LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.LOAD_SAVE_FAILED, new Dictionary<string, string>
        {
            ["load_save_fail_type"] = type,
            ["load_save_fail_desc"] = description,
        });
}
