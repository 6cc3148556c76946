using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>The two forms of a popup, of which the window's shape shows one.</summary>
sealed class LegacyPopupForms(KTRUserDataRightsConsentPopupController portrait, KTRUserDataRightsConsentPopupController landscape)
{
    public void Show(bool isShown)
    {
        // Asked anew each time: nobody tells the shape with which a window begins.
        Show(portrait, isShown && KTRUIManager.isPortrait);
        Show(landscape, isShown && KTRUIManager.isLandscape);
    }

    public void UpdateView()
    {
        portrait.UpdateView();
        landscape.UpdateView();
    }

    static void Show(KTRUserDataRightsConsentPopupController popup, bool isShown)
    {
        if (popup.Object.Active == isShown) return;

        if (isShown) popup.ShowView();
        else popup.HideView();
    }
}
