using System.Net;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Online.KTRRESTParameter;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

// How the service is asked, and by what it may know the player.
public sealed partial class KTRUserDataRightsManager
{
    public enum GDPRRequestType { Consent, Portability, PortabilityStatus, Delete, Revoke }

    /// <summary>The address of the service, and its pages; "{0}" stands for the code of a copy.</summary>
    public KTRPlatformStrings GDPRBaseURL = null!, versionURL = null!, consentURL = null!, revokeURL = null!;
    public KTRPlatformStrings portabilityURL = null!, portabilityStatusURL = null!;

    /// <summary>The page that shows the player their copy.</summary>
    public KTRPlatformStrings publicPortabilityStatusURL = null!;

    bool canCollectUserIdentifiers;

    /// <summary>What the services have for a name of this player; nothing before <see cref="UserAuthenticatedFromSocialManager"/>.</summary>
    public IReadOnlyList<(string Type, string Value)> GetAllUserDataIdentifiers(GDPRRequestType type)
    {
        if (!canCollectUserIdentifiers) return [];

        var analytics = KTRAnalyticsManager.instance;
        var player = GameManager.instance.nicknameManager;
        (string Type, string? Value)[] identifiers =
        [
            // All players who may not be followed have the same one.
            ("GAID", analytics.advertisingTrackingLimited ? null : analytics.advertisingID),
            ("GID", type is GDPRRequestType.Consent or GDPRRequestType.PortabilityStatus ? null : KTRUtil.GetAndroidID()),
            ("GNN", player.HasValidNickname() ? player.nickname : null),
            ("TDUUID", KTRAnalyticsManager.GetTreasureDataUUID()),
            ("GFBAppInstanceID", analytics.firebaseAnalyticsManager?.instanceId),
            ("GFBInstallationID", GameManager.instance.firebaseRemoteConfig.firebaseInstallationId),
            ("AppsFlyerId", analytics.appsFlyerManager?.GetAppsFlyerId()),
            ("qv_global_id", KTRAdManager.instance.GetQVXID()),
            ("GamePlayerId", KTRAuthenticationManager.instance.OrNull()?.currGamePlayerID),
        ];
        return [.. identifiers.Where(static one => !string.IsNullOrEmpty(one.Value)).Select(static one => (one.Type, one.Value!))];
    }

    /// <summary>Goes on once the service has answered in some way.</summary>
    void StartGDPRServiceFlow(Action next) => KTRNetworkingManager.ExecuteAsyncRESTRequest(
        WebMethod.Get, GDPRBaseURL.platformValue, versionURL.platformValue, WaitForAnswer(_ => next(), isSilent: false));

    void Ask(GDPRRequestType type, Action<string> onSuccess, bool isSilent = false)
    {
        var onResponse = WaitForAnswer(onSuccess, isSilent);
        var identifiers = GetAllUserDataIdentifiers(type);
        if (identifiers.Count == 0)
        {
            onResponse(null);
            return;
        }
        var body = new { identifiers = identifiers.Select(static one => new { value = one.Value, type = one.Type }) };
        KTRNetworkingManager.ExecuteAsyncDrellwickRESTRequest(type == GDPRRequestType.PortabilityStatus ? WebMethod.Get : WebMethod.Post,
            GDPRBaseURL.platformValue, PathFor(type), onResponse,
            [new("application/json", Json.Write(body), KTRParameterType.UploadData), .. ParametersFor(type)]);
    }

    string PathFor(GDPRRequestType type) => type switch
    {
        GDPRRequestType.Consent => consentURL.platformValue!,
        GDPRRequestType.Portability => portabilityURL.platformValue!,
        GDPRRequestType.PortabilityStatus => WithClaimCode(portabilityStatusURL),
        _ => revokeURL.platformValue!,
    };

    static IEnumerable<KTRRESTParameter> ParametersFor(GDPRRequestType type)
    {
        yield return new("c", KTRUtil.GetCountryCode(useLocaleOnly: true));
        yield return new("r", Law is Designation.CCPA or Designation.GDPR ? Law : Designation.ROW);
        if (type == GDPRRequestType.Consent && Law == Designation.CCPA)
            yield return new("optOut", KTRUserDataRightsFlags.CCPA_HasUserOptedOut() ? "true" : "false");

        if (type is not (GDPRRequestType.Delete or GDPRRequestType.Revoke) || Law != Designation.GDPR) yield break;
        if (KTRAuthenticationManager.instance.OrNull() is not { } account) yield break;

        yield return new("PrivacyId", account.currGamePlayerID);
        yield return new("gameShortName", account.drellwickServerAppId);
    }

    /// <summary>
    /// Covers the screen until the answer is there and has been heard. What follows from it may wait for answers of its own, and the
    /// player sees but one time of waiting.
    /// </summary>
    static Action<KTRRESTResponse?> WaitForAnswer(Action<string> onSuccess, bool isSilent)
    {
        var operation = isSilent ? 0 : Hud.StartLoading(cancelable: false);
        return response =>
        {
            if (response is { statusCode: HttpStatusCode.OK }) onSuccess(response.content);
            else
            {
                Log.Warning($"The privacy service can't help: {response?.errorMessage ?? "it is not known yet who the player is"}");
                if (!isSilent) ShowProcessError();
            }
            Hud.StopLoading(operation);
        };
    }

    static void ShowProcessError() => Hud.CreateMessageBox()
        .SetTitle(LocKey.KTR.GDPR_ERROR_HEADER)
        .SetMainText(LocKey.KTR.GDPR_ERROR_BODY)
        .SetImage(MessageBoxImages.Warning)
        .SetButton2(LocKey.KTR.OK)
        .Show();
}
