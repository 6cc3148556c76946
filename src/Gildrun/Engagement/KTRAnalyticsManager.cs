using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>Takes every event that the game reports. No service is connected, so events end as lines of the crash report and the log.</summary>
public sealed class KTRAnalyticsManager : KTRSingletonManagerBehaviour<KTRAnalyticsManager>
{
    protected override void OnCreated()
    {
        base.OnCreated();
        KTRPlayerPrefs.Failed.Subscribe(LogSaveFailure);
    }

    protected override void OnDestroyed() => KTRPlayerPrefs.Failed.Unsubscribe(LogSaveFailure);

    public void LogEvent(AnalyticsServices services, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        KTRLogger.LogToCrashReporter("[Analytics] " + eventName);
        if (Log.Level > LogLevel.Info) return;

        var details = parameters is null ? "" : string.Join(", ", parameters.Select(pair => $"{pair.Key} = {pair.Value}"));
        Log.Info($"[Analytics] {eventName} ({services}) {details}");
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
}
