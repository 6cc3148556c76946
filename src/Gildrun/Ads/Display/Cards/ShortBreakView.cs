/*
 * Lays out the short break once as a template, with pictures and text left empty for
 * ShortBreakController to fill in Init.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>An animal in a ring, on a table that suits it, and some words below.</summary>
static class ShortBreakView
{
    const float AnimalSize = 620;
    const float RingOutset = 44, RingThickness = 20;

    public static readonly Template<ShortBreakElements> Any = Template.For<ShortBreakElements>("Short break", static card =>
    {
        var middle = card.AddCard();
        // Relies on AddCard having made the middle a column, and widens its gaps to leave room for
        // the ring.
        middle.Get<LineGroup>()!.Spacing = Style.Wide;
        card.animal = middle.AddPicture(null, AnimalSize, AnimalSize);
        // The dark ring is the track and is not kept; only the gold one added after it goes into
        // card.ring and fills.
        AddRing(card.animal.Object, Style.Night.WithAlpha(0.5f));
        card.ring = AddRing(card.animal.Object, Style.Gold);
        middle.AddTitle(LocKey.KTR.REWARDED_AD_CARD_TITLE, Style.LightGold);
        card.text = middle.AddBody("", Style.Ivory);
        card.takeButton = middle.AddButton(ButtonStyle.Green, LocKey.KTR.REWARDED_AD_CARD_BUTTON, Icons.Gift);
    });

    static Ring AddRing(SceneObject animal, Color color)
    {
        var ring = SceneObject.ForInterface("Ring", animal);
        // Negative insets let the ring reach beyond the picture: 620 and twice 44 make it 708
        // across.
        ring.Rect.Fill(-RingOutset, -RingOutset, -RingOutset, -RingOutset);
        return ring.Add<Ring>(line => (line.Color, line.Thickness, line.TakesHits) = (color, RingThickness, false));
    }
}
