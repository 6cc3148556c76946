/*
 * Lays out the film, its button and the seconds left over the whole window.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>A film as high as the window, on black.</summary>
static class InternalRewardVideoView
{
    public static readonly Template<KTRInternalRewardVideoElements> Any = Template.For<KTRInternalRewardVideoElements>("Film", static card =>
    {
        // Called for the ground and the cross; the column it returns stays empty.
        card.AddCard();
        card.ground.Color = Color.Black;
        card.image = card.ground.Object.AddCover("Image", null);
        // The film keeps its shape, so the black ground shows wherever it doesn't reach.
        card.image.KeepsAspect = true;
        card.videoButton = card.image.MakePressable();
        var place = SceneObject.ForInterface("Seconds left", card.Object);
        // Pinned to the upper right corner, moved inwards by the same distance both ways.
        place.Pin(Vector2.One, new(-Panels.CloseInset));
        place.Rect.SizeOffset = new(Style.CloseButton * 2, Style.CloseButton);
        // The label takes no hits, so it doesn't catch presses meant for the film.
        card.countdownText = place.Add<Label>(static label =>
            (label.Style, label.Color, label.TakesHits) = (Style.NumberText with { Align = TextAlign.Center }, Style.Ivory, false));
    });
}
