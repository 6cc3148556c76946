/*
 * Places the hole, frame, arrow and words of a spotlight around a target. PointTo works in local
 * coordinates with the origin in the middle and reads current sizes, so the layout must be up to
 * date before it is called.
 */
namespace Gildrun.Ui;

public sealed class SpotlightElements : KTRMultiLayoutElementBase
{
    const float Margin = 24, TextGap = 96;

    public HoleCover dimmer = null!;
    public UIRect frame = null!, arrow = null!, panel = null!;
    public Label words = null!;

    /// <summary>Leaves something light, and puts the words below it; above it when it is in the lower half.</summary>
    public void PointTo(UIRect target)
    {
        var (place, screen) = (Rect.ToLocal(target.Position), Rect.Size / 2);
        var center = new Vector2(place.X, place.Y) + target.Area.Center;
        var reach = target.Size / 2 + new Vector2(Margin);
        var (from, to) = (Vector2.Max(center - reach, -screen), Vector2.Min(center + reach, screen));
        dimmer.Hole = new(from, to - from);
        (frame.AnchoredPosition, frame.SizeOffset) = ((from + to) / 2, to - from);

        // This tells where the target is, not the words. With to.Y at -226 the arrow stands at
        // -178 and the panel's lower edge at -130, growing upwards.
        var isBelow = center.Y < 0;
        var edge = isBelow ? to.Y : from.Y;
        var gap = isBelow ? TextGap : -TextGap;
        arrow.AnchoredPosition = new(center.X, edge + gap / 2);
        arrow.LocalAngles = new(0, 0, isBelow ? -90 : 90);
        // In a width of 2000 a panel of 1100 leaves 354: a target at 800 gets its words at 354,
        // which end 96 before the side.
        var room = Rect.Size.X / 2 - panel.Size.X / 2 - TextGap;
        panel.Pivot = new(0.5f, isBelow ? 0 : 1);
        panel.AnchoredPosition = new(Math.Clamp(center.X, -room, room), edge + gap);
    }
}
