using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

static class StreakBadgeView
{
    // The free disc in the picture, as parts of its size: its middle from below, and how wide the number may be.
    const float DiscMiddle = 0.344f, DiscWidth = 0.4f;
    const float NumberPart = 0.27f;

    public static StreakBadge AddStreakBadge(this SceneObject parent, float size) => parent.AddElement("Streak", made =>
    {
        made.TakeSize(size, size);
        made.Add<StreakBadge>(badge =>
        {
            badge.dailyStreakNotEarned = made.AddCover("Missing", Occasions.StreakMissed).Object;
            badge.dailyStreakEarned = made.AddCover("Won", Occasions.StreakEarned).Object;
            badge.number = AddNumber(made, size);
        });
    }).Get<StreakBadge>()!;

    /// <summary>Where the picture of a streak stands over a panel.</summary>
    public static Label AddStreakNumber(this Medallion medallion) => AddNumber(medallion.Place, medallion.Size.Y);

    static Label AddNumber(SceneObject badge, float size)
    {
        var place = SceneObject.ForInterface("Number", badge);
        (place.Rect.AnchorMin, place.Rect.AnchorMax) = (new(0.5f - DiscWidth / 2, DiscMiddle - DiscWidth / 2), new(0.5f + DiscWidth / 2, DiscMiddle + DiscWidth / 2));
        place.Rect.SizeOffset = Vector2.Zero;
        var style = Style.NumberText with { Size = size * NumberPart, SmallestSize = size * NumberPart / 2, Align = TextAlign.Center };
        return place.Add<Label>(label => (label.Style, label.Color, label.TakesHits) = (style, Style.Ivory, false));
    }
}
