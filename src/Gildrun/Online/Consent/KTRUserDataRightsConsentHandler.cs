/*
 * Shows up to two popups: a first question, whose words and buttons follow
 * currentUserDataRightsDesignation, and a second one after a GDPR no or on the way to a CCPA
 * opt-out. Each is a copy of ConsentPopupView.Any made by Create. ShowSecond hides the first and
 * shows the second; GoBack destroys the second and brings the first back.
 */
using Gildrun.Services;
using Answer = Gildrun.Online.KTRUserDataRightsConsentPopupController.Answer;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

/// <summary>Asks in the words that the law of the player's country wants.</summary>
public sealed class KTRUserDataRightsConsentHandler : ConsentGate
{
    /// <summary>
    /// The second is set only between ShowSecond and GoBack, and that alone tells which of the two
    /// is being asked.
    /// </summary>
    KTRUserDataRightsConsentPopupController? consentPopupInstance, declinePopupInstance;

    /// <summary>Whether a European has once said no since the start.</summary>
    public static bool didShowInitialRevokePopup { get; set; }

    public override void OnRectChanged()
    {
        base.OnRectChanged();
        consentPopupInstance.OrNull()?.UpdateView();
        declinePopupInstance.OrNull()?.UpdateView();
    }

    protected override void ShowConsentPopup()
    {
        // The designation is read only here, so a popup that still exists keeps its text if the
        // designation changes later.
        if (!consentPopupInstance.Exists()) consentPopupInstance = CreateConsentPopup();
        consentPopupInstance.ShowView();
    }

    protected override void CCPA_ShowOptOutPopup() => ShowSecond(Create(
        LocKey.KTR.CONSENT_OPT_OUT_BODY_OK, new(LocKey.KTR.OK, CCPA_ConsentAndOptOut), new Answer(LocKey.KTR.CONSENT_BACK, GoBack)));

    protected override void GoBack()
    {
        if (!declinePopupInstance.Exists()) return;

        declinePopupInstance.DismissView();
        // Cleared so that ShowAsked falls back to the first popup.
        declinePopupInstance = null;
        ShowConsentPopup();
    }

    protected override void ShowAsked(bool isShown)
    {
        // The second wins while it exists; without it, ShowConsentPopup must have run before.
        var asked = declinePopupInstance.OrNull() ?? consentPopupInstance!;
        if (isShown) asked.ShowView();
        else asked.HideView();
    }

    KTRUserDataRightsConsentPopupController CreateConsentPopup() => KTRUserDataRightsFlags.currentUserDataRightsDesignation switch
    {
        Designation.GDPR => Create(
            LocKey.KTR.CONSENT_GDPR_BODY, new(LocKey.KTR.CONSENT_ACCEPT, ConsentApproved), new Answer(LocKey.KTR.CONSENT_DECLINE, GDPR_ConsentRevoked)),
        Designation.CCPA => Create(LocKey.KTR.CONSENT_US_BODY_SHORT, new(LocKey.KTR.OK, CCPA_ConsentAndOptIn)),
        _ => Create(LocKey.KTR.CONSENT_BODY_US_ROW_2025_Q4, new(LocKey.KTR.OK, ConsentApproved)),
    };

    void GDPR_ConsentRevoked()
    {
        // Written and flushed before the explanation appears, so that quitting there keeps the no.
        // GoBack doesn't undo it.
        KTRUserDataRightsFlags.UserConsentRevoked();
        didShowInitialRevokePopup = true;
        ShowSecond(Create(LocKey.KTR.CONSENT_GDPR_REVOKE_BODY, new(LocKey.KTR.CONSENT_BACK, GoBack)));
    }

    void ShowSecond(KTRUserDataRightsConsentPopupController popup)
    {
        declinePopupInstance = popup;
        // Hidden, not destroyed, as GoBack shows the same popup again.
        consentPopupInstance!.HideView();
        popup.ShowView();
    }

    KTRUserDataRightsConsentPopupController Create(LocKey.KTR body, Answer main, Answer? other = null)
    {
        var popup = ConsentPopupView.Any.Copy(Object);
        popup.Write(LocKey.KTR.GDPR_CONSENT_TITLE, body, main, other);
        popup.links = Links;
        return popup;
    }
}
