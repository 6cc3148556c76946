namespace Gildrun.CardGame;

/// <summary>The cards that one touch picks up, from the lowest to the highest.</summary>
public sealed class KTRTouchCardGroup(params IEnumerable<KTRCard> cardsFromBottom)
{
    // For each card, how far the finger was from it when the drag began.
    readonly List<Vector3> dragPositions = [];

    public List<KTRCard> cards { get; set; } = [.. cardsFromBottom];

    public KTRCardStack? sourceStack => GetBottomCard()?.myStack;
    public KTRCard? this[int index] => index >= 0 && index < cards.Count ? cards[index] : null;
    public KTRCard? GetTopCard() => this[cards.Count - 1];
    public KTRCard? GetBottomCard() => this[0];

    public void SetDragPositions(Vector3 touchWorldPosition)
    {
        dragPositions.Clear();
        foreach (var card in cards) dragPositions.Add(touchWorldPosition - card.Transform.LocalPosition);
    }

    public void OffsetDragPositions(IReadOnlyList<Vector3> offsets)
    {
        for (var i = 0; i < Math.Min(offsets.Count, dragPositions.Count); i++) dragPositions[i] += offsets[i];
    }

    /// <summary>Keeps every card where it was under the finger; what lies in front stays there.</summary>
    public void MoveDraggedCards(Vector3 touchWorldPosition)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var placed = touchWorldPosition - dragPositions[i];
            cards[i].Transform.LocalPosition = placed with { Z = cards[i].Transform.LocalPosition.Z };
        }
    }

    public Rect GetHitRect() => RectAround(cards);

    public override string ToString() => "KTRTouchCardGroup, cards = " + string.Concat(cards.Select(card => card + " "));

    internal static Rect RectAround(IReadOnlyList<KTRCard> cards)
    {
        if (cards.Count == 0) return default;

        var around = cards[0].GetHitRect();
        for (var i = 1; i < cards.Count; i++)
        {
            var card = cards[i].GetHitRect();
            around = Rect.FromEdges(
                MathF.Min(around.Left, card.Left), MathF.Min(around.Bottom, card.Bottom),
                MathF.Max(around.Right, card.Right), MathF.Max(around.Top, card.Top));
        }
        return around;
    }
}
