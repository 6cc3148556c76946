using Gildrun.Ads;
using Gildrun.Engagement;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>Gives up a deal whose task was missed.</summary>
    public virtual void LoseGame()
    {
        if (!CanGameBeLost()) return;

        FinishDealAnimationImmediately();
        CheckForLostGame(isReplayingSameDeal: false);
        logicStateBase.gameInProgress = false;
        logicStateBase.gameplayTimer.Stop();
        CancelOutOfMovesCheckTimer();
    }

    /// <summary>A deal that was begun and is left counts as lost, unless the player tries it again.</summary>
    protected void CheckForLostGame(bool isReplayingSameDeal)
    {
        if (!CanGameBeLost()) return;

        if (!isReplayingSameDeal) OnGameLost();
        // Neither goals nor collectors of deals hear of a match.
        if (currDealBase is { type: KTRDealBase.Type.Multi }) return;

        if (ShouldSendDealCollectionReport()) SendDealCollectionReport(gameWon: false);
        HandleGameLeft(isReplayingSameDeal);
    }

    /// <summary>For features that follow the game: it ends without a win, perhaps to begin anew.</summary>
    protected abstract void HandleGameLeft(bool isReplayingSameDeal);

    /// <summary>Tells those who look for good deals how this one was played.</summary>
    protected abstract void SendDealCollectionReport(bool gameWon);

    protected virtual void OnGameLost()
    {
        lastGameScoreInfo = "lost";
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAME_LOST, GameEndAnalyticsParameters());
        hintManagerBase.ClearHints();
    }

    static bool ShouldSendDealCollectionReport() => KTRAdManager.instance.GetAdParamBool("DealCollection_Enabled", true);

    // A player who has only looked at the cards has lost nothing, unless a task was begun.
    bool CanGameBeLost() => IsGameInProgress() && (logicStateBase.movesMade > 0 || currDealBase is { kind.IsLevel: true });
}
