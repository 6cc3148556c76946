/*
 * Fills the dictionary of columns that describes player, device and session for analytics.
 * PopulatePlayerData writes the common columns itself, lets small helpers add sessions, device,
 * migration and attribution, and ends with GameManager, which adds what the game's managers know.
 * All of them write into the same dictionary, so for an equal key the later assignment wins.
 * Several values that are not known are left out instead of being sent empty.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Platform;
using static Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Game;

// What every event says of the player and the machine, whatever it is about.
public sealed partial class GildrunAnalyticsManager
{
    int eventSequenceNumber;

    /// <summary>
    /// Worked out at each read, so a changed opt-out shows in the next event. Only CCPA has two
    /// answers; a designation that is neither CCPA nor GDPR falls to the last case, and so would a
    /// newly added one.
    /// </summary>
    static string DataRights => KTRUserDataRightsFlags.currentUserDataRightsDesignation switch
    {
        CCPA => KTRUserDataRightsFlags.CCPA_HasUserOptedOut() ? "CCPAOptOut" : "CCPAOptIn",
        GDPR => "GDPRConsent",
        _ => "ROWConsent",
    };

    /// <summary>A feature that has something to say of its player is one more line here.</summary>
    protected override void PopulatePlayerData(IDictionary<string, object> columns)
    {
        var game = GameManager.instance;
        AddSessions(columns);
        columns["initial_install_version"] = game.oldestAppVersionRan;
        // The first call sends 0 and the next 1. Each call uses up a number, so filling columns
        // without sending them leaves a gap in the sequence.
        columns["eventsequence"] = eventSequenceNumber++;
        // Two decimals and a point in each locale: 12.3 becomes 12.30.
        columns["parameter_time_since_startup"] = Clock.RealTime.ToString("F2", CultureInfo.InvariantCulture);
        AddDevice(columns);
        columns["localtime"] = KTRDateTime.Now.ToString(CultureInfo.InvariantCulture);
        columns["game_version"] = KTRUtil.versionFull;
        columns["data_rights"] = DataRights;
        columns["parameter_game_over_prompt_enabled"] = game.gameSettings.outOfMovesDetectionEnabled;
        AddMigration(columns, game);
        KTRABTestManager.instance.PopulatePlayerData(columns);
        game.firebaseRemoteConfig.TryAddGenericTestBucketToParams(columns);
        AddAttribution(columns);
        columns["idfa"] = advertisingID;
        // The receivers have always known it the wrong way round.
        columns["limit_ad_tracking"] = !advertisingTrackingLimited;
        columns["device_isandroidgo"] = KTRUtil.IsAndroidGoDevice();
        columns["td_locale_country"] = KTRUtil.GetCountryCode();
        columns["td_locale_lang"] = KTRUtil.GetLocaleLanguageCode();
        columns["qv_global_id"] = KTRAdManager.instance.GetQVXID();
        columns["app_set_id"] = AndroidAppSetIdProvider.AppSetId;
        columns["app_set_id_scope"] = AndroidAppSetIdProvider.Scope;
        // Both consent IDs are tested separately, so one can be sent without the other.
        if (KTRConsentNoticeAnalytics.GetCMPId() is { } trackingId) columns["cmp_tracking_id"] = trackingId;
        if (KTRConsentNoticeAnalytics.GetCMPSessionId() is { } sessionId) columns["cmp_session_id"] = sessionId;
        columns["setting_event_popup"] = game.gameSettings.eventsEnabled ? "On" : "Off";
        columns["setting_seasonalprompt"] = game.themeEventPrompts.inGameNotificationsEnabled ? "On" : "Off";
        columns["device_cpu_arch"] = KTRUtil.GetCPUArchitecture();
        // Last on purpose: assignments there replace equal keys from above, while its TryAdd for
        // the game mode yields to a value already present.
        game.PopulatePlayerData(columns);
    }

    void AddAttribution(IDictionary<string, object> columns)
    {
        // Each value is tested alone, so those already known are sent while others are still null.
        if (appsFlyerManager is not null) columns["AppsFlyerId"] = appsFlyerManager.GetAppsFlyerId();
        if (appsFlyerStatus is not null) columns["parameter_af_status"] = appsFlyerStatus;
        if (appsFlyerMediaSource is not null) columns["parameter_af_media_source"] = appsFlyerMediaSource;
        if (appsFlyerCampaign is not null) columns["parameter_af_campaign"] = appsFlyerCampaign;
    }

    void AddSessions(IDictionary<string, object> columns)
    {
        // An empty ID means there is no earlier session, and then its date would say nothing. The
        // two columns come together or not at all.
        if (treasureDataManager.previousSessionID != "")
        {
            columns["previous_session_id"] = treasureDataManager.previousSessionID;
            columns["previous_session_date"] = treasureDataManager.previousSessionDate.SecondsSinceEpoch();
        }
        columns["first_time_played"] = treasureDataManager.firstSessionDate.SecondsSinceEpoch();
    }

    static void AddDevice(IDictionary<string, object> columns)
    {
        // A square screen, such as 1000 by 1000, counts as portrait.
        columns["device_orientation"] = Screen.Width > Screen.Height ? "landscape" : "portrait";
        columns["device_width"] = Screen.Width;
        columns["device_height"] = Screen.Height;
        columns["device_ram"] = KTRUtil.GetDeviceRAMSize();
        columns["device_is_tablet"] = KTRUtil.IsDeviceTablet() ? "tablet" : "phone";
    }

    static void AddMigration(IDictionary<string, object> columns, GameManager game)
    {
        columns["migrated_user"] = game.isMigratedNativeUser;
        // The flag is sent for everyone; version and date mean something only after a migration.
        if (!game.isMigratedNativeUser) return;

        columns["migrated_version"] = game.migratedVersion;
        columns["migrated_date"] = game.migratedDate.SecondsSinceEpoch();
    }
}
