using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

/// <summary>
/// Asks the privacy service for what the law lets players ask for, and leads them through it. Without the player's word nothing is asked
/// but whether the service knows of their consent.
/// </summary>
public sealed partial class KTRUserDataRightsManager : KTRSingletonManagerBehaviour<KTRUserDataRightsManager>
{
    static KTRUIManager Hud => KTRUIManager.instance;
    static Designation Law => KTRUserDataRightsFlags.currentUserDataRightsDesignation;

    /// <summary>Once in a run, as soon as it is known who the player is.</summary>
    public void UserAuthenticatedFromSocialManager()
    {
        canCollectUserIdentifiers = true;
        if (KTRUserDataRightsFlags.HasUserConsented() && !KTRUserDataRightsFlags.HasUserConsentBeenAcknowledged()) GiveGDPRConsent(isSilent: true);
    }

    public void ShowCaliforniaRightsPopup() => Hud.ShowView(Hud.InstantiateMultiLayoutUI<KTRUserDataRightsOptOutController>());

    /// <summary>The player has changed their mind about the sale of their data, and that is noted.</summary>
    public void OnCaliforniaRightsSettingChanged()
    {
        LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.CCPA_STATUS_CHANGE, new Dictionary<string, string>
        {
            ["data_rights"] = KTRUserDataRightsFlags.CCPA_HasUserOptedOut() ? "CCPANoData" : "CCPAYesData",
        });
        LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.CCPA_STATUS_CHANGE);
        KTRUserDataRightsFlags.CCPA_ResetServerConsentAcknowledgement();
        GiveGDPRConsent(isSilent: true);
        Hud.CreateMessageBox()
            .SetTitle(LocKey.KTR.CCPA_CALIFORNIA_RIGHTS_TITLE)
            .SetMainText(LocKey.KTR.CCPA_CALIFORNIA_NEXT_LAUNCH_BODY)
            .SetButton2(KTRLocalization.GetEnglishString(LocKey.KTR.OK))
            .Show();
    }

    /// <summary>Tells the service of the player's consent. All else that it is asked for comes after that.</summary>
    void GiveGDPRConsent(Action? then = null, bool isSilent = false) => Ask(GDPRRequestType.Consent, _ =>
    {
        if (!KTRUserDataRightsFlags.HasUserConsentBeenAcknowledged()) LogConsent();
        KTRUserDataRightsFlags.UserConsentAcknowledged();
        then?.Invoke();
    }, isSilent);

    static void LogConsent()
    {
        if (Law != Designation.GDPR)
        {
            LogEvent(AnalyticsServices.FlurryAndTD, Law == Designation.CCPA ? KTRAnalyticsKeys.CCPA_CONFIRM : KTRAnalyticsKeys.PRIVACY_CONFIRM);
            return;
        }
        LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GDPR_CONFIRM, new Dictionary<string, string>
        {
            ["gdpr_declinefirst"] = KTRUserDataRightsConsentHandler.didShowInitialRevokePopup ? "yes" : "no",
        });
    }

    static void LogEvent(AnalyticsServices services, string name, IReadOnlyDictionary<string, string>? parameters = null) =>
        KTRAnalyticsManager.instance.LogEvent(services, name, parameters);
}
