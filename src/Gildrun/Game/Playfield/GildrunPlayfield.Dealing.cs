using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Services;

namespace Gildrun.Game;

public sealed partial class GildrunPlayfield
{
    /// <summary>How long <see cref="ClearRest"/> can be seen.</summary>
    public const float RestLeavingTime = 0.5f;

    const float StockMoveDuration = 0.25f;

    // The cards of the second deck that join first come in groups of different ranks.
    const int ArrangedGroups = 3;
    const int ArrangedGroupSize = 8;

    public override void PrepareCardsForDeal()
    {
        base.PrepareCardsForDeal();
        foreach (var card in extraCardsDeck.myCards) PrepareCardForDeal(card);
        foreach (var wildcard in wildcards) PrepareCardForDeal(wildcard, Side.Front);
        // The piles are full already when the window changes before the cards set out.
        foreach (var stack in allStacks) stack.SetMaxCardsVisible();
    }

    /// <summary>The first cards go to the layout, the last one to the first waste pile, and those between become the stock.</summary>
    public void AddDealCardsToStacks(KTRDealBase deal)
    {
        var last = deck.myCards.Count - 1;
        for (var i = 0; i < last; i++) (i < tableaus.Length ? (KTRCardStack)tableaus[i] : stock).AddAlways(deal.GetCard(i));
        wasteStacks[0].AddAlways(deal.GetCard(last));

        ShuffleExtraCardsDeckForDeal();
        foreach (var card in extraCardsDeck.myCards) extraCardsStack.AddAlways(card);
        if (deal is Deal { isExpeditionDeal: true }) PrepareStockForExpedition();
        foreach (var wildcard in wildcards) wildcardStack.AddAlways(wildcard);
    }

    /// <summary>Some cards of the second deck lie under the stock. The first level has no stock at all.</summary>
    void PrepareStockForExpedition()
    {
        if (!ExpeditionManager.instance.ShouldEnableStockWaste())
        {
            KTRCardStack.TransferAllCardsAlways(stock, extraCardsStack);
            KTRCardStack.TransferAllCardsAlways(wasteStacks[0], extraCardsStack);
            return;
        }
        // Those on top are sold later.
        const int sold = ArrangedGroups * ArrangedGroupSize;
        var cards = extraCardsDeck.myCards;
        foreach (var card in cards.SkipLast(sold).TakeLast(ExpeditionManager.GetExtraCardsValue()))
        {
            extraCardsStack.RemoveAlways(card);
            stock.AddToBottom(card);
        }
    }

    public override void ClearAllStacks()
    {
        onCleared.Trigger();
        base.ClearAllStacks();
        extraCardsDeck.SetCardsVisiblity(false);
    }

    /// <summary>Brings every card to rest where it belongs.</summary>
    public override void PositionAllCards()
    {
        foreach (var card in AllCards)
        {
            card.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true);
            if (card.myStack is GildrunFoundationCardStack or GildrunExtraCardsStack or GildrunWildcardStack) PutAway(card);
        }
        foreach (var tableau in tableaus)
        {
            if (tableau.GetTopCard() is not { } card) continue;

            card.Transform.LocalPosition = tableau.GetPositionForCardIndex(0);
            card.FlipToSide(Side.Front);
        }
        PositionWasteCards(animated: false);
        PositionStockCards(animated: false);
        UpdateCardHighlighting();
    }

    public void PositionWasteCards(bool animated)
    {
        foreach (var waste in wasteStacks)
        {
            foreach (var card in waste.cards)
            {
                card.Transform.LocalPosition = waste.GetPositionForCard(card);
                card.FlipToSide(Side.Front, animated);
            }
        }
    }

    public void PositionStockCards(bool animated)
    {
        foreach (var card in stock.cards)
        {
            card.CancelAllAnimations();
            card.FlipToSide(Side.Back);
            var target = stock.GetPositionForCard(card);
            card.Transform.LocalPosition = card.Transform.LocalPosition with { Z = target.Z };
            card.Transform.MoveTo(target, animated ? StockMoveDuration : 0, Easing.CubeOut);
        }
    }

    /// <summary>What a won game leaves in the stock and on the waste piles, or after a task also in the layout, goes where all other cards are, and whence they come to celebrate.</summary>
    /// <param name="keepsStock">The stock stays, and the card that lies open beside it.</param>
    public void ClearRest(bool keepsStock)
    {
        foreach (var pile in (ReadOnlySpan<KTRCardStack>)(keepsStock ? [wasteStacks[1]] : [stock, .. wasteStacks, .. tableaus]))
        {
            foreach (var card in pile.cards)
            {
                card.CancelAllAnimations();
                card.Transform.MoveTo(card.Transform.LocalPosition with { Y = BelowWindow }, RestLeavingTime, Easing.CubeIn, then: () => PutAway(card));
            }
        }
    }

    /// <summary>Below the window, under the left or the right end of the layout: there go cards that leave the table.</summary>
    public Vector3 GetMatchedCardOffscreenPosition(bool toLeft, float z) =>
        new(tableaus[toLeft ? bottomLeftTableauIndex : bottomRightTableauIndex].Transform.LocalPosition.X, BelowWindow, z);

    public Vector3 GetFoundationOffscreenPosition() => new(0, BelowWindow, 0);

    float BelowWindow => positioner.cameraRect.Bottom - positioner.cardRect.Height;

    void PutAway(KTRCard card)
    {
        card.SetVisibility(false);
        card.Transform.Position = GetFoundationOffscreenPosition();
    }

    /// <summary>Shuffles the second deck so that the cards on top come in groups without a King and without two of a rank.</summary>
    void ShuffleExtraCardsDeckForDeal()
    {
        var cards = extraCardsDeck.myCards;
        cards.Shuffle();
        var ranks = new HashSet<Rank>();
        for (var group = 1; group <= ArrangedGroups; group++)
        {
            ranks.Clear();
            ranks.Add(Rank.King);
            var start = cards.Count - group * ArrangedGroupSize;
            for (var i = start; i < start + ArrangedGroupSize; i++)
            {
                if (ranks.Add(cards[i].rank)) continue;

                var other = cards.FindIndex(card => !ranks.Contains(card.rank));
                if (other < 0) continue;

                ranks.Add(cards[other].rank);
                (cards[i], cards[other]) = (cards[other], cards[i]);
            }
        }
    }
}
