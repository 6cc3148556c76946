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
