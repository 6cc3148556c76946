using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

/// <summary>
/// The earlier gate, which starts with "--show old-consent". It knows two kinds of players: Europeans, who agree or don't, and all others,
/// who may opt out. Each of its popups has a form for upright windows and one for wide ones.
/// </summary>
public sealed class KTRUserDataRightsConsentHandler_Legacy : ConsentGate
{
    bool useFlowForGDPR;
    LegacyPopupForms consentPopup = null!, secondPopup = null!;

    /// <summary>What a European reads who has said no, or what others are asked who want to opt out.</summary>
    bool isShowingSecondPopup;

    /// <summary>To be called when the window has turned.</summary>
    public void HandleOrientationChanged()
    {
        if (Object.Active && !IsPageShown) ShowAsked(true);
    }

    public override void OnRectChanged()
    {
        base.OnRectChanged();
        if (!Object.Active) return;

        consentPopup.UpdateView();
        secondPopup.UpdateView();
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
        consentPopup.Show(isShown && (useFlowForGDPR || !isShowingSecondPopup));
        secondPopup.Show(isShown && isShowingSecondPopup);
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
    LegacyPopupForms Create<T>(Action<T> init, bool isOnTop = false) where T : KTRUserDataRightsConsentPopupController, new()
    {
        return new(Make(isUpright: true), Make(isUpright: false));

        T Make(bool isUpright)
        {
            var popup = LegacyConsentView.For<T>(isUpright, isOnTop).Copy(Object);
            popup.links = Links;
            init(popup);
            return popup;
        }
    }
}
