using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>
/// Plays a recorded game beside that of the player, each move at its time, until the player has finished or the time is up. What is
/// compared, and how it looks, is left to those who derive from it.
/// </summary>
public abstract class KTRMultiplayerGhostMatchReplayer : KTRIUpdatable
{
    public enum MultiplayerMatchState
    {
        WaitingForMatchStart = 0, WaitingForMatchDeal = 1, PlayingMatch = 2, MatchEnded = 3,

        /// <summary>The player has won before the time was up, and the cards celebrate.</summary>
        MatchEndedWaitingForAnimations = 4,
    }

    const float MIN_MOVE_DURATION = 0.1f;

    KTRMultiplayerGhostMatches ghostMatches = null!;
    Action onMatchEnded = null!, onMultiplayerEnded = null!;
    int currentOpponentMoveIndex;
    float currentOpponentMoveTimer;
    double timeAtPause;

    public MultiplayerMatchState currentMatchState { get; protected set; }

    /// <summary>Seconds since the cards have lain.</summary>
    protected float matchTime { get; private set; }
    protected GameLogic gameLogic { get; private set; } = null!;

    /// <summary>The one that is played, or was played last.</summary>
    protected KTRMultiplayerGhostMatch ghostMatch { get; private set; } = null!;

    /// <param name="onMatchEnded">Hears of the end of each match.</param>
    /// <param name="onMultiplayerEnded">Hears that the player wants no other one.</param>
    public virtual void InitializeReplayer(GameLogic gameLogic, KTRMultiplayerGhostMatches matches, Action onMatchEnded, Action onMultiplayerEnded)
    {
        (this.gameLogic, ghostMatches, this.onMatchEnded, this.onMultiplayerEnded) = (gameLogic, matches, onMatchEnded, onMultiplayerEnded);
        gameLogic.PrepareForMultiplayerMatch();
    }

    public virtual void DealNextMatch() => DoDealNextMatch();

    public void DoFirstUpdate() { }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        if (currentMatchState == MultiplayerMatchState.WaitingForMatchDeal && gameLogic.gameState != KTRGameLogic.State.Dealing) OnMatchDealt();
        // A game whose last card flies is decided.
        else if (currentMatchState == MultiplayerMatchState.PlayingMatch && !gameLogic.IsWaitingOnAnimationForGameWon()) Play(timeVals.deltaGameTime);
    }

    public void OnAppPause() => timeAtPause = Clock.RealTime;

    /// <summary>The match has gone on meanwhile.</summary>
    public void OnAppResume() => DoUpdate(new(deltaGameTime: (float)(Clock.RealTime - timeAtPause), deltaRealTime: 0));

    public float GetTimeLeft() => GetMultiplayerMatchDuration() - matchTime;
    public bool CanCardsBeTouchedRightNow() => currentMatchState == MultiplayerMatchState.PlayingMatch;

    /// <summary>The player's game is no longer what it was.</summary>
    public abstract void HandlePlayerMove();

    /// <summary>To be called when the player has cleared the table, too.</summary>
    public void HandleMatchEnd()
    {
        var state = GetPlayerState();
        currentMatchState = state == KTRMultiplayerPlayerState.PlayerWinning && matchTime < GetMultiplayerMatchDuration()
            ? MultiplayerMatchState.MatchEndedWaitingForAnimations : MultiplayerMatchState.MatchEnded;
        ghostMatch.matchResult = state;
        Hud.DismissAllViewsImmediately();
        onMatchEnded();
        gameLogic.CelebrateMatch(state, () =>
        {
            currentMatchState = MultiplayerMatchState.MatchEnded;
            ShowResultsScreen();
        });
        if (state == KTRMultiplayerPlayerState.PlayerWinning) KTRMultiplayerManager.instance.ReportMultiplayerResults(GetGhostMatchFromPlayer());
    }

    /// <summary>The player leaves a match, or wants no other one.</summary>
    public virtual void OnMultiplayerEnd() => onMultiplayerEnded();

    protected static UIManager Hud => UIManager.instance;

    protected abstract float GetMultiplayerMatchDuration();
    protected abstract KTRMultiplayerPlayerState GetPlayerState();
    protected abstract void HandleOpponentMove(KTRMoveData move);
    protected abstract void ShowResultsScreen();

    protected virtual void DoDealNextMatch()
    {
        ghostMatch = ghostMatches.DequeueMatch()!;
        (currentOpponentMoveIndex, matchTime, currentMatchState) = (0, 0, MultiplayerMatchState.WaitingForMatchStart);
        currentOpponentMoveTimer = GetWaitTimeForMove(0);
        Hud.StopPlayButtonGlow();
    }

    protected KTRMultiplayerGhostMatch? GetNextMatch() => ghostMatches.PeekMatch();

    /// <summary>Goes on with the next match that was sent, or asks for new ones.</summary>
    protected void OnRematchRequested()
    {
        if (!KTRUtil.IsInternetAvailable()) Hud.ShowNetworkNotAvailableMessageBox(OnMultiplayerEnd);
        else if (ghostMatches.numMatchesRemaining > 0) DealNextMatch();
        else gameLogic.RequestMultiplayerMatch();
    }

    protected static void DisplayDisconnectedMessage(Action closeAction) => Hud.CreateMessageBox()
        .SetImage(MessageBoxImages.Sad)
        .SetTitle(LocKey.KTR.MULTIPLAYER_DISCONNECTED_TITLE)
        .SetMainText(KTRLocalization.Get(LocKey.KTR.MULTIPLAYER_DISCONNECTED_MESSAGE, KTRLocalization.Get(LocKey.KTR.OPPONENT)))
        .SetButton2(LocKey.KTR.OK, closeAction)
        .SetCancelAction(closeAction)
        .Show();

    void OnMatchDealt()
    {
        currentMatchState = MultiplayerMatchState.PlayingMatch;
        gameLogic.StartGameplayTimerIfNeeded();
    }

    void Play(float seconds)
    {
        matchTime = MathF.Min(matchTime + seconds, GetMultiplayerMatchDuration());
        if (GetTimeLeft() > 0) UpdateGhostMoves(seconds);
        else HandleMatchEnd();
    }

    /// <summary>Each move takes its own time, also when several fall into one frame.</summary>
    void UpdateGhostMoves(float seconds)
    {
        while (currentOpponentMoveIndex < ghostMatch.opponentMoves.Count)
        {
            if (seconds < currentOpponentMoveTimer)
            {
                currentOpponentMoveTimer -= seconds;
                return;
            }
            seconds -= currentOpponentMoveTimer;
            HandleOpponentMove(ghostMatch.opponentMoves[currentOpponentMoveIndex++]);
            currentOpponentMoveTimer = GetWaitTimeForMove(currentOpponentMoveIndex);
        }
    }

    float GetWaitTimeForMove(int index)
    {
        if (ghostMatch.opponentMoves.ElementAtOrDefault(index) is not { } move) return 0;

        var before = index > 0 ? ghostMatch.opponentMoves[index - 1].gameplayTimestamp : 0;
        return MathF.Max((move.gameplayTimestamp - before) * ghostMatch.timeScale, MIN_MOVE_DURATION);
    }

    KTRMultiplayerGhostMatch GetGhostMatchFromPlayer()
    {
        var match = gameLogic.GetGhostMatchFromCurrentGame()!;
        match.matchId = ghostMatch.matchId;
        return match;
    }
}
