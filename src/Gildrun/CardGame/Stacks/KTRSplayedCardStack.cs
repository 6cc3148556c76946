namespace Gildrun.CardGame;

/// <summary>A pile that is spread to the left, so that all cards that it shows can be seen. The others lie under the lowest of them.</summary>
public abstract class KTRSplayedCardStack : KTRCardStack
{
    protected const float CARDS_Z_ORDER_OFFSET = 0.1f;

    /// <summary>The distance between neighbours.</summary>
    public float cardXOffset { get; set; }

    public override Vector3 GetPositionForCardIndex(int indexInStack)
    {
        var top = Transform.LocalPosition;
        if (indexInStack < 0) return top;

        var coveringShown = cards.Count - 1 - Math.Max(indexInStack, lowestShownIndex);
        return top - new Vector3(cardXOffset * coveringShown, 0, CARDS_Z_ORDER_OFFSET * indexInStack);
    }

    public Side GetSideForCard(KTRCard card) => GetSideForCardIndex(GetCardIndex(card));

    protected abstract Side GetSideForCardIndex(int index);
}
