using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A deal: its cards in their order, and the layout on which they are dealt.</summary>
public abstract partial class KTRDealBase
{
    /// <summary>The first one is dealt first.</summary>
    public List<CardRankSuit> cardOrderList { get; } = new(52);
    public int layoutId { get; set; }

    /// <summary>What the order was shuffled with. The same seed always gives the same deal.</summary>
    public int randomSeed { get; private set; }

    /// <summary>The cards to which the order refers.</summary>
    public abstract KTRDeck GetDeck();

    public KTRCard? GetCard(int dealOrderIndex)
    {
        var (rank, suit) = cardOrderList[dealOrderIndex];
        return GetDeck().GetCard(rank, suit);
    }

    public void CreateRandomShuffle(int seed)
    {
        cardOrderList.Clear();
        cardOrderList.AddRange(GetDeck().myCards.Select(static card => new CardRankSuit(card)));
        randomSeed = seed;
        Shuffle(seed);
    }

    public virtual void Shuffle(int seed) => cardOrderList.Shuffle(seed);

    public void LoadEncodedDealOrder(string encodedDealOrder)
    {
        cardOrderList.Clear();
        var code = encodedDealOrder.Replace(" ", "");
        for (var i = 0; i + 1 < code.Length; i += 2) cardOrderList.Add(new(code[i], code[i + 1]));
    }

    public string GetEncodedDealOrder() => string.Concat(cardOrderList.Select(static card => card.ToEncodedString()));
}
