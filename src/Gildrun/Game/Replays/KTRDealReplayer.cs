using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;

namespace Gildrun.Game;

/// <summary>Shows how a deal is won: deals it once more, and makes the moves of its solution one by one.</summary>
public sealed class KTRDealReplayer(GameLogic gameLogic)
{
    public enum ReplaySpeed { Normal = 1, Double = 2, Triple = 3 }

    enum ReplayState { Stopped, WaitingForDeal, WaitingForTimer, WaitingForMove }

    // Seconds before each move, by speed.
    static readonly float[] REPLAY_WAIT_TIME = [1, 0.5f, 0.25f];

    ReplayState currentState;
    ReplaySpeed currentSpeed;
    List<KTRMoveData> replayMoves = [];
    Action<bool>? onReplayComplete;
    bool isPaused;
    int moveIndex;
    float waitTime;

    public bool IsActive => currentState != ReplayState.Stopped;

    /// <param name="onComplete">Hears at the end whether the player has stopped it.</param>
    public void ReplaySolution(Deal deal, Action<bool> onComplete)
    {
        (replayMoves, onReplayComplete) = (deal.GetSolutionMoves() ?? [], onComplete);
        (currentState, currentSpeed, isPaused, moveIndex, waitTime) = (ReplayState.WaitingForDeal, ReplaySpeed.Double, false, 0, 0);
        ConnectControls(UIManager.instance.ShowReplayControls());
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SHOW_ME_HOW_TO_WIN);
        gameLogic.SetLastKnownEntryPoint(GameLogic.ShowMeHowToWinEntryPoint);
        gameLogic.DealGame(deal, isReplay: true);
    }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        if (currentState == ReplayState.WaitingForMove && !gameLogic.IsMoveUnderWay()) HandleMovePerformed();
        if (isPaused) return;

        if (currentState == ReplayState.WaitingForDeal && gameLogic.gameState == KTRGameLogic.State.Normal) WaitForNextMove();
        if (currentState != ReplayState.WaitingForTimer) return;

        waitTime += timeVals.deltaGameTime;
        if (waitTime >= REPLAY_WAIT_TIME[(int)currentSpeed - 1]) PerformNextMove();
    }

    public void StopReplay() => onReplayComplete?.Invoke(true);

    /// <summary>Forgets the deal: from here on the player's own game counts again.</summary>
    public void EndReplay() => (currentState, replayMoves, onReplayComplete) = (ReplayState.Stopped, [], null);

    void ConnectControls(KTRReplayController controls)
    {
        controls.SetButtonAction(KTRReplayElements.ButtonType.Stop, StopReplay);
        controls.SetButtonAction(KTRReplayElements.ButtonType.Pause, PauseReplay);
        controls.SetButtonAction(KTRReplayElements.ButtonType.Play, () => ResumeAtSpeed(ReplaySpeed.Normal));
        controls.SetButtonAction(KTRReplayElements.ButtonType.DoubleSpeed, () => ResumeAtSpeed(ReplaySpeed.Double));
        controls.SetButtonAction(KTRReplayElements.ButtonType.TripleSpeed, () => ResumeAtSpeed(ReplaySpeed.Triple));
        controls.SelectButton(KTRReplayElements.ButtonType.DoubleSpeed);
    }

    /// <summary>A pause within a pause is a single step.</summary>
    void PauseReplay()
    {
        if (isPaused && currentState == ReplayState.WaitingForTimer) PerformNextMove();
        isPaused = true;
    }

    void ResumeAtSpeed(ReplaySpeed speed) => (isPaused, currentSpeed) = (false, speed);

    void PerformNextMove()
    {
        // Moves that don't lead on end the replay: nobody should wait for a solution that isn't one.
        if (moveIndex < replayMoves.Count && gameLogic.HandleMoveMade(replayMoves[moveIndex++])) currentState = ReplayState.WaitingForMove;
        else onReplayComplete?.Invoke(false);
    }

    void HandleMovePerformed()
    {
        if (moveIndex < replayMoves.Count) WaitForNextMove();
        else onReplayComplete?.Invoke(false);
    }

    void WaitForNextMove() => (currentState, waitTime) = (ReplayState.WaitingForTimer, 0);
}
