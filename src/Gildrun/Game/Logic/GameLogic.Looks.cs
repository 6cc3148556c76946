/*
 * Chooses the images the cards wear. The current face decides which wildcard goes with it, and
 * MakeCardArt bundles both with the back, shadow and spot. LoadCardFace ignores the stored choice
 * and gives the standard face when the version last run begins with 3.0, 3.1 or 3.2.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    const int STANDARD_CARD_DEFINITION_INDEX = 0;
    /// <summary>
    /// These ids also pick the wildcard: face 9 gets wildcard 3, face 1001 gets wildcard 2, and
    /// other faces get 1.
    /// </summary>
    const int PLEX_CARD_FACE_ID = 9;
    const int MEDIEVAL_CARD_FACE_ID = 1001;

    protected override Suit[] supportedSuits => GildrunPlayfield.supportedSuits;

    // Wildcards are dressed like the faces of the other cards.
    KTRResourceDefinition currentWildcardDefinition => ((GildrunCustomizationOptions)playCustomizationOptions).GetWildcardDefinitionForIdOrDefault(
        currentCardFace.UniqueId switch { PLEX_CARD_FACE_ID => 3, MEDIEVAL_CARD_FACE_ID => 2, _ => 1 });

    protected override int GetDefaultCardFaceId() => PLEX_CARD_FACE_ID;

    // The first versions had but one face, which their players keep.
    protected override KTRCardFaceDefinition LoadCardFace(KTRIStorageReader reader) =>
        GameManager.instance.lastAppVersionRan is ['3', '.', >= '0' and <= '2', ..]
            ? playCustomizationOptions.GetCardFaceForIdOrDefault(STANDARD_CARD_DEFINITION_INDEX)
            : base.LoadCardFace(reader);

    protected override CardArt MakeCardArt() => new(currentCardFace, currentCardBack, currentCardShadow, currentWildcardDefinition, currentCardSpot);

    protected override void OnInitialCardConfigure()
    {
        base.OnInitialCardConfigure();
        playfield.ChangeLayout(UsualLayout);
        ConfigureCardLoader();
    }

    protected override void HandleCardAtlasChanged()
    {
        base.HandleCardAtlasChanged();
        // Wildcards need images of their own here, because their front follows the wildcard
        // definition instead of a suit and rank.
        foreach (var wildcard in playfield.wildcards)
        {
            cardLoader.SetCardImage(wildcard, Side.Front, currentWildcardDefinition);
            cardLoader.SetCardImage(wildcard, Side.Back, currentCardBack);
        }
    }
}
