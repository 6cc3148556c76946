using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A playing card on the table. Its deck makes it and keeps it for as long as the program runs.</summary>
public partial class KTRCard : Component, KTRIUpdatable, IComparable<KTRCard>
{
    public enum Side { Front = 0, Back = 1 }

    public enum Suit { None = 0, Spades = 1, Diamonds = 2, Clubs = 3, Hearts = 4, Total = 5 }

    public enum Rank
    {
        None = 0, Ace = 1, Two = 2, Three = 3, Four = 4, Five = 5, Six = 6, Seven = 7,
        Eight = 8, Nine = 9, Ten = 10, Jack = 11, Queen = 12, King = 13, Total = 14,
    }

    public enum SuitColor { None = 0, Black = 1, Red = 2, Total = 3 }

    public const string TAG = "Card";

    public static readonly Rank[] allRanks = [.. Enumerable.Range(1, 13).Select(static rank => (Rank)rank)];

    /// <summary>The stack that holds the card; set by the stack.</summary>
    public KTRCardStack? myStack { get; internal set; }

    public Suit suit { get; private set; }
    public Rank rank { get; private set; }
    public Side sideShown { get; private set; }

    /// <summary>Draws the card: vertices 0 to 3 are its front, 4 to 7 its back, the first two of each the left edge.</summary>
    public MeshRenderer? cardComponents { get; private set; }
    public MeshRenderer? shadowComponents { get; private set; }

    public SuitColor suitColor => suit == Suit.None ? SuitColor.None : GetStandardColorForSuit(suit);

    public static Suit GetRandomSuit() => (Suit)Dice.Next((int)Suit.Spades, (int)Suit.Total);
    public static Rank GetRandomRank(Rank highest) => (Rank)Dice.Next((int)Rank.Ace, (int)highest + 1);

    public void Init(Rank newRank, Suit newSuit)
    {
        Object.Tag = TAG;
        SetRankAndSuit(newRank, newSuit);
        sideShown = Side.Front;
    }

    public void SetRankAndSuit(Rank newRank, Suit newSuit) => (rank, suit) = (newRank, newSuit);

    public void SetCardGeometry(MeshRenderer components)
    {
        cardComponents = components;
        cornerOfMesh = null;
    }

    public void SetShadowGeometry(MeshRenderer components) => shadowComponents = components;

    public bool Equals(Rank otherRank, Suit otherSuit) => rank == otherRank && suit == otherSuit;

    /// <summary>By suit, then by rank.</summary>
    public int CompareTo(KTRCard? other) => other is null ? 1 : (suit - other.suit) * 14 + (rank - other.rank);

    /// <summary>Makes another card look like this one, shown on the same side.</summary>
    public static void CopyCard(KTRCard source, KTRCard target, bool makeMaterialCopies = false)
    {
        target.SetRankAndSuit(source.rank, source.suit);
        target.normalScale = source.normalScale;
        target.Transform.LocalScale = source.Transform.LocalScale;
        if (source.cardComponents is { Mesh: { } mesh } drawn && target.cardComponents.OrNull() is { } copy)
        {
            copy.Mesh = mesh.Copy();
            copy.Material = makeMaterialCopies ? drawn.Material.OrNull()?.Copy() : drawn.Material;
        }
        target.FlipToSide(source.sideShown);
    }

    public virtual void DoFirstUpdate() { }

    public virtual void DoUpdate(KTRTimeVals timeVals) => AdvanceColorWipe(timeVals.deltaGameTime);

    public override string ToString() => $"[KTRCard: rank={rank}, suit={suit}]";
}
