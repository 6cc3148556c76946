using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Online;

/// <summary>
/// Reports the notice of a consent service straight to the analytics server, as it comes before the game that reports all
/// else. The ids tie both together.
/// </summary>
public static class KTRConsentNoticeAnalytics
{
    public const string KEY_EVENT_PARAMETER_POPUP_NAME = "parameter_popup_name";
    public const string KEY_EVENT_PARAMETER_POPUP_NAME_VALUE = "DidomiPrompt";

    const string CMP_TRACKING_ID = "device_cmp_id";

    static string? sessionId;

    /// <summary>Where the server takes events, and the key that it wants to see. Empty: nothing is sent.</summary>
    public static string postbackAddress { get; set; } = "";
    public static string writeKey { get; set; } = "";

    /// <summary>Null until the first event of this installation, and of this run.</summary>
    public static string? GetCMPId() => Preferences.GetText(CMP_TRACKING_ID, null);
    public static string? GetCMPSessionId() => sessionId;

    public static void LogEvent(string? database, string? table, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (KTRUserDataRightsFlags.currentUserDataRightsDesignation != KTRUserDataRightsFlags.UserDataRightsDesignation.GDPR) return;

        sessionId ??= Guid.NewGuid().ToString();
        var body = new Dictionary<string, object?>
        {
            ["td_session_event"] = eventName,
            ["cmp_session_id"] = sessionId,
            ["td_app_ver"] = KTRUtil.versionFull,
            ["time"] = new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds(),
        };
        if (parameters is not null)
            foreach (var (key, value) in parameters) body[key] = value;
        body["td_uuid"] = new KTRAndroidSharedPreferencesReader("td_sdk_info").GetString("uuid", null);
        body["cmp_tracking_id"] = GetOrCreateCMPId();
        body["td_os_ver"] = KTRUtil.GetAndroidOSVersionString();

        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Post, postbackAddress, $"{database}/{table}", onResponse: null,
        [
            new("X-TD-Write-Key", writeKey, KTRRESTParameter.KTRParameterType.HttpHeader),
            new("application/json", Json.Write(body), KTRRESTParameter.KTRParameterType.UploadData),
        ]);
    }

    static string GetOrCreateCMPId()
    {
        if (GetCMPId() is { Length: > 0 } known) return known;

        var id = Guid.NewGuid().ToString();
        Preferences.Set(CMP_TRACKING_ID, id);
        return id;
    }
}
