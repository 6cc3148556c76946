using Gildrun.CardGame;

namespace Gildrun.Game;

// What is only shown to the player plays with cards of its own. A game in progress waits out of sight, just as it lies.
public sealed partial class GildrunPlayfield
{
    SceneObject[] setAside = [];
    KTRDeck? previewDeck;

    /// <summary>Leaves nothing on the table but a new deck, which lies below the window.</summary>
    public KTRDeck ShowPreviewDeck(KTRCardFaceDefinition face, KTRResourceDefinition back)
    {
        HidePreviewDeck();
        setAside = [.. Object.Children.Where(part => part.Active && part != background.Object)];
        foreach (var part in setAside) part.Active = false;
        previewDeck = new SceneObject("Preview", Object).Add<KTRDeck>();
        InitializeDeck(previewDeck, cardLoader, supportedSuits, KTRCard.allRanks);
        previewDeck.ChangeCardFace(face);
        previewDeck.ChangeCardBack(back);
        var scale = deck.myCards[0].GetNormalScale().X;
        foreach (var card in previewDeck.myCards)
        {
            card.UpdateNormalScale(scale);
            card.Transform.Position = GetFoundationOffscreenPosition();
        }
        return previewDeck;
    }

    public void HidePreviewDeck()
    {
        previewDeck.OrNull()?.Object.Destroy();
        foreach (var part in setAside) part.Active = true;
        setAside = [];
    }
}
