namespace Gildrun.CardGame;

/// <summary>A pile that is spread to the left, so that every card of it can be seen.</summary>
public abstract class KTRSplayedCardStack : KTRCardStack
{
    protected const float CARDS_Z_ORDER_OFFSET = 0.1f;

    /// <summary>The distance between neighbours.</summary>
    public float cardXOffset { get; set; }

    public override Vector3 GetPositionForCardIndex(int indexInStack)
    {
        var top = Transform.LocalPosition;
        if (indexInStack < 0) return top;

        return top - new Vector3(cardXOffset * (cards.Count - 1 - indexInStack), 0, CARDS_Z_ORDER_OFFSET * indexInStack);
    }

    public KTRCard.Side GetSideForCard(KTRCard card) => GetSideForCardIndex(GetCardIndex(card));

    protected abstract KTRCard.Side GetSideForCardIndex(int index);
}
