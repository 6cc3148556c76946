using Gildrun.CardGame;
using Gildrun.Events;

namespace Gildrun.Game;

/// <summary>Plays the cards that the player taps, or drags onto their partners.</summary>
public sealed class InputManager : KTRTouchInputManager
{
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

    protected override void OnCardsTapped(KTRTouchCardGroup group)
    {
        var card = group.GetTopCard()!;
        if (Journey.Current?.Goal?.AttemptOverrideTapToMoveLogic(GameLogic, card) != true) GameLogic.HandleCardClicked(card);
    }

    protected override void OnEmptyStackTapped(KTRCardStack stack)
    {
        if (stack is not StockCardStack && stack != WasteA) return;

        if (WasteA.GetTopCard() is { } card) GameLogic.HandleCardClicked(card);
        else GameLogic.OnMoveStockButtonPressed();
    }

    protected override void OnCardsDragStarted(KTRTouchCardGroup group)
    {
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
