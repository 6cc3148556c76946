using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Platform;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Engagement;

/// <summary>
/// Hands events to a service that knows by which advert a player came, and takes the links that it finds there. Events wait until it has
/// started, so a game without such a service must have none of these either.
/// </summary>
public sealed class KTRAppsFlyerManager(IAttributionService service)
{
    const string APPSFLYER_DEEPLINK_VALUE = "deep_link_value";
    const string CampaignKey = "c";

    // The first start has enough to do.
    const float appsFlyerSDKStartDelay = 7;

    readonly Queue<(string Name, IReadOnlyDictionary<string, string> Parameters)> appsFlyerEventQueue = [];
    KTRCountdownTimer? appsFlyerSDKStartTimer;
    bool isStarted, gcdAlreadyProcessed, hasFoundDeepLink;

    /// <summary>Empty until the service has started.</summary>
    public string GetAppsFlyerId() => isStarted ? service.Id : "";

    public void Initialize()
    {
        if (KTRAnalyticsManager.instance.AppsFlyerQVIDEventSent) StartSDK();
        else appsFlyerSDKStartTimer = KTRTimerManager.instance.StartCountdownTimer(appsFlyerSDKStartDelay, _ => StartSDK());
    }

    /// <summary>The player wants to be forgotten.</summary>
    public void StopSDK()
    {
        appsFlyerSDKStartTimer?.Stop();
        service.Stop();
        isStarted = false;
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters)
    {
        appsFlyerEventQueue.Enqueue((eventName, parameters ?? new Dictionary<string, string>()));
        if (isStarted) SendQueuedEvents();
    }

    /// <summary>The service says how the player came: JSON.</summary>
    public void onConversionDataSuccess(string conversionData)
    {
        if (KTRUtil.DeserializeJSonStringToDictionary(conversionData) is not { } data)
        {
            KTRLogger.LogError("AppsFlyer.OnConversionDataSuccess: failed to parse conversion data");
            return;
        }
        var parameters = data.GetKeys().ToDictionary(static key => key, key => data.TryGetObject(key));
        KTRAnalyticsManager.instance.HandleAppsFlyerConversionData(
            parameters.GetValueOrDefault("af_status")?.ToString(), parameters.GetValueOrDefault("media_source")?.ToString(), parameters.GetValueOrDefault("campaign")?.ToString());
        var told = new Dictionary<string, string>();
        ConvertAppsFlyerParamsForAnalytics(parameters, told);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, "GetConversionData", told);
        // The same link may come in both ways.
        if (hasFoundDeepLink || !parameters.ContainsKey(APPSFLYER_DEEPLINK_VALUE) || !IsTrue("is_first_launch")
            || !TextOf(parameters, "af_status").Equals("Non-organic", StringComparison.OrdinalIgnoreCase)) return;

        gcdAlreadyProcessed = true;
        ProcessDeepLink(DeeplinkOpenType.AppsFlyer_Deferred_GCD, parameters);

        bool IsTrue(string key) => bool.TryParse(TextOf(parameters, key), out var value) && value;
    }

    /// <summary>A link that was clicked just now or, deferred, before the game was installed.</summary>
    public void OnUnifiedDeepLinkReceived(IReadOnlyDictionary<string, object?> parameters, bool isDeferred)
    {
        if (isDeferred && gcdAlreadyProcessed) return;

        if (isDeferred) hasFoundDeepLink = TextOf(parameters, APPSFLYER_DEEPLINK_VALUE) != "";
        ProcessDeepLink(isDeferred ? DeeplinkOpenType.AppsFlyer_Deferred_UDL : DeeplinkOpenType.AppsFlyer_Direct, parameters);
    }

    void StartSDK()
    {
        if (!KTRAnalyticsManager.instance.AreAnalyticsServicesEnabled(AnalyticsServices.AppsFlyer)) return;

        service.Start(PlatformService.Default.InstallationId, sharesWithPartners: !KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
        isStarted = true;
        KTRAnalyticsManager.instance.LogAppsFlyerOneTimeEventForQVID();
        SendQueuedEvents();
    }

    void SendQueuedEvents()
    {
        while (appsFlyerEventQueue.TryDequeue(out var waiting)) service.LogEvent(waiting.Name, waiting.Parameters);
    }

    static void ProcessDeepLink(DeeplinkOpenType openType, IReadOnlyDictionary<string, object?> parameters)
    {
        KTRLinkManager.instance.currentDeeplinkOpenType = openType;
        KTRLinkManager.instance.OnDeepLinkReceived(GetDeeplinkParameters(openType, parameters));
    }

    /// <summary>What a direct link says itself counts before what its address says.</summary>
    static Dictionary<string, object?> GetDeeplinkParameters(DeeplinkOpenType openType, IReadOnlyDictionary<string, object?> parameters)
    {
        var found = parameters.Where(static pair => pair.Value?.ToString() is { Length: > 0 }).ToDictionary();
        if (openType == DeeplinkOpenType.AppsFlyer_Direct)
            foreach (var (key, value) in ParseUrlQueryString(TextOf(parameters, "link"))) found.TryAdd(key, value);
        if (TextOf(parameters, APPSFLYER_DEEPLINK_VALUE) is { Length: > 0 } link) found[CampaignKey] = link;
        else if (TextOf(parameters, "campaign") is { Length: > 0 } campaign) found[CampaignKey] = campaign;
        return found;
    }

    static string TextOf(IReadOnlyDictionary<string, object?> parameters, string key) => parameters.GetValueOrDefault(key)?.ToString() ?? "";
}
