using Gildrun.Engagement;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    // Whoever asks in the middle of a game wants to know what pairs with what.
    const int PairsPage = 1;

    /// <summary>Shows how the game is played, from this page on. One that is open stays as it is.</summary>
    public FTUEHelpController ShowTutorialView(bool keepOpenUntilEnd, int startingPage)
    {
        if (GetShowingUI<FTUEHelpController>() is { } open) return open;

        var help = InstantiateMultiLayoutUI<FTUEHelpController>();
        help.ShowPage(startingPage);
        help.SetKeepOpenUntilEnd(keepOpenUntilEnd);
        ShowView(help);
        return help;
    }

    public void OnHelpButtonPressed()
    {
        if (!IsToolbarButtonsActive()) return;

        ShowTutorialView(keepOpenUntilEnd: false, PairsPage);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TOOLBAR_HELP);
    }

    /// <summary>Shows where the settings are.</summary>
    public void ShowHeaderFTUEOverlayView(Action onDismiss)
    {
        var guide = InstantiateMultiLayoutUI<KTRHeaderFTUEOverlayController>();
        guide.dismissed = onDismiss;
        ShowView(guide);
    }
}
