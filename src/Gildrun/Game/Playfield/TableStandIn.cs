/*
 * Starts the table with one deal and keeps it fitted to the window. DoFirstUpdate has to run
 * before DoUpdate: it picks the art, prepares the playfield and its decks, then changes the
 * layout, deals into the new stacks and calls Show. A change of the window's size updates the
 * playfield and calls Show again.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>Lays out one fixed deal, until there are rules by which to play it.</summary>
public sealed class TableStandIn(GildrunPlayfield playfield)
{
    const string LayoutArgument = "layout";

    readonly KTRCardLoader cardLoader = new();
    readonly GildrunCustomizationOptions options = new();
    KTRCardArt art = null!;

    public void DoFirstUpdate()
    {
        art = new(
            options.GetCardFaceForIdOrDefault(-1), options.GetCardBackForIdOrDefault(-1), options.cardShadows[0],
            options.GetWildcardDefinitionForIdOrDefault(-1), options.GetCardSpotBackgroundForIdOrDefault(-1));
        cardLoader.onCardAtlasChanged.Subscribe(() =>
            playfield.RebuildDeckVisuals(art, options.GetWildcardDefinitionForIdOrDefault(-1), options.GetCardSpotBackgroundForIdOrDefault(-1)));
        playfield.DoFirstUpdate();
        playfield.ChangeBackground(options.GetBackgroundForIdOrDefault(-1));
        playfield.InitializeDeck(cardLoader, GildrunPlayfield.supportedSuits, KTRCard.allRanks);

        // TryParse also accepts bare numbers, so IsDefined turns away one such as 99; a missing or
        // unknown name gives layout 7.
        var isKnown = Enum.TryParse<GildrunPlayfield.Layouts>(App.Arguments[LayoutArgument], out var wanted) && Enum.IsDefined(wanted);
        var layout = (int)(isKnown ? wanted : GildrunPlayfield.Layouts.Gildrun);
        playfield.ChangeLayout(layout);
        playfield.AddDealCardsToStacks(Deal.CreateRandomDeal(layout, 0));
        Show();
        KTRUIManager.instance.DelHandleScreenSizeChanged.Subscribe(() =>
        {
            playfield.UpdatePlayfield();
            Show();
        });
    }

    public void DoUpdate(KTRTimeVals timeVals) => playfield.DoUpdate(timeVals);

    void Show()
    {
        // Reads the card size that the last layout left, so Show must follow ChangeLayout or
        // UpdatePlayfield.
        var card = playfield.positioner.cardRect;
        cardLoader.LoadForLayout(art, (int)MathF.Round(card.Width), (int)card.Height);
        playfield.PositionAllCards();
    }
}
