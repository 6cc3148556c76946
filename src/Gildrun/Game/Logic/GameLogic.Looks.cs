using Gildrun.CardGame;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    readonly KTRCardLoader cardLoader = new();
    readonly GildrunCustomizationOptions options = new();
    CardArt art = null!;

    void MakeCards()
    {
        art = new(
            options.GetCardFaceForIdOrDefault(-1), options.GetCardBackForIdOrDefault(-1), options.cardShadows[0],
            options.GetWildcardDefinitionForIdOrDefault(-1), options.GetCardSpotBackgroundForIdOrDefault(-1));
        cardLoader.onCardAtlasChanged.Subscribe(HandleCardAtlasChanged);
        playfield.ChangeBackground(options.GetBackgroundForIdOrDefault(-1));
        playfield.InitializeDeck(cardLoader, GildrunPlayfield.supportedSuits, KTRCard.allRanks);
        playfield.ChangeLayout(UsualLayout);
        LoadForLayout();
    }

    /// <summary>Provides the pictures of the cards in the size that they have now.</summary>
    void LoadForLayout()
    {
        var card = playfield.positioner.cardRect;
        cardLoader.LoadForLayout(art, (int)MathF.Round(card.Width), (int)card.Height);
    }

    void HandleCardAtlasChanged()
    {
        playfield.RebuildDeckVisuals(art, options.GetWildcardDefinitionForIdOrDefault(-1), options.GetCardSpotBackgroundForIdOrDefault(-1));
        hintManager.UpdateHintCardVisuals(cardLoader, art);
    }
}
