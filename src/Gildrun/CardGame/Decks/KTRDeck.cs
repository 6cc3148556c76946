using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Makes the cards of the table and keeps them, in the order from which a shuffle starts.</summary>
public sealed class KTRDeck : Component, KTRIUpdatable
{
    static readonly Suit[] suitsInOrder = [Suit.Spades, Suit.Diamonds, Suit.Clubs, Suit.Hearts];

    KTRCardLoader cardLoader = null!;
    Suit[]? configuredSuits;

    public List<KTRCard> myCards { get; } = [];

    /// <summary>Tells of each card of the deck that shows another side.</summary>
    public event Action<KTRCard>? onCardFlipped;

    public void Init(KTRCardLoader loader) => cardLoader = loader;

    /// <summary>New cards, suit by suit; nothing happens when it is asked for with the same array again.</summary>
    public void RebuildDeck(Suit[] suits, Rank[] ranks)
    {
        if (suits == configuredSuits) return;

        foreach (var card in myCards) card.Object.Destroy();
        myCards.Clear();
        foreach (var suit in suits)
            foreach (var rank in ranks) myCards.Add(CreateCard(rank, suit));
        configuredSuits = suits;
    }

    public void ChangeCardFace(KTRResourceDefinition look) => ChangeCardImage(Side.Front, look);
    public void ChangeCardBack(KTRResourceDefinition look) => ChangeCardImage(Side.Back, look);

    public KTRCard? GetCard(Rank rank, Suit suit) => myCards.Find(card => card.Equals(rank, suit));

    public void SetCardsVisiblity(bool visible)
    {
        foreach (var card in myCards) card.SetVisibility(visible);
    }

    /// <summary>Cards that were carried away for a while stand below the deck in their order again.</summary>
    public void ReorderCardsInHierarchy()
    {
        foreach (var card in myCards) card.Object.MoveLast();
    }

    /// <summary>
    /// A full deck, Ace to King of Spades, Diamonds, Clubs and Hearts. What this deck lacks is replaced by a card of the
    /// same rank, best one of the same colour.
    /// </summary>
    public List<KTRCard?> GetModelDeck()
    {
        var left = new List<KTRCard>(myCards);
        return [.. from suit in suitsInOrder from rank in KTRCard.allRanks select TakeClosest(left, rank, suit)];
    }

    public void DoFirstUpdate() { }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        foreach (var card in myCards) card.DoUpdate(timeVals);
    }

    KTRCard CreateCard(Rank rank, Suit suit)
    {
        var card = new SceneObject($"Card_{rank}_Of_{suit}", Object).Add<KTRCard>();
        card.Init(rank, suit);
        cardLoader.CreateCard(card);
        card.onCardFlipped += flipped => onCardFlipped?.Invoke(flipped);
        return card;
    }

    void ChangeCardImage(Side side, KTRResourceDefinition look)
    {
        foreach (var card in myCards) cardLoader.SetCardImage(card, side, look);
    }

    static KTRCard? TakeClosest(List<KTRCard> left, Rank rank, Suit suit)
    {
        var color = KTRCard.GetStandardColorForSuit(suit);
        var found = left.Find(card => card.Equals(rank, suit))
            ?? left.Find(card => card.rank == rank && card.suitColor == color)
            ?? left.Find(card => card.rank == rank);
        if (found is null) KTRLogger.LogError($"Deck does not contain a card of {rank} rank.");
        else left.Remove(found);
        return found;
    }
}
