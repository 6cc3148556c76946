/*
 * Answers the link that welcomes a player back. CanDeepLinkToView judges the state of the game,
 * AttemptHandleLink adds a look at the open views, and the message box then offers to go on or to
 * deal anew. ListenToLinks has to run first, as it registers the key.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Screens;

public sealed partial class UIManager : KTRILinkHandler
{
    const string WELCOME_BACK_POPUP_LINK_KEY = "welcomeback";
    const string WelcomeBackEntryPoint = "WelcomeBackDeepLink";

    /// <summary>Whether a link may open a window now. Features ask this before they serve one.</summary>
    public static LinkStatus CanDeepLinkToView() =>
        Logic.IsDoingWinningSequence() || KTRAdManager.instance.isShowingAd || KTRTravelSouvenirAirplane.IsFlying ? LinkStatus.Wait
        : ShouldCancelDeepLinkForGameInProgress() ? LinkStatus.Cancel
        : LinkStatus.Handle;

    /// <summary>
    /// Wait is tested before Cancel: a link that comes during an ad while cards are being dealt
    /// gets Wait, not Cancel.
    /// </summary>
    public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        if (CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;
        // Only an empty screen or the play menu may lie under the box; any other view on top makes
        // the link wait.
        if (GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;

        ShowWelcomeBackPopup();
        return LinkStatus.Handle;
    }

    // A player who is at the table already needs no window about it.
    static bool ShouldCancelDeepLinkForGameInProgress() => Logic.gameState == KTRGameLogic.State.Dealing || Logic.IsSpecialGameDealt();

    void ListenToLinks() => KTRLinkManager.instance.RegisterScreenLink(this, LinkType.DeepLink, WELCOME_BACK_POPUP_LINK_KEY);

    /// <summary>Offers another deal to a player who comes back after a while.</summary>
    void ShowWelcomeBackPopup()
    {
        // Read once, so that the text, the first button and the logged name agree.
        var hasDeal = Logic.IsGameInProgress();
        var popupName = hasDeal ? "WelcomeBack_Continue" : "WelcomeBack_NewDeal";
        CreateMessageBox()
            .SetTitle(LocKey.KTR.WELCOME_BACK_PROMPT_HEADER)
            .SetMainText(hasDeal ? LocKey.KTR.WELCOME_BACK_PROMPT_BODY_DEAL_IN_PROGRESS : LocKey.KTR.WELCOME_BACK_PROMPT_BODY_NO_DEAL)
            .SetImage(MessageBoxImages.NewFeatures)
            .SetButton1(hasDeal ? LocKey.KTR.CONTINUE : LocKey.KTR.CLOSE, popupName, hasDeal ? "Continue" : "Close")
            .SetButton2(LocKey.KTR.NEW_DEAL, popupName, "NewDeal", static () => ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(DealWelcomeBackPopupGame))
            .Show(popupName);
    }

    /// <summary>
    /// Reached only through the forfeit check. Entry point and interstitial are set before the
    /// deal, so that both are in place when it starts.
    /// </summary>
    static void DealWelcomeBackPopupGame()
    {
        Logic.SetLastKnownEntryPoint(WelcomeBackEntryPoint);
        Logic.SetDontShowNextInterstitial();
        Logic.DealNewRandomGame();
    }
}
