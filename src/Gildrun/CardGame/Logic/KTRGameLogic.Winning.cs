using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>The deal is won, but its last card still flies.</summary>
    public abstract bool IsWaitingOnAnimationForGameWon();

    /// <summary>What follows a win is still being shown.</summary>
    public abstract bool IsDoingWinningSequence();

    /// <summary>Once for each won deal: when the last card has left, or when the game has to be saved before.</summary>
    protected virtual void OnGameWon()
    {
        KTRUIManager.instance.toastManager.DismissToastsOfType(KTRToastManager.ToastType.GoalProgress);
        PlayVictorySound();
        HandleDataForGameWon();
        // Before anybody hears of it: a win that was told must still stand when the program ends now.
        KTRGameManagerBase.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        HandleUIForGameWon();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.GAME_WON, GameEndAnalyticsParameters());
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.GAME_WON, GameWonAnalyticsParameters());
        if (ShouldSendDealCollectionReport()) SendDealCollectionReport(gameWon: true);
    }

    protected virtual void PlayVictorySound() => KTRCoreAudioHooks.instance.victorySound.Play();

    protected virtual void HandleDataForGameWon()
    {
        lastGameScoreInfo = "Won";
        logicStateBase.gameInProgress = false;
        logicStateBase.gameplayTimer.Stop();
    }

    protected abstract void HandleUIForGameWon();
}
