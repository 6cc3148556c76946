namespace Gildrun.CardGame;

/// <summary>A pile of cards on the table, the lowest first. It does not own them: a card moves from one pile to another.</summary>
public partial class KTRCardStack : Component
{
    public enum StackType
    {
        DEFAULT = 0, TABLEAU = 1, WASTE = 2, STOCK = 3, FOUNDATION = 4, PASSING = 5,
        HAND = 6, TRICK = 7, COLLECTED = 8, WILDCARD = 9, EXTRA_CARDS = 10,
    }

    readonly List<KTRCard> _cards = [];

    public StackType type;

    /// <summary>The pile's number among all piles of the table, by which moves refer to it.</summary>
    public int stackIndex { get; set; }

    public IReadOnlyList<KTRCard> cards => _cards;

    /// <summary>How many cards from the top are shown.</summary>
    protected virtual int MaxCardShadowStackCount => int.MaxValue;
    protected virtual bool ControlCardVisibility => true;
    protected int lowestShownIndex => Math.Max(0, _cards.Count - MaxCardShadowStackCount);

    public KTRCard? this[int index] => index >= 0 && index < _cards.Count ? _cards[index] : null;
    public bool IsEmpty => _cards.Count == 0;
    public KTRCard? GetTopCard() => this[_cards.Count - 1];
    public KTRCard? GetBottomCard() => this[0];
    public KTRCard? GetCardFromTop(int depth) => this[_cards.Count - 1 - depth];
    public int GetCardIndex(KTRCard card) => _cards.IndexOf(card);

    /// <summary>Where a card with this index rests, within the pile's parent.</summary>
    public virtual Vector3 GetPositionForCardIndex(int indexInStack) => Transform.LocalPosition;
    public Vector3 GetPositionForCard(KTRCard card) => GetPositionForCardIndex(GetCardIndex(card));

    /// <summary>What the pile covers on the table; for an empty one its place alone.</summary>
    public virtual Rect GetHitRect()
    {
        if (!IsEmpty) return KTRTouchCardGroup.RectAround(_cards);

        var position = Transform.Position;
        return new(position.X, position.Y, 0, 0);
    }

    public virtual bool CanAdd(KTRCard card) => !_cards.Contains(card);
    public virtual bool CanAdd(KTRTouchCardGroup group) => group.cards.TrueForAll(card => !_cards.Contains(card));
    public virtual bool CanRemove(KTRCard card) => _cards.Contains(card);
    public virtual bool CanRemove(KTRTouchCardGroup group) => group.cards.TrueForAll(_cards.Contains);

    /// <summary>Puts a card on top, whatever the rules say. It must have left its former pile.</summary>
    public virtual bool AddAlways(KTRCard? card, bool handleCardVisibility = true)
    {
        if (card is null || _cards.Contains(card)) return false;

        _cards.Add(card);
        card.myStack = this;
        HandleCardAdded(card);
        if (handleCardVisibility) SetMaxCardsVisible();
        return true;
    }

    /// <summary>Puts a card under all others. It must have left its former pile.</summary>
    public void AddToBottom(KTRCard card)
    {
        _cards.Insert(0, card);
        card.myStack = this;
        HandleCardAdded(card);
        SetMaxCardsVisible();
    }

    public virtual bool AddAlways(KTRTouchCardGroup group) => ForAll(group, card => AddAlways(card));

    public virtual bool RemoveAlways(KTRCard? card, bool handleCardVisibility = true)
    {
        if (card is null) return false;

        var wasHere = _cards.Remove(card);
        if (card.myStack == this) card.myStack = null;
        if (ControlCardVisibility) card.SetShadowVisibility(card.GetVisibility());
        HandleCardRemoved(card);
        if (handleCardVisibility) SetMaxCardsVisible();
        return wasHere;
    }

    public virtual bool RemoveAlways(KTRTouchCardGroup group) => ForAll(group, card => RemoveAlways(card));

    public virtual bool AddIfValid(KTRCard card) => CanAdd(card) && AddAlways(card);
    public virtual bool AddIfValid(KTRTouchCardGroup group) => CanAdd(group) && AddAlways(group);
    public virtual bool RemoveIfValid(KTRCard card) => CanRemove(card) && RemoveAlways(card);
    public virtual bool RemoveIfValid(KTRTouchCardGroup group) => CanRemove(group) && RemoveAlways(group);

    public virtual void RemoveAllCards()
    {
        while (GetTopCard() is { } top) RemoveAlways(top);
    }

    /// <summary>Takes the top card from one pile to another; null when there is none.</summary>
    public static KTRCard? TransferTopCardAlways(KTRCardStack from, KTRCardStack to)
    {
        var card = from.GetTopCard();
        if (card is null) return null;

        from.RemoveAlways(card);
        to.AddAlways(card);
        return card;
    }

    /// <summary>Card by card from the top, so that their order is reversed.</summary>
    public static void TransferAllCardsAlways(KTRCardStack from, KTRCardStack to)
    {
        for (var left = from.cards.Count; left > 0; left--) TransferTopCardAlways(from, to);
    }

    public override string ToString() =>
        $"[KTRCardStack: type={type}, stackIndex={stackIndex}, count={_cards.Count}]" + string.Concat(_cards.Select((card, i) => $"\n  {i}: {card}"));

    protected virtual void HandleCardAdded(KTRCard card) { }
    protected virtual void HandleCardRemoved(KTRCard card) { }

    /// <summary>Hides what would only cost time to draw. Only the lowest shown card has a shadow: many on one another make a black rim.</summary>
    public virtual void SetMaxCardsVisible()
    {
        if (!ControlCardVisibility) return;

        for (var i = 0; i < _cards.Count; i++)
        {
            _cards[i].SetVisibility(i >= lowestShownIndex, alsoSetShadowVisibility: false);
            _cards[i].SetShadowVisibility(i == lowestShownIndex);
        }
    }

    // Every card is tried, also after one that could not go.
    static bool ForAll(KTRTouchCardGroup group, Func<KTRCard, bool> action)
    {
        var all = true;
        foreach (var card in group.cards.ToArray()) all &= action(card);
        return all;
    }
}
