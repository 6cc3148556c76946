using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>The table: its camera and background, its cards, and all piles, to which moves refer by their index.</summary>
public abstract partial class KTRPlayfield : Component, KTRIUpdatable
{
    public Camera gameCamera = null!;
    public KTRDeck deck = null!;

    /// <summary>Hold the places of the layout, and all other piles.</summary>
    public SceneObject tableausFolder = null!;
    public SceneObject gameplayFolder = null!;

    /// <summary>Every pile, by its index.</summary>
    public KTRCardStack[] allStacks { get; protected set; } = [];

    public abstract KTRPlayfieldPositioner positioner { get; }

    public KTRCardStack? GetCardStackAtIndex(int stackIndex) => allStacks.GetIndexOrDefault(stackIndex);
    public KTRCard? GetTopCardOnStack(int stackIndex) => GetCardStackAtIndex(stackIndex)?.GetTopCard();

    public abstract void DoFirstUpdate();

    public virtual void DoUpdate(KTRTimeVals timeVals) => deck.DoUpdate(timeVals);

    /// <summary>Makes the cards, without pictures yet.</summary>
    public virtual void InitializeDeck(KTRCardLoader loader, Suit[] suits, Rank[] ranks) => InitializeDeck(deck, loader, suits, ranks);

    /// <summary>Shows the present pictures on all cards.</summary>
    public virtual void RebuildDeckVisuals(CardArt art) => RebuildDeckVisuals(deck, art);

    /// <summary>Shows the present pictures where a pile is empty.</summary>
    public virtual void ChangeCardSpotBackground(KTRCardStackBackgroundDefinition spots) { }

    /// <summary>Lays everything out for the window as it is now.</summary>
    public virtual void UpdatePlayfield()
    {
        gameCamera.HalfHeight = Screen.Height / 2f;
        positioner.CalcCameraRect();
        positioner.LayoutCardStacks();
        CancelBackgroundTransition();
        background.SetBackgroundDimensions(positioner.cameraRect.Width, positioner.cameraRect.Height);
    }

    /// <summary>Gathers all cards where the deal begins, out of sight and face down.</summary>
    public virtual void PrepareCardsForDeal()
    {
        foreach (var card in deck.myCards) PrepareCardForDeal(card);
    }

    /// <summary>Takes all cards from the table.</summary>
    public virtual void ClearAllStacks()
    {
        foreach (var stack in allStacks) stack.RemoveAllCards();
        deck.SetCardsVisiblity(false);
    }

    public abstract void PositionAllCards();

    protected void DestroyAllStacks()
    {
        ClearAllStacks();
        foreach (var stack in allStacks) stack.Object.Destroy();
        allStacks = [];
    }

    protected void PrepareCardForDeal(KTRCard card, Side side = Side.Back)
    {
        card.CancelAllAnimations();
        card.SetVisibility(true);
        card.Transform.LocalPosition = positioner.GetDealStartingPosition();
        card.FlipToSide(side, forceFlip: true);
    }

    protected static void RebuildDeckVisuals(KTRDeck cards, CardArt art)
    {
        cards.ChangeCardFace(art.Face);
        cards.ChangeCardBack(art.Back);
    }

    protected static void InitializeDeck(KTRDeck made, KTRCardLoader loader, Suit[] suits, Rank[] ranks)
    {
        made.Init(loader);
        made.RebuildDeck(suits, ranks);
    }
}
