using Gildrun.CardGame;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    public override void PerformHints()
    {
        base.PerformHints();
        Days.OnHint(isAutomatic: false);
    }

    public override bool IsOutOfMoves() =>
        IsGameInProgress() && gameState == State.Normal && !IsWaitingOnAnimationForGameWon()
        && IsOutOfUsefulMoves() && !AreStockPileRunsAvailable() && !CanDrawCard();

    /// <summary>Whether another deal is the way on.</summary>
    public bool ShouldGlowPlayButton() => gameState == State.Normal && (!IsGameInProgress() || IsOutOfUsefulMoves());

    /// <summary>Whether no move is left that brings the player on.</summary>
    public bool IsOutOfUsefulMoves() => hintManager.numUsefulMoves == 0;

    /// <summary>Other moves are useful now, and what was said of the old ones no longer holds.</summary>
    public void FindUsefulMovesAnew()
    {
        hintManager.ClearHints();
        hintManager.ClearUsefulMovesList();
        CancelOutOfMovesState();
    }

    /// <summary>For the end of a window, in which the house rule may have taken the last useful move.</summary>
    public void CheckForUsefulMoves()
    {
        if (gameState == State.Normal && !logicState.gameOutOfUsefulMoves && IsOutOfUsefulMoves()) OnOutOfUsefulMoves();
    }

    public void OnOutOfUsefulMoves()
    {
        logicState.gameOutOfUsefulMoves = true;
        Hud.StartPlayButtonGlow();
        ScheduleOutOfMovesMessage(outOfMovesDelay);
    }

    protected override void OnOutOfMoves()
    {
        if (logicState.gameOutOfMoves) return;

        logicState.gameOutOfMoves = true;
        base.OnOutOfMoves();
        Hud.StartPlayButtonGlow();
    }

    protected override bool ShouldShowOutOfMovesMessage() =>
        IsGameInProgress() && !HasGameBeenWon() && Settings.outOfMovesDetectionEnabled
        && currDeal is { isExpeditionDeal: false, type: not (KTRDealBase.Type.Daily or KTRDealBase.Type.Multi) }
        && !Hud.WillAnyViewBeShowing() && IsOutOfUsefulMoves();
}
