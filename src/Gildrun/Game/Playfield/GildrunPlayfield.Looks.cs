using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

public sealed partial class GildrunPlayfield
{
    /// <summary>What marks the place of an empty waste pile.</summary>
    public enum StackBackgroundType { Empty = 0, Reshuffle = 1, X = 2 }

    /// <summary>The tint of cards on which others lie.</summary>
    public Color cardHighlightDimColor = new(0.86f, 0.83f, 0.78f);

    /// <summary>One for each suit, by its number.</summary>
    public KTRSuitParticleSystem[] suitParticleSystems = [];

    readonly StackBackgroundType[] wasteBackgroundTypes = new StackBackgroundType[2];
    KTRCardStackBackgroundDefinition? currCardStackDefinition;

    /// <summary>Shows the present pictures on all cards and places.</summary>
    public void RebuildDeckVisuals(KTRCardArt art, KTRResourceDefinition wildcard, KTRCardStackBackgroundDefinition spots)
    {
        foreach (var cards in (ReadOnlySpan<KTRDeck>)[deck, extraCardsDeck])
        {
            cards.ChangeCardFace(art.Face);
            cards.ChangeCardBack(art.Back);
        }
        foreach (var card in wildcards)
        {
            cardLoader.SetCardImage(card, KTRCard.Side.Front, wildcard);
            cardLoader.SetCardImage(card, KTRCard.Side.Back, art.Back);
        }
        currCardStackDefinition = spots;
        ShowCardSpots();
    }

    public KTRSuitParticleSystem? GetParticleSystemForSuit(KTRCard.Suit suit) => suitParticleSystems.GetIndexOrDefault((int)suit - 1);

    public void ChangeWasteASpotBGGraphic(StackBackgroundType type) => ChangeCardSpot(0, type);
    public void ChangeWasteBSpotBGGraphic(StackBackgroundType type) => ChangeCardSpot(1, type);

    /// <summary>Darkens the cards that can't be played yet, if the player wants that.</summary>
    public void UpdateCardHighlighting()
    {
        RemoveCardHighlighting();
        if (!GameManager.instance.gameSettings.shouldHighlightUncoveredCards) return;

        foreach (var tableau in tableaus)
            if (tableau.IsCovered()) tableau.GetTopCard()?.SetVertexColor(cardHighlightDimColor);
    }

    public void RemoveCardHighlighting()
    {
        foreach (var card in deck.myCards) card.SetVertexColor(Color.White);
    }

    void ChangeCardSpot(int waste, StackBackgroundType type)
    {
        wasteBackgroundTypes[waste] = type;
        if (currCardStackDefinition is { } spots && wasteStacks.Length > 0)
            cardLoader.SetQuadImage(wasteStacks[waste].background, spots.GetResourceFileNames()[(int)type]);
    }

    void ShowCardSpots()
    {
        for (var i = 0; i < wasteBackgroundTypes.Length; i++) ChangeCardSpot(i, wasteBackgroundTypes[i]);
    }
}
