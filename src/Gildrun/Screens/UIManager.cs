using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Launches the screens of this game; a file for each family of them.</summary>
public sealed partial class UIManager : KTRUIManager
{
    public new static UIManager instance => (UIManager)KTRUIManager.instance;

    static GameLogic Logic => GameManager.instance.gameLogic;

    protected override void OnCreated()
    {
        base.OnCreated();
        ListenToLinks();
    }

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        CreateHud();
        OpenDoorsToLooks();
        OpenDoorsToYourData();
        OpenDoorToAccounts();
        doors.nickname = () => ShowNicknameUpdate();
        doors.winningAnimations = () => ShowAnimationCollectionMenu();
        PrecacheProgressionUI();
        ListenToBanners();
        OnViewDismissed.Subscribe(GameManager.instance.OnBlockingViewDismissed);
        OnSettingChanged.Subscribe(GameManager.instance.SaveSoon);
    }

    /// <summary>
    /// Whether the buttons below the table do anything now. A window opened after the last move would cover what follows a win, and
    /// one opened while the loading screen fades would lie below what the game asks then.
    /// </summary>
    public static bool IsToolbarButtonsActive() => Logic is { gameState: KTRGameLogic.State.Normal, waitingForHowToPlayToShow: false }
        && !Logic.IsWaitingOnAnimationForGameWon() && !Logic.IsDoingWinningSequence() && !KTRLoadingScreenController.instance.Exists();

    // Hints, notices, the bar of experience and words of praise stand in the same place. A new player reads the rules first.
    public override bool CanShowToast() =>
        base.CanShowToast() && !Logic.IsHowToPlayDue && !KTRLoadingScreenController.isLoadingScreenVisible && !hintBanner.isShowing && !progressionBarController.visible
        && !Logic.IsDoingWinningSequence() && !Logic.IsTaskComing;

    // What nobody can see needs no drawing.
    protected override bool CheckForUIVisibility(int startIndex)
    {
        var isTableVisible = base.CheckForUIVisibility(startIndex);
        // The animations of the collection have the table for themselves.
        var isShowingAnimation = IsShowingWinningAnimation();
        Logic.playfield.Object.Active = isTableVisible || isShowingAnimation;
        hud.OrNull()?.Active = isTableVisible && !isShowingAnimation;
        return isTableVisible;
    }

    // Nobody loses time to a window.
    protected override void HandlePushedView(KTRIPresentableUIView view, bool forceInstantDim)
    {
        if (hasBannerSpace && !WillAnyViewBeShowing()) Adverts.DismissBannerAd();
        base.HandlePushedView(view, forceInstantDim);
        GameManager.instance.PauseGameplayTimer();
        StopPlayButtonGlow();
        // A notice about the table has nothing to say where the table is gone.
        if (view is KTRIFullScreenCover) toastManager.DismissCurrentToast(forceEarlyDismissal: true);
    }
}
