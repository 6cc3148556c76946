/*
 * Leads the player from asking for a copy of their data to a popup with its status and claim code.
 * StartPortabilityRequestFlow saves the game and waits for the service, then asks for the status
 * of a code that still holds or has the player confirm a new request. TakeCopy stores a new code
 * and its time, which are saved with the game, and both ways end in ShowStatus.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

// A copy of the player's data. Its code holds for a year, and brings the copy up to date each time it is asked for.
public sealed partial class KTRUserDataRightsManager
{
    const int DaysOfClaimCode = 365;

    string portabilityRequestClaimCode = "";
    DateTime portabilityRequestDateTime;

    public void StartPortabilityRequestFlow()
    {
        // The copy is made of what is saved.
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        StartGDPRServiceFlow(() =>
        {
            if (HasValidPortabilityRequest()) Ask(GDPRRequestType.PortabilityStatus, ShowStatus);
            else AskToConfirmCopy();
        });
    }

    /// <summary>Opens the page that belongs to the player's copy.</summary>
    public void GoToPortabilityResultsWebSite()
    {
        if (portabilityRequestClaimCode != "") KTRGameManagerBase.OpenPage(new(WithClaimCode(publicPortabilityStatusURL)));
    }

    public override void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public override void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    /// <summary>
    /// Saving and loading share these lines, so both use the same keys; a changed key would no
    /// longer find what existing saves hold.
    /// </summary>
    void Keep(KeptValues kept)
    {
        portabilityRequestClaimCode = kept.Keep("PortabilityRequestClaimCode", portabilityRequestClaimCode);
        portabilityRequestDateTime = kept.Keep("PortabilityRequestDateTime", portabilityRequestDateTime);
    }

    /// <summary>
    /// Parts of days count: 364.9 days pass, 365.1 don't, and then the player has to confirm a new
    /// request.
    /// </summary>
    bool HasValidPortabilityRequest() =>
        portabilityRequestClaimCode != "" && (KTRDateTime.Now - portabilityRequestDateTime).TotalDays <= DaysOfClaimCode;

    // Another server's code is a text like any other.
    string WithClaimCode(KTRPlatformStrings address) => address.platformValue!.Replace("{0}", Uri.EscapeDataString(portabilityRequestClaimCode));

    void AskToConfirmCopy()
    {
        var question = Hud.InstantiateMultiLayoutUI<KTRUserDataRightsConfirmationController>();
        question.SetTexts(
            LocKey.KTR.GDPR_SETTINGS_PORTABILITY, LocKey.KTR.GDPR_CONFIRMATION_PORTABILITY_BODY, LocKey.KTR.GDPR_CCPA_CONFIRMATION_PORTABILITY_CODE);
        question.SetCopyConfirmButton(RequestCopy);
        Hud.ShowView(question);
    }

    void RequestCopy()
    {
        // Ask calls back only on success, so no copy is requested until the service has taken the
        // consent. The event below is logged whatever the answer.
        GiveGDPRConsent(() => Ask(GDPRRequestType.Portability, TakeCopy));
        LogEvent(AnalyticsServices.FlurryAndTD, Law switch
        {
            Designation.CCPA => KTRAnalyticsKeys.CCPA_DATA_REQUEST,
            Designation.GDPR => KTRAnalyticsKeys.GDPR_PORTABILITY_SUBMIT,
            _ => KTRAnalyticsKeys.PRIVACY_DATA_REQUEST,
        });
    }

    void TakeCopy(string answer)
    {
        // An answer without a code leaves the stored one and its time as they were.
        if (PortabilityRequestStatusResponse.Read(answer) is { claimCode: not "" } copy)
            (portabilityRequestClaimCode, portabilityRequestDateTime) = (copy.claimCode, KTRDateTime.Now);
        ShowStatus(answer);
    }

    void ShowStatus(string answer)
    {
        // A status answer needs no code of its own: the stored one is shown.
        if (portabilityRequestClaimCode == "" || PortabilityRequestStatusResponse.Read(answer) is not { } copy)
        {
            ShowProcessError();
            return;
        }
        var status = Hud.InstantiateMultiLayoutUI<KTRUserDataRightsRequestStatusController>();
        status.SetStatusText(copy.GetRequestStatusString());
        status.SetClaimCode(portabilityRequestClaimCode);
        Hud.ShowView(status);
    }
}
