using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>The table of this game: the places of the layout, the stock, two waste piles, and the cards that can join.</summary>
public sealed partial class GildrunPlayfield : KTRLayoutPlayfield
{
    /// <summary>The numbers by which deals name the layouts.</summary>
    public enum Layouts
    {
        Gildrun = 7, DoubleDiamond = 8, Alien = 9, Valley = 10, Squares = 11,
        Crab = 12, TripleInvertedGildrun = 13, Rocket = 14, EyeOfSauron = 15, Raindrop = 16,
    }

    /// <summary>The suits in the order from which every shuffle starts.</summary>
    public static readonly Suit[] supportedSuits = [Suit.Hearts, Suit.Clubs, Suit.Diamonds, Suit.Spades];

    const int MAX_WILDCARD_COUNT = 52;

    public GildrunPlayfieldSpacingValues spacingValues = null!;

    /// <summary>A second deck, whose cards can join the game.</summary>
    public KTRDeck extraCardsDeck = null!;
    public SceneObject wildcardsFolder = null!;

    /// <summary>Everything may lie somewhere else than before.</summary>
    public readonly KTREvent onLaidOut = new();

    /// <summary>Raised before the cards leave their stacks for another deal.</summary>
    public readonly KTREvent onCleared = new();

    /// <summary>Shows that drawn cards go from the first waste pile to the second.</summary>
    public Transform wasteStacksArrow = null!;

    KTRCardLoader cardLoader = null!;

    public List<GildrunWildcard> wildcards { get; } = [];

    public override GildrunPlayfieldPositioner positioner => gildrunPositioner;

    GildrunPlayfieldPositioner gildrunPositioner = null!;

    public override void DoFirstUpdate()
    {
        gildrunPositioner = new(this, spacingValues);
        layoutReader.LoadLayouts(KTRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        extraCardsDeck.DoUpdate(timeVals);
    }

    public override void InitializeDeck(KTRCardLoader loader, Suit[] suits, Rank[] ranks)
    {
        cardLoader = loader;
        base.InitializeDeck(loader, suits, ranks);
        InitializeDeck(extraCardsDeck, loader, suits, ranks);
        while (wildcards.Count < MAX_WILDCARD_COUNT) wildcards.Add(GildrunWildcard.CreateWildcard(loader, wildcardsFolder, $"_{wildcards.Count}"));
        foreach (var wildcard in wildcards) wildcard.SetVisibility(false);
    }

    /// <summary>The number of places in a layout; none in an unknown one.</summary>
    public int GetNumPlayfieldCardsForLayout(int layoutId) => layoutReader.GetLayout(layoutId)?.cards.Count ?? 0;

    /// <summary>All cards are this high, in pixels.</summary>
    internal void UpdateNormalScale(float scale)
    {
        foreach (var card in AllCards) card.UpdateNormalScale(scale);
    }

    IEnumerable<KTRCard> AllCards => deck.myCards.Concat(extraCardsDeck.myCards).Concat(wildcards);
}
