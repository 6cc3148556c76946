using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Events;
using Gildrun.Online;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Game;

// A match against the recorded game of another player. Nothing of it counts elsewhere, neither a win nor a loss.
public sealed partial class GameLogic
{
    /// <summary>From the countdown of the first match until the player wants no other one.</summary>
    KTRMultiplayerGhostMatchReplayer? multiplayerReplayer;

    public bool IsPlayingMultiplayerMatch() => multiplayerReplayer is not null;

    /// <summary>What lies on the table is not a game of the player's own.</summary>
    public bool IsSpecialGameDealt() => IsGameBeingReplayed() || IsPlayingMultiplayerMatch();

    public void RequestMultiplayerMatch()
    {
        if (KTRMultiplayerManager.instance.Exists()) KTRMultiplayerManager.instance.RequestMultiplayerMatch(OnMultiplayerMatchRequestCompleted);
        else KTRLogger.LogError("Requesting a multiplayer match with a NULL manager");
    }

    /// <summary>Clears the table for a match. What was played there counts as lost.</summary>
    public void PrepareForMultiplayerMatch()
    {
        FinishDealAnimationImmediately();
        base.LoseGame();
        CancelAllWinningSequences();
        Hud.DismissAllViewsImmediately();
        Expedition.DismissSagaMap();
        Journey.DismissSagaMaps();
        Hud.toastManager.DismissToastsOfType(KTRToastManager.ToastType.GoalProgress);
        ClearCurrDeal();
        Hud.toolBar.SetupToolbarForGame(isExpedition: false);
    }

    /// <summary>Shows how a match has ended, and clears what is left of it.</summary>
    public void CelebrateMatch(KTRMultiplayerPlayerState result, Action then)
    {
        var isCleared = HasGildrunDealBeenWon();
        if (!isCleared) playfield.ClearRest(keepsStock: false);
        KTRTimerManager.instance.StartCountdownTimer(isCleared ? 0 : GildrunPlayfield.RestLeavingTime, _ =>
        {
            // The player may have left meanwhile.
            if (!IsPlayingMultiplayerMatch()) return;

            CancelAllWinningSequences();
            if (result != KTRMultiplayerPlayerState.PlayerLosing) winningSequencesQueue.Enqueue(GetMatchSequences(result));
            if (ShouldShowDailyStreakWinningSequence()) winningSequencesQueue.Enqueue(new KTRDailyStreakAnimationSequence());
            winningSequencesQueue.BeginSequences(() =>
            {
                EndCelebration();
                Hud.SetTapToSkipVisibility(false);
                Hud.ShowHUD(true);
                then();
            }, onEnd: OnWinningSequenceEnded);
        });
    }

    /// <summary>Null when nothing was dealt.</summary>
    public KTRMultiplayerGhostMatch? GetGhostMatchFromCurrentGame()
    {
        var player = GameManager.instance.nicknameManager;
        return currDeal is null ? null : logicState.ToGhostMatch(player.HasValidNickname() ? player.nickname : "");
    }

    /// <summary>The player wants no other match.</summary>
    public void OnMultiplayerEnded()
    {
        ForgetMatch();
        if (KTRAdManager.instance.AreAdsEnabled()) KTRAdManager.instance.DisplayAd(static () => { }, static () => { }, static () => { });
    }

    /// <summary>The match goes on while the window is away.</summary>
    public void OnPause() => multiplayerReplayer?.OnAppPause();
    public void OnResume() => multiplayerReplayer?.OnAppResume();

    void OnMultiplayerMatchRequestCompleted(KTRMultiplayerGhostMatches? matches)
    {
        if (matches is not null) DoStartMultiplayerMatch(matches);
        else Hud.ShowNetworkNotAvailableMessageBox(() =>
        {
            ForgetMatch();
            Hud.ShowPlayMenuOnEmptyTable();
        });
    }

    void DoStartMultiplayerMatch(KTRMultiplayerGhostMatches matches)
    {
        var replayer = KTRMultiplayerManager.instance.CreateReplayer();
        replayer.InitializeReplayer(this, matches, OnMultiplayerMatchEnded, OnMultiplayerEnded);
        multiplayerReplayer = replayer;
        LetLeaveTable(false);
        replayer.DealNextMatch();
    }

    void OnMultiplayerMatchEnded()
    {
        logicState.gameInProgress = false;
        logicState.gameplayTimer.Stop();
        hintManager.ClearHintsAndGlows();
        UpdateClusterElements();
        SetEndGameToolBarState();
    }

    void ForgetMatch()
    {
        if (multiplayerReplayer is null) return;

        multiplayerReplayer = null;
        KTRMultiplayerManager.instance.ClearCachedMatches();
        Hud.DismissMultiplayerBar();
        LetLeaveTable(true);
        UpdateGameTimeLabel(true);
    }

    // The clock of a match doesn't wait for windows.
    static void LetLeaveTable(bool mayLeave)
    {
        Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.Settings, mayLeave);
        Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.Goals, mayLeave);
    }

    IEnumerable<KTRIWinningSequence> GetMatchSequences(KTRMultiplayerPlayerState result)
    {
        var animation = Settings.skipWinningCardAnimations ? new KTRWinningAnimationEmpty() : winningAnimations.ChooseAnimation().GetWinningAnimation();
        // Whoever is as good as the other player has played well, too.
        var praise = result == KTRMultiplayerPlayerState.PlayerWinning ? LocKey.KTR.CONGRATULATIONS_YOU_WON : LocKey.KTR.CONGRATULATIONS_HEADER;
        var words = victorySequenceInstance = new(Hud.quickYouWinVictoryAnimation, "", KTRLocalization.Get(praise), gotNewRecord: false, xpEarned: 0);
        words.cardAnimationDelay = animation.ignoreAnimationDelay ? 0 : QuickVictoryCardAnimationDelay;
        return [words, MakeWinningAnimation(animation, playfield.deck, QUICK_VICTORY_ANIM_DURATION - words.cardAnimationDelay)];
    }
}
