using Gildrun.Core;

namespace Gildrun.Engagement;

// How the player came to the game, as a service for attribution has found out.
public partial class KTRAnalyticsManager
{
    const string QVIDSentKey = "QVID_Sent_Key";
    const string StatusKey = "appsflyer_status", MediaSourceKey = "appsflyer_media_source", CampaignKey = "appsflyer_campaign";

    /// <summary>The service has heard by what we know this copy of the game.</summary>
    public bool AppsFlyerQVIDEventSent { get; private set; }

    // Null until the service has said so, and where it doesn't know.
    public string? appsFlyerStatus { get; private set; }
    public string? appsFlyerMediaSource { get; private set; }
    public string? appsFlyerCampaign { get; private set; }

    public void HandleAppsFlyerConversionData(string? status, string? mediaSource, string? campaign) =>
        (appsFlyerStatus, appsFlyerMediaSource, appsFlyerCampaign) = (status, mediaSource, campaign);

    public void LogAppsFlyerOneTimeEventForQVID()
    {
        if (AppsFlyerQVIDEventSent) return;

        AppsFlyerQVIDEventSent = true;
        LogEvent(AnalyticsServices.AppsFlyer, "QVID_Set");
    }

    void LoadAttribution(KTRIStorageReader reader)
    {
        AppsFlyerQVIDEventSent = reader.GetBool(QVIDSentKey, false);
        HandleAppsFlyerConversionData(reader.GetString(StatusKey, null), reader.GetString(MediaSourceKey, null), reader.GetString(CampaignKey, null));
    }

    void SaveAttribution(KTRIStorageWriter writer)
    {
        writer.SetBool(QVIDSentKey, AppsFlyerQVIDEventSent);
        foreach (var (key, text) in new[] { (StatusKey, appsFlyerStatus), (MediaSourceKey, appsFlyerMediaSource), (CampaignKey, appsFlyerCampaign) })
            if (text is not null) writer.SetString(key, text);
    }
}
