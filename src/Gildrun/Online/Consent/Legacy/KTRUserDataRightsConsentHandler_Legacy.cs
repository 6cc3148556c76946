using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

/// <summary>
/// The earlier gate, which starts with "--show old-consent". It knows two kinds of players: Europeans, who agree or don't, and all others,
/// who may opt out.
/// </summary>
public sealed class KTRUserDataRightsConsentHandler_Legacy : ConsentGate
{
    bool useFlowForGDPR;
    KTRUserDataRightsConsentPopupController consentPopup = null!, secondPopup = null!;

    /// <summary>What a European reads who has said no, or what others are asked who want to opt out.</summary>
    bool isShowingSecondPopup;

    public override void OnRectChanged()
    {
        base.OnRectChanged();
        consentPopup.OrNull()?.UpdateView();
        secondPopup.OrNull()?.UpdateView();
    }

    protected override void ShowConsentPopup()
    {
        useFlowForGDPR = KTRUserDataRightsFlags.currentUserDataRightsDesignation == Designation.GDPR;
        if (useFlowForGDPR)
        {
            consentPopup = Create<KTRUserDataRightsGDPRConsentPopup_Legacy>(popup => popup.Init(ConsentApproved, ConsentRevoked));
            secondPopup = Create<KTRUserDataRightsConsentRevokedPopup_Legacy>(popup => popup.Init(GoBack), isOnTop: true);
        }
        else
        {
            consentPopup = Create<KTRUserDataRightsCCPAConsentPopup_Legacy>(popup => popup.Init(CCPA_ConsentAndOptIn));
            secondPopup = Create<KTRUserDataRightsOptOutPopup_Legacy>(popup => popup.Init(GoBack, CCPA_ConsentAndOptOut));
        }
        ShowAsked(true);
    }

    protected override void CCPA_ShowOptOutPopup() => ShowSecondPopup(true);
    protected override void GoBack() => ShowSecondPopup(false);

    // What a European reads after a no lies over the question.
    protected override void ShowAsked(bool isShown)
    {
        Show(consentPopup, isShown && (useFlowForGDPR || !isShowingSecondPopup));
        Show(secondPopup, isShown && isShowingSecondPopup);
    }

    void ConsentRevoked()
    {
        KTRUserDataRightsFlags.UserConsentRevoked();
        ShowSecondPopup(true);
    }

    void ShowSecondPopup(bool isShown)
    {
        isShowingSecondPopup = isShown;
        ShowAsked(true);
    }

    /// <param name="isOnTop">What lies below stays in sight.</param>
    T Create<T>(Action<T> init, bool isOnTop = false) where T : KTRUserDataRightsConsentPopupController, new()
    {
        var popup = LegacyConsentView.For<T>(isOnTop).Copy(Object);
        popup.links = Links;
        init(popup);
        return popup;
    }

    static void Show(KTRUserDataRightsConsentPopupController popup, bool isShown)
    {
        if (popup.Object.Active == isShown) return;

        if (isShown) popup.ShowView();
        else popup.HideView();
    }
}
