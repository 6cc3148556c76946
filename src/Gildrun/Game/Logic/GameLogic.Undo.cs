using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    // Cards that return fly in front of the table.
    const float ReturningDepth = 3;

    /// <summary>
    /// Takes the last move back, with all movements of cards that belong to it. That is a move itself, but can't be undone.
    /// </summary>
    public override void PerformUndo()
    {
        FinishRefill();
        if (!CanUndo() || !PayForUndo() || !TryPopMove(out var move, out var movements, out var wasRecycle)) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.TOOLBAR_UNDO);
        logicState.undosUsed++;
        TakeEarningsBack(move);
        if (move.type == (int)MoveType.Match) UndoMatch(move, movements);
        else if (wasRecycle) UndoRecycle();
        else movements.ForEach(UndoMovement);

        // Tasks may allow so many moves, and what was taken back was none.
        RecordMoveMade(new(move.fromStackIdx, move.toStackIdx, move.numCards, gameplayTime, move.type, true), countAsMove: !IsTaskInPlay);
        JudgeTask();
        soundProgressionIndex = Math.Max(0, soundProgressionIndex - 1);
        AudioManager.gameHooks.undoSound.Play();
        hintManager.ClearUsefulMovesList();
        UpdateScoreAndMoves();
        UpdateClusterElements();
        CancelOutOfMovesState();
        playfield.UpdateCardHighlighting();
        GameManager.instance.SaveSoon();
        // Nothing else takes back moves for as long as it is held.
        if (Settings.backButtonUndo) CheckHoldUndoMessage();
    }

    bool CanUndo() =>
        gameState == State.Normal && IsGameInProgress() && !IsWaitingOnAnimationForGameWon() && !isReshuffleAnimationActive && HasMoveToUndo();

    /// <summary>In a level of the expedition what was bought stays.</summary>
    bool HasMoveToUndo() => logicState.moveDataStack.FirstOrDefault(static move => !IsPartOfMove(move)) is { } last
        && (!IsExpeditionDeal() || (MoveType)last.type is MoveType.Match or MoveType.Draw && Expedition.AreUndosEnabled());

    /// <summary>False when there is none, as in a damaged save that ends with movements of cards.</summary>
    bool TryPopMove(out KTRMoveData move, out List<KTRMoveData> movements, out bool wasRecycle)
    {
        var moves = logicState.moveDataStack;
        movements = [];
        wasRecycle = false;
        while (moves.TryPop(out move!))
        {
            if (move.type == (int)MoveType.Recycle) wasRecycle = true;
            else if (IsPartOfMove(move)) movements.Add(move);
            else return true;
        }
        return false;
    }

    void UndoMatch(KTRMoveData move, List<KTRMoveData> movements)
    {
        logicState.matchDataStack.TryPop(out _);
        movements.ForEach(UndoMovement);
        if (move.toStackIdx != NoStack) UndoTopCardFromFoundation(move.toStackIdx, appearFromLeftOfTableau: false);
        UndoTopCardFromFoundation(move.fromStackIdx, appearFromLeftOfTableau: true);
    }

    void UndoRecycle()
    {
        UndoTopWasteACardToStock();
        while (playfield.stock.GetTopCard() is { } card)
        {
            MoveCardBetweenStacks(card, WasteB, card.Transform.LocalPosition, setZAtEnd: false);
            card.FlipToSide(Side.Front);
        }
        logicState.stockPileRunsMade--;
    }

    void UndoTopWasteACardToStock()
    {
        if (KTRCardStack.TransferTopCardAlways(WasteA, playfield.stock) is not { } card) return;

        playfield.PositionStockCards(animated: false);
        card.FlipToSide(Side.Front);
        card.FlipToSide(Side.Back, animate: true);
    }

    void UndoTopCardFromFoundation(int destination, bool appearFromLeftOfTableau)
    {
        if (playfield.foundation.GetTopCard() is not { } card || playfield.GetCardStackAtIndex(destination) is not { } stack) return;

        // What has not left yet turns round where it is.
        var start = card.GetVisibility()
            ? card.Transform.LocalPosition with { Z = ReturningDepth }
            : playfield.GetMatchedCardOffscreenPosition(appearFromLeftOfTableau, ReturningDepth);
        MoveCardBetweenStacks(card, stack, start, setZAtEnd: true);
    }

    /// <summary>Whatever the rules say. Until it has arrived the card may keep the depth with which it starts.</summary>
    static void MoveCardBetweenStacks(KTRCard card, KTRCardStack to, Vector3 start, bool setZAtEnd)
    {
        card.myStack!.RemoveAlways(card);
        to.AddAlways(card);
        card.CancelAllAnimations();
        card.SetVisibility(true);
        var target = to.GetPositionForCard(card);
        if (!setZAtEnd) start.Z = target.Z;
        card.Transform.LocalPosition = start;
        card.Transform.MoveTo(target with { Z = start.Z }, DEFAULT_CARD_TRAVEL_TIME, Easing.QuadOut, then: () => card.Transform.LocalPosition = target);
    }

    void CancelOutOfMovesState()
    {
        if (!logicState.gameOutOfMoves && !logicState.gameOutOfUsefulMoves) return;

        logicState.gameOutOfMoves = logicState.gameOutOfUsefulMoves = false;
        Hud.StopPlayButtonGlow();
        CancelOutOfMovesCheckTimer();
    }
}
