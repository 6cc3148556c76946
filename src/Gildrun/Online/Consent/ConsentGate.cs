using Engine.Input;
using Gildrun.Core;
using Gildrun.Services;
using Answer = Gildrun.Online.KTRUserDataRightsConsentPopupController.Answer;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Online;

/// <summary>Lies over the loading screen until a new player has agreed to what the game does with their data. All texts are in English.</summary>
public abstract class ConsentGate : Component, IRectListener, IEachFrame
{
    const float FadeTime = 0.15f;

    public Group group = null!;

    /// <summary>A square, as all grounds are; covers the longer side of the window.</summary>
    public Picture consentPopupBackground = null!;

    KTRUserDataRightsConsentPopupController? pageInstance;
    Action? consentApproveAction;

    public static bool ShouldShowUserDataRightsConsent() =>
        KTRUserDataRightsFlags.currentUserDataRightsDesignation != Designation.NONE && !KTRUserDataRightsFlags.HasUserConsented();

    public void Init(Action consentConfirmedAction)
    {
        consentApproveAction = consentConfirmedAction;
        consentPopupBackground.Sprite = Resources.Load<Sprite>("Images/Interface/backgrounds/spruce");
        Object.Active = true;
        ShowConsentPopup();
    }

    public virtual void OnRectChanged()
    {
        consentPopupBackground.Rect.SizeOffset = new(MathF.Max(Rect.Size.X, Rect.Size.Y));
        pageInstance.OrNull()?.UpdateView();
    }

    // It leads back, and never on.
    void IEachFrame.EachFrame()
    {
        if (!group.Interactable || !Keys.Escape.WasPressed) return;

        if (pageInstance.Exists()) HidePage();
        else GoBack();
    }

    /// <summary>What the words in the texts lead to.</summary>
    protected IReadOnlyDictionary<string, Action> Links => new Dictionary<string, Action>
    {
        ["TOS"] = () => ShowPage(LocKey.KTR.TERMS_OF_SERVICE, LegalPages.TermsOfService),
        ["PP"] = () => ShowPage(LocKey.KTR.PRIVACY_POLICY, LegalPages.PrivacyPolicy),
        ["CCPA"] = CCPA_ShowOptOutPopup,
    };

    protected abstract void ShowConsentPopup();
    protected abstract void CCPA_ShowOptOutPopup();

    /// <summary>From the second question to the first.</summary>
    protected abstract void GoBack();

    /// <summary>What the player has to answer makes room for a page, and comes back after it.</summary>
    protected abstract void ShowAsked(bool isShown);

    protected void ConsentApproved()
    {
        KTRUserDataRightsFlags.UserConsentApproved();
        Run(Leave());
    }

    protected void CCPA_ConsentAndOptIn()
    {
        KTRUserDataRightsFlags.CCPA_UserOptIn();
        ConsentApproved();
    }

    protected void CCPA_ConsentAndOptOut()
    {
        KTRUserDataRightsFlags.CCPA_UserOptOut();
        ConsentApproved();
    }

    IEnumerator<Wait> Leave()
    {
        group.Interactable = false;
        // The loading screen has the game's name in another place. So the question goes first, then what it stands on.
        foreach (var part in (Group[])[.. Object.AllInChildren<KTRUserDataRightsConsentPopupController>().Select(static popup => popup.Object.GetOrAdd<Group>()), group])
            while (part.Alpha > 0)
            {
                yield return Wait.Frame;
                part.Alpha = MathF.Max(0, part.Alpha - Clock.Delta / FadeTime);
            }
        Object.Active = false;
        consentApproveAction.InvokeNullCheck();
    }

    void ShowPage(LocKey.KTR title, string text)
    {
        pageInstance = ConsentPopupView.Any.Copy(Object);
        pageInstance.Write(title, text, new Answer(LocKey.KTR.CONSENT_BACK, HidePage));
        ShowAsked(false);
        pageInstance.ShowView();
    }

    void HidePage()
    {
        pageInstance!.DismissView();
        pageInstance = null;
        ShowAsked(true);
    }
}
