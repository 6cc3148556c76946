using Engine.Input;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

/// <summary>
/// Tells a new player what the game does with their data, as the law of their country wants it, and goes on once they
/// agree. All texts are in English.
/// </summary>
public sealed class KTRUserDataRightsConsentHandler : Component, IRectListener, IEachFrame
{
    const float FadeTime = 0.25f;

    readonly record struct Answer(LocKey.KTR Text, Action Action);

    public Group group = null!;

    /// <summary>A square, as all grounds are; covers the longer side of the window.</summary>
    public Picture consentPopupBackground = null!;

    KTRUserDataRightsConsentPopupController? consentPopupInstance, declinePopupInstance, pageInstance;
    Action? consentApproveAction;

    /// <summary>Whether a European has once said no since the start.</summary>
    public static bool didShowInitialRevokePopup { get; set; }

    public static bool ShouldShowUserDataRightsConsent() =>
        KTRUserDataRightsFlags.currentUserDataRightsDesignation != Designation.NONE && !KTRUserDataRightsFlags.HasUserConsented();

    public void Init(Action consentConfirmedAction)
    {
        consentApproveAction = consentConfirmedAction;
        consentPopupBackground.Sprite = Resources.Load<Sprite>("Images/Interface/backgrounds/spruce");
        Object.Active = true;
        ShowConsentPopup();
    }

    void IRectListener.OnRectChanged()
    {
        consentPopupBackground.Rect.SizeOffset = new(MathF.Max(Rect.Size.X, Rect.Size.Y));
        consentPopupInstance.OrNull()?.UpdateView();
        declinePopupInstance.OrNull()?.UpdateView();
        pageInstance.OrNull()?.UpdateView();
    }

    /// <summary>What the player has to answer, also while they read a page.</summary>
    KTRUserDataRightsConsentPopupController Asked => declinePopupInstance.OrNull() ?? consentPopupInstance!;

    // It leads back, and never on.
    void IEachFrame.EachFrame()
    {
        if (!group.Interactable || !Keys.Escape.WasPressed) return;

        if (pageInstance.Exists()) HidePage();
        else if (declinePopupInstance.Exists()) HideDeclinePopup();
    }

    void ShowConsentPopup()
    {
        if (!consentPopupInstance.Exists()) consentPopupInstance = CreateConsentPopup();
        consentPopupInstance.ShowView();
    }

    KTRUserDataRightsConsentPopupController CreateConsentPopup() => KTRUserDataRightsFlags.currentUserDataRightsDesignation switch
    {
        Designation.GDPR => Create(
            LocKey.KTR.CONSENT_GDPR_BODY, new(LocKey.KTR.CONSENT_ACCEPT, ConsentApproved), new Answer(LocKey.KTR.CONSENT_DECLINE, GDPR_ConsentRevoked)),
        Designation.CCPA => Create(LocKey.KTR.CONSENT_US_BODY_SHORT, new(LocKey.KTR.OK, CCPA_ConsentAndOptIn)),
        _ => Create(LocKey.KTR.CONSENT_BODY_US_ROW_2025_Q4, new(LocKey.KTR.OK, ConsentApproved)),
    };

    void ConsentApproved()
    {
        KTRUserDataRightsFlags.UserConsentApproved();
        Run(Leave());
    }

    IEnumerator<Wait> Leave()
    {
        group.Interactable = false;
        while (group.Alpha > 0)
        {
            yield return Wait.Frame;
            group.Alpha = MathF.Max(0, group.Alpha - Clock.Delta / FadeTime);
        }
        Object.Active = false;
        consentApproveAction.InvokeNullCheck();
    }

    void GDPR_ConsentRevoked()
    {
        KTRUserDataRightsFlags.UserConsentRevoked();
        didShowInitialRevokePopup = true;
        ShowSecond(Create(LocKey.KTR.CONSENT_GDPR_REVOKE_BODY, new(LocKey.KTR.CONSENT_BACK, HideDeclinePopup)));
    }

    void CCPA_ShowOptOutPopup() => ShowSecond(Create(
        LocKey.KTR.CONSENT_OPT_OUT_BODY_OK, new(LocKey.KTR.OK, CCPA_ConsentAndOptOut), new Answer(LocKey.KTR.CONSENT_BACK, HideDeclinePopup)));

    void CCPA_ConsentAndOptIn()
    {
        KTRUserDataRightsFlags.CCPA_UserOptIn();
        ConsentApproved();
    }

    void CCPA_ConsentAndOptOut()
    {
        KTRUserDataRightsFlags.CCPA_UserOptOut();
        ConsentApproved();
    }

    void ShowSecond(KTRUserDataRightsConsentPopupController popup)
    {
        declinePopupInstance = popup;
        consentPopupInstance!.HideView();
        popup.ShowView();
    }

    void HideDeclinePopup()
    {
        declinePopupInstance!.DismissView();
        declinePopupInstance = null;
        ShowConsentPopup();
    }

    void ShowPage(LocKey.KTR title, string text)
    {
        Asked.HideView();
        pageInstance = Create(text, new(LocKey.KTR.CONSENT_BACK, HidePage));
        pageInstance.title.Text = KTRLocalization.GetEnglishString(title);
        pageInstance.bodyText.Style = pageInstance.bodyText.Style with { Align = TextAlign.Left };
        pageInstance.welcome.Active = false;
        pageInstance.ShowView();
    }

    void HidePage()
    {
        pageInstance!.DismissView();
        pageInstance = null;
        Asked.ShowView();
    }

    KTRUserDataRightsConsentPopupController Create(LocKey.KTR body, Answer main, Answer? other = null) =>
        Create(string.Format(KTRLocalization.GetEnglishString(body), KTRLocalization.GetEnglishString(LocKey.Game.APP_TITLE)), main, other);

    KTRUserDataRightsConsentPopupController Create(string body, Answer main, Answer? other = null)
    {
        var popup = ConsentPopupView.Any.Copy(Object);
        popup.title.Text = KTRLocalization.GetEnglishString(LocKey.KTR.GDPR_CONSENT_TITLE);
        popup.bodyText.Text = body;
        popup.links = new Dictionary<string, Action>
        {
            ["TOS"] = () => ShowPage(LocKey.KTR.TERMS_OF_SERVICE, LegalPages.TermsOfService),
            ["PP"] = () => ShowPage(LocKey.KTR.PRIVACY_POLICY, LegalPages.PrivacyPolicy),
            ["CCPA"] = CCPA_ShowOptOutPopup,
        };
        Offer(popup.mainButton, main);
        if (other is { } second) Offer(popup.otherButton, second);
        return popup;
    }

    static void Offer(KTRTMPButton button, Answer answer)
    {
        button.label.Text = KTRLocalization.GetEnglishString(answer.Text);
        button.Clicked.Add(answer.Action);
        button.Object.Active = true;
    }
}
