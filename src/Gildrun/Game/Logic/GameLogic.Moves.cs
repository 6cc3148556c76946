using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Expedition;
using Gildrun.Services;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    public const float CARDS_MATCHING_TRAVEL_TIME = 0.35f;

    // Cards that leave fly in front of all others, the latest in front.
    const float LeavingDepth = 8;
    const float DepthStep = 0.1f;

    /// <summary>The destination of a King, who leaves alone.</summary>
    public const int NoStack = -1;

    // A tapped card first goes to its partner; a dragged one is there already.
    bool matchNeedsTween;

    /// <summary>The last card of a won deal, until its flight ends.</summary>
    public KTRCard? gameWonPendingCardAnim { get; private set; }

    /// <summary>A tap on a card: removes it with its best partner, or says no.</summary>
    public void HandleCardClicked(KTRCard card)
    {
        if (card.myStack is not GildrunMatchCardStack stack) return;
        if (stack.CanRemove(card) && TryTapMove(card))
        {
            GameManager.instance.tapMovePrompt?.TrackTapMove();
            return;
        }
        if (card.IsMoving()) return;

        ShakeCard(card, playSound: true);
        hintManager.ToggleHighlightingWasteCards(false);
    }

    /// <summary>A card was dropped on another one. False when they can't leave together, or no move is taken now.</summary>
    public bool TryMatch(KTRCard card, KTRCard partner)
    {
        if (!IsValidMatch(card, partner)) return false;

        HandleMoveMade(NewMove(MoveType.Match, card.myStack!.stackIndex, partner.myStack!.stackIndex, 2));
        return card.myStack is GildrunFoundationCardStack;
    }

    public override void ShakeCard(KTRCard card, bool playSound)
    {
        StartGameplayTimerIfNeeded();
        if (Settings.isReducedAnimationsEnabled) return;

        card.DoInvalidMoveShake(bringToFront: false);
        if (playSound) AudioManager.gameHooks.errorSound.Play();
    }

    public override void StartGameplayTimerIfNeeded()
    {
        base.StartGameplayTimerIfNeeded();
        GameManager.instance.performanceReporter.Resume();
    }

    protected override bool CanMoveBeMade(KTRMoveData move)
    {
        if (isReshuffleAnimationActive || gameState == State.Dealing) return false;
        if (move.type == (int)MoveType.Draw) return CanDrawCard() || CanRefreshStock();
        if (move.type == (int)MoveType.ExtraCard) return ShouldShowAddCardsButton();
        if (move.type == (int)MoveType.WildcardPurchase) return CanBuyWildcard();
        if (playfield.GetTopCardOnStack(move.fromStackIdx) is not { } card) return false;
        if (move.toStackIdx == NoStack) return card.rank == Rank.King;

        return playfield.GetTopCardOnStack(move.toStackIdx) is { } partner && GildrunMatchCardStack.CardsMakeGildrunMatch(card, partner);
    }

    protected override void RecordMoveMade(KTRMoveData move, bool countAsMove = true)
    {
        var isMatch = move.type == (int)MoveType.Match;
        if (isMatch && !move.isUndo)
            logicState.matchDataStack.Push(new(playfield.GetTopCardOnStack(move.fromStackIdx), playfield.GetTopCardOnStack(move.toStackIdx)));
        base.RecordMoveMade(move, countAsMove);
        SetUndoButtonInteraction();
        hintManager.ClearHints(forceAutoHints: true, forceTutorialHints: isMatch || move.isUndo);
        hintManager.ScheduleAutoHints();
        hintManager.ToggleHighlightingWasteCards(false);
        if (isMatch && !move.isUndo && !logicState.gameOutOfMoves)
        {
            logicState.runsMadeOnLastMatch = logicState.stockPileRunsMade;
            logicState.numWasteCardsOnLastMatch = WasteB.cards.Count;
        }
        Goals.MoveRecorded();
    }

    // The first cards fly now.
    protected override void ReportFirstMove()
    {
        TellOfFirstMove();
        GildrunAnalyticsManager.gameInstance.QueueEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAME_FIRST_MOVE);
    }

    protected override void PerformMoveMade(KTRMoveData move)
    {
        EndRowOfUndos();
        if (move.type == (int)MoveType.Match) PerformMoveCardMatch(move);
        else if (move.type == (int)MoveType.ExtraCard) PerformMoveAddExtraCard(move.numCards);
        else if (move.type == (int)MoveType.WildcardPurchase) PerformMoveWildcardPurchase();
        else PerformMoveCardDraw();
        // After a pair once more, since the stock has turned up a card that may bring the rest.
        JudgeTask();
        CheckWhetherDrawWins();
        UpdateScoreAndMoves();
        wereHouseRulesEnabled |= IsHouseRulesCoveredCardsEnabled();
        hintManager.ClearUsefulMovesList();
        if (IsOutOfUsefulMoves()) OnOutOfUsefulMoves();
        // Cards that were bought, or came from the streak meter, keep the game going.
        else CancelOutOfMovesState();
        Goals.MovePerformed();
        GameManager.instance.SaveSoon();
    }

    bool TryTapMove(KTRCard card)
    {
        var from = card.myStack!.stackIndex;
        if (card.rank == Rank.King)
        {
            HandleMoveMade(NewMove(MoveType.Match, from, NoStack, 1));
            return true;
        }
        if (card.IsWildcard() || FindBestMatchForCard(card) is not { } partner) return false;

        var needsSecondTap = card.myStack is WasteCardStack && partner.myStack is WasteCardStack && !GetIsCurrGameHardMode();
        if (needsSecondTap && !hintManager.highlightingBothWasteCards)
        {
            hintManager.ToggleHighlightingWasteCards(true);
            AudioManager.gameHooks.questioningWastePileMatchSound.Play();
            return true;
        }
        PerformTapMove(card, partner);
        return true;
    }

    /// <summary>The card goes to its partner, and both leave. False when no move is taken now.</summary>
    public bool PerformTapMove(KTRCard card, KTRCard partner)
    {
        matchNeedsTween = true;
        var isMade = HandleMoveMade(NewMove(MoveType.Match, card.myStack!.stackIndex, partner.myStack!.stackIndex, 2));
        matchNeedsTween = false;
        return isMade;
    }

    void PerformMoveCardMatch(KTRMoveData move)
    {
        var rowsBefore = RowsCleared();
        var stackA = playfield.GetCardStackAtIndex(move.fromStackIdx)!;
        var stackB = playfield.GetCardStackAtIndex(move.toStackIdx) ?? stackA;
        var cardA = KTRCardStack.TransferTopCardAlways(stackA, playfield.foundation)!;
        var depth = LeavingDepth - DepthStep * (playfield.foundation.cards.Count + playfield.extraCardsDeck.myCards.Count);
        var cardB = stackB == stackA ? null : KTRCardStack.TransferTopCardAlways(stackB, playfield.foundation);
        PrepareToLeave(cardA, depth);
        if (cardB is not null) PrepareToLeave(cardB, depth + DepthStep);

        // The task decides whether this pair wins.
        JudgeTask();
        var slides = matchNeedsTween && cardB is not null;
        var match = new Removal(cardA, cardB, stackA, stackB, rowsBefore, RowsCleared(), HasGameBeenWon());
        if (match.WinsGame) WaitForLastCard(cardA);
        else RefillWasteA(match, slides);
        match = match with { Earned = CountEarnings(match) };
        if (match.RowsAfter > rowsBefore && !IsGameBeingReplayed()) TellOfClearedRow(match.RowsAfter, stackB.Transform.Position);

        if (!slides)
        {
            FlyAway(match);
            return;
        }
        AudioManager.gameHooks.matchCardsMovingTowardSound.Play();
        var meetingPlace = cardB!.Transform.LocalPosition with { Z = depth };
        cardA.Transform.MoveTo(meetingPlace, CARDS_MATCHING_TRAVEL_TIME, Easing.CubeOut, then: () => FlyAway(match));
    }

    void RefillWasteA(Removal match, bool slides)
    {
        if (WasteA.IsEmpty && !playfield.stock.IsEmpty)
            TransferTopStockCardToWaste(delayBeforeFlip: slides && match.StackB == WasteA ? CARDS_MATCHING_TRAVEL_TIME : 0);
        UpdateClusterElements();
    }

    void WaitForLastCard(KTRCard lastCard)
    {
        gameWonPendingCardAnim = lastCard;
        UpdateClusterElements();
        DisableMoves();
    }

    static void PrepareToLeave(KTRCard card, float depth)
    {
        card.CancelAllAnimations();
        card.Transform.LocalPosition = card.Transform.LocalPosition with { Z = depth };
        card.FlipToSide(Side.Front);
    }

    /// <summary>The cards that a move takes from the table, whence they came, and what that means for the rows and the game.</summary>
    readonly record struct Removal(
        KTRCard CardA, KTRCard? CardB, KTRCardStack StackA, KTRCardStack StackB, int RowsBefore, int RowsAfter, bool WinsGame, MatchEarnings? Earned = null);

    KTRMoveData NewMove(MoveType type, int from, int to, int cards) => new(from, to, cards, gameplayTime, (int)type, false);
}
