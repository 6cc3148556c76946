/*
 * Lets the rules take only the top card from the stock, singly and not as a group, and put no
 * group on it.
 */
using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>The cards that are still to be drawn, face down.</summary>
public sealed class StockCardStack : KTRSplayedCardStack
{
    public StockCardStack() => type = StackType.STOCK;

    public KTRPlayfieldPositioner positioner = null!;

    protected override int MaxCardShadowStackCount => 4;

    public override bool CanAdd(KTRTouchCardGroup group) => false;
    public override bool CanRemove(KTRCard card) => GetTopCard() == card;
    public override bool CanRemove(KTRTouchCardGroup group) => false;

    /// <summary>
    /// An empty stock has no cards to measure, so one card's rectangle at its place keeps it within
    /// reach.
    /// </summary>
    public override Rect GetHitRect() =>
        IsEmpty ? positioner.cardRect.Moved(new(Transform.Position.X, Transform.Position.Y)) : base.GetHitRect();

    protected override Side GetSideForCardIndex(int index) => Side.Back;
}
