/*
 * Holds two templates for KTRBadge, one with text and a star and one that is a bare picture. Both
 * begin at alpha 0, and KTRBadge.Attach fades the copy in through its group.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A round red badge over the upper right corner.</summary>
static class BadgeView
{
    const float Inset = Style.BadgeHeight / 4;
    const float StarSize = 36;
    const float VideoMarkSize = 76;

    public static readonly Template<KTRBadge> Any = Template.For<KTRBadge>("Badge", static badge =>
    {
        badge.Object.Add<Group>(static group => group.Alpha = 0);
        badge.textComponent = badge.Object.BuildBadge(KTRBadge.DEFAULT_BADGE_TEXT);
        badge.starIcon = badge.Object.AddIcon(Icons.Star, StarSize, Color.White);
        badge.starIcon.Object.Active = false;
        // Lets the badge widen with longer text.
        badge.Object.Add<ContentFitter>(static fitter => fitter.Width = Fit.Preferred);
        badge.Object.Pin(Vector2.One, new(-Inset));
    });

    /// <summary>
    /// Sets neither textComponent nor starIcon, so SetContent and RemoveContent must not be called
    /// on it.
    /// </summary>
    public static readonly Template<KTRBadge> VideoMark = Template.For<KTRBadge>("Video mark", static badge =>
    {
        badge.Object.Add<Group>(static group => group.Alpha = 0);
        badge.Object.Add<Picture>(static picture => (picture.Sprite, picture.TakesHits) = (Frames.VideoMark, false));
        badge.Rect.SizeOffset = new(VideoMarkSize);
        badge.Object.Pin(Vector2.One, new(-Inset));
    });
}
