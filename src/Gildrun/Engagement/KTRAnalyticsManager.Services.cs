using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Engagement;

// Which services there are, when they start, and when events leave for them.
public partial class KTRAnalyticsManager
{
    const float TREASURE_DATA_ENABLE_SEND_DELAY = 1.5f;
    const string NoAdvertisingID = "00000000-0000-0000-0000-000000000000";

    AnalyticsServices enabledServices = AnalyticsServices.All;
    Action? onSDKsInitialized;
    bool treasureDataEnabled = true, treasureDataTrafficEnabled = true, firebaseAnalyticsEnabled = true, appsFlyerEnabled = true;
    int sessionHasChangedCounter;
    string lastKnownSessionID = "";

    public QVESManager qvesManager { get; } = new();
    public KTRConversionValueAnalytics conversionAnalytics { get; } = new();

    /// <summary>Empty until the system has said whether there is one.</summary>
    public string advertisingID { get; private set; } = "";
    public bool advertisingTrackingLimited { get; private set; }

    protected TreasureDataManager treasureDataManager { get; private set; } = null!;

    /// <summary>By what the services would tell this installation from others.</summary>
    public static string GetTreasureDataUUID() => PlatformService.Default.InstallationId;

    /// <summary>The services start in the next frame, when all managers know what to say of the player.</summary>
    public override void DoFirstUpdate() => KTRThreadManager.ExecuteOnNextDoUpdateRegardlessOfCurrentThread(() =>
    {
        // A desktop has no id for adverts, and nobody is to be followed by one.
        (advertisingID, advertisingTrackingLimited) = (NoAdvertisingID, true);
        InitializeSDKManagers();
    });

    /// <summary>False when the game's parameters have switched one of them off.</summary>
    public bool AreAnalyticsServicesEnabled(AnalyticsServices services) => enabledServices.HasFlag(services);

    /// <summary>Runs the callback once the services have started; at once if they have.</summary>
    public void AddCallbackForAdvertisingIdFetched(Action callback)
    {
        if (advertisingID != "") callback();
        else onSDKsInitialized = onSDKsInitialized - callback + callback;
    }

    /// <summary>The game's parameters can switch off a service, or single events. For the services it counts from the next start on, too.</summary>
    public void OnAdParamsReady(Func<string, string, string> getParameter)
    {
        treasureDataEnabled = IsOn("treasuredata");
        treasureDataTrafficEnabled = IsOn("TDAnalyticsTrafficEnabled");
        firebaseAnalyticsEnabled = IsOn("firebaseAnalytics");
        appsFlyerEnabled = IsOn("appsflyer");
        DropDisabledServices();
        remoteBlockedAnalyticsEvents.UnionWith(getParameter("RemoteAnalyticsBlocked", "")
            .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));

        bool IsOn(string key) => !bool.TryParse(getParameter(key, ""), out var isOn) || isOn;
    }

    public void OnAppPause()
    {
        KTRLogger.LogToCrashReporter("[Analytics] App was paused");
        SendExpensiveEventsImmediate();
    }

    public void OnAppResume()
    {
        if (treasureDataManager.isInitialized) treasureDataManager.StartSession();
        KTRLogger.LogToCrashReporter("[Analytics] App was resumed");
    }

    /// <summary>The player has deleted their data, and the services are to delete what they have.</summary>
    public void ForgetPlayer()
    {
        qvesManager.DeleteEvents();
        firebaseAnalyticsManager?.Stop();
        appsFlyerManager?.StopSDK();
    }

    /// <summary>For moments that bear it.</summary>
    public void SendExpensiveEventsImmediate() => treasureDataManager.SendQueuedEvents();

    /// <summary>The game rests: events may leave by themselves.</summary>
    public void StartSendingExpensiveEvents()
    {
        treasureDataManager.ResetFlushTimeTo(TREASURE_DATA_ENABLE_SEND_DELAY);
        treasureDataManager.Enabled = true;
    }

    public void StopSendingExpensiveEvents() => treasureDataManager.Enabled = false;

    /// <summary>Tells the service for analytics what goes with all events. It asks for that when it is ready.</summary>
    public virtual void ReportFirebaseUserProperties() { }

    /// <summary>Adds what is known of the player to an event.</summary>
    protected virtual void PopulatePlayerData(IDictionary<string, object> columns) { }

    void InitializeSDKManagers()
    {
        DropDisabledServices();
        if (treasureDataEnabled) treasureDataManager.Initialize(qvesManager, treasureDataTrafficEnabled, PopulatePlayerData);
        var started = onSDKsInitialized;
        onSDKsInitialized = null;
        started.InvokeNullCheck();
    }

    /// <summary>Never brings one back: it has not started.</summary>
    void DropDisabledServices()
    {
        if (!treasureDataEnabled) enabledServices &= ~AnalyticsServices.TreasureData;
        if (!firebaseAnalyticsEnabled) enabledServices &= ~AnalyticsServices.Firebase;
        if (!appsFlyerEnabled) enabledServices &= ~AnalyticsServices.AppsFlyer;
    }

    void CountSession()
    {
        if (qvesManager.sessionID == lastKnownSessionID) return;

        lastKnownSessionID = qvesManager.sessionID;
        conversionAnalytics.LogEvent(KTRConversionEventType.Sessions, ++sessionHasChangedCounter);
    }
}
