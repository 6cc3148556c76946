using Engine.Input;
using Gildrun.CardGame;
using Gildrun.Events;

namespace Gildrun.Game;

/// <summary>Plays the cards that the player taps, or drags onto their partners.</summary>
public sealed class InputManager : KTRTouchInputManager
{
    // In card widths: who clicks twice strays no further.
    const float DoubleClickReach = 0.2f;

    // The partner waits for the tapped card, and only then does the next one of its pile turn over.
    const float UntilNextCardIsSeen = GameLogic.CARDS_MATCHING_TRAVEL_TIME + KTRCard.FLIP_DURATION;

    /// <summary>Where, and until when, a touch is still meant for a card that a tap has taken: many click it twice, or its partner, too.</summary>
    readonly record struct LateTouch(Rect Place, double Until);

    readonly List<LateTouch> lateTouches = [];
    KTRMoveData? lastTapMove;

    protected override KTRGameLogic Logic => GameLogic;

    static GameLogic GameLogic => GameManager.instance.gameLogic;
    static GildrunPlayfield Playfield => GameLogic.playfield;
    static WasteCardStack WasteA => Playfield.wasteStacks[0];

    // Drawn cards can be played while they fly.
    protected override bool CanCardsBeMoved(KTRTouchCardGroup group) =>
        group.cards.Exists(static card => card.myStack is WasteCardStack) || base.CanCardsBeMoved(group);

    protected override KTRCard? GetCardHit(Vector2 touchWorldCoord, IReadOnlyList<KTRCard> cards)
    {
        if (cards.LastOrDefault(static card => card.myStack is WasteCardStack)?.myStack is { } waste)
        {
            // A drawn card can be played before it has arrived, but only where it is going. One that makes room for it can not.
            var top = waste.GetTopCard()!;
            return !top.IsMoving() || waste == WasteA && waste.GetHitRect().Contains(touchWorldCoord) ? top : null;
        }
        // The stock lies under the first waste pile.
        if (cards.Any(static card => card.myStack is StockCardStack)) return WasteA.GetTopCard();

        var isBehindMovingCard = false;
        foreach (var card in cards)
        {
            // A card that waits for its partner has left the table already.
            if (card.myStack is GildrunFoundationCardStack) continue;
            if (card.IsMoving()) isBehindMovingCard = true;
            else if (!isBehindMovingCard || card.myStack is not TableauCardStack) return card;
        }
        return null;
    }

    // Who has drawn a card since, or taken the move back, means what lies there now.
    protected override bool IsTouchLate(Vector2 touchWorldCoord) =>
        lastTapMove == LastMove && lateTouches.Exists(late => Clock.Time < late.Until && late.Place.Contains(touchWorldCoord));

    protected override void OnCardsTapped(KTRTouchCardGroup group) => Tap(group.GetTopCard()!);

    protected override void OnEmptyStackTapped(KTRCardStack stack)
    {
        if (stack is not StockCardStack && stack != WasteA) return;

        if (WasteA.GetTopCard() is { } card) Tap(card);
        // A second click on the empty pile has seen nothing of what the first one brings.
        else if (!GameLogic.IsMoveUnderWay()) GameLogic.OnMoveStockButtonPressed();
    }

    protected override void OnCardsDragStarted(KTRTouchCardGroup group)
    {
        GameLogic.FinishRefill();
        base.OnCardsDragStarted(group);
        GameLogic.hintManager.ClearHintsAndGlows();
    }

    protected override void OnCardsDragMoved(KTRTouchCardGroup group)
    {
        foreach (var (stack, _) in GetOverlappingCardStacksList(group))
        {
            if (stack.GetTopCard() is not { } card || !GameLogic.IsCardMoveable(card) && !GameLogic.IsValidMatch(group.GetTopCard(), card)) continue;

            GameLogic.hintManager.HighlightMatchedDragCard(card);
            return;
        }
        GameLogic.hintManager.HideMatchedDragCardHighlight();
    }

    protected override void OnCardsDragEnded(KTRTouchCardGroup group)
    {
        GameLogic.hintManager.HideMatchedDragCardHighlight();
        var card = group.GetTopCard()!;
        var partner = GetBestValidStackOverlapping(group)?.GetTopCard();
        if (partner is not null && GameLogic.TryMatch(card, partner)) return;

        if (partner is not null) GameLogic.ShakeCard(partner, playSound: true);
        MoveCardGroupBack(group);
    }

    protected override void OnNoTouch() => GameLogic.hintManager.HideMatchedDragCardHighlight();

    void Tap(KTRCard card)
    {
        GameLogic.FinishRefill();
        // That can win a task.
        if (!GameLogic.CanCardsBeTouchedRightNow()) return;

        var gone = Playfield.foundation.cards.Count;
        if (Journey.Current?.Goal?.AttemptOverrideTapToMoveLogic(GameLogic, card) != true) GameLogic.HandleCardClicked(card);
        if (card.myStack is GildrunFoundationCardStack) ExpectMoreTouches(Playfield.foundation.cards.Skip(gone + 1));
    }

    void ExpectMoreTouches(IEnumerable<KTRCard> partner)
    {
        var reach = new Vector2(DoubleClickReach * Playfield.positioner.cardRect.Width);
        lastTapMove = LastMove;
        lateTouches.Clear();
        lateTouches.Add(new(new(touchStartPlace - reach, 2 * reach), touchStartTime + Pointer.DoubleClickTime));
        foreach (var card in partner) lateTouches.Add(new(card.GetHitRect(), Clock.Time + UntilNextCardIsSeen));
    }

    static KTRMoveData? LastMove => GameLogic.logicState.totalMovesDataStack.FirstOrDefault();

    KTRCardStack? GetBestValidStackOverlapping(KTRTouchCardGroup group)
    {
        KTRCardStack? second = null;
        foreach (var (stack, _) in GetOverlappingCardStacksList(group))
        {
            if (stack is GildrunFoundationCardStack || !IsTopRemovable(stack)) continue;
            if (stack.CanAdd(group)) return stack;
            if (stack is not StockCardStack) second ??= stack;
        }
        return second;
    }

    static bool IsTopRemovable(KTRCardStack stack) => stack.GetTopCard() is { } top && stack.CanRemove(top);
}
