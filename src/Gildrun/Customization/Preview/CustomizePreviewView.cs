/*
 * Lays out the preview in which a look is seen before it is accepted: a background, three card
 * faces and a back in a row, and the buttons to cancel or accept. The template makes the pictures
 * empty and leaves them in the fields of KTRCustomizePreviewElements, to be filled from there. All
 * card and shadow sizes follow from CardHeight.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>Some cards in the middle of the table, and two buttons below.</summary>
static class CustomizePreviewView
{
    const float CardHeight = 600;
    const float CardWidth = CardHeight * KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO;
    const float ShadowHeight = CardHeight * KTRPlayfieldPositioner.CARD_SHADOW_HEIGHT;
    const float ShadowWidth = ShadowHeight * KTRPlayfieldPositioner.CARD_SHADOW_WIDTH_HEIGHT_RATIO;
    const float Step = CardWidth + Style.Near;
    const int Faces = 3;
    const float ButtonsWidth = 1240, FromBelow = 260;

    public static readonly Template<KTRCustomizePreviewElements> Any = Template.For<KTRCustomizePreviewElements>("Preview", static preview =>
    {
        (preview.isCovering, preview.presentationParams) = (true, Presentations.Cover);
        // Nothing behind may be clicked.
        preview.Object.Add<HitArea>();
        preview.backgroundImage = preview.Object.AddCover("Background", null);
        var cards = SceneObject.ForInterface("Cards", preview.Object);
        // All shadows are made before the first card, so that none is laid over a neighbouring
        // card. The one extra is for the back.
        preview.cardShadowImages = [.. Enumerable.Range(0, Faces + 1).Select(i => Place(cards, ShadowWidth, ShadowHeight, i))];
        preview.cardFaceImages = [.. Enumerable.Range(0, Faces).Select(i => Place(cards, CardWidth, CardHeight, i))];
        preview.cardBackImage = Place(cards, CardWidth, CardHeight, Faces);

        var buttons = preview.Object.AddButtonRow();
        buttons.Rect.AnchorMin = buttons.Rect.AnchorMax = new(0.5f, 0);
        (buttons.Rect.SizeOffset, buttons.Rect.AnchoredPosition) = (new(ButtonsWidth, Style.ButtonHeight), new(0, FromBelow));
        preview.cancelButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        preview.setButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.CUSTOMIZE_SET_BUTTON, Icons.Check);
    });

    static Picture Place(SceneObject cards, float width, float height, int place)
    {
        var picture = cards.AddPicture(null, width, height);
        // Centres the row: places 0 to 3 lie at -1.5, -0.5, 0.5 and 1.5 steps. Dividing by 2f
        // matters, as whole numbers would give 1 and shift everything by half a step.
        picture.Rect.AnchoredPosition = new((place - Faces / 2f) * Step, 0);
        return picture;
    }
}
