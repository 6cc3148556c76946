/*
 * Places the hole in the dark, its frame and the words according to the target that PointTo is
 * given.
 */
using Gildrun.Ui;

namespace Gildrun.Expedition;

public sealed class ExpeditionStreakMeterFTUEElements : KTRMultiLayoutElementBase
{
    const float Margin = 24, TextGap = 48;

    public HoleCover dimmer = null!;
    public UIRect frame = null!, descriptionText = null!;

    /// <summary>Leaves something light, and puts the words below it.</summary>
    public void PointTo(UIRect target)
    {
        var center = Rect.ToLocal(target.Position);
        var size = target.Size + new Vector2(2 * Margin);
        var middle = new Vector2(center.X, center.Y) + target.Area.Center;
        dimmer.Hole = new(middle - size / 2, size);
        (frame.AnchoredPosition, frame.SizeOffset) = (middle, size);
        // How far the words may move from the middle: a width of 2000 with words of 1100 leaves
        // 1000 - 550 - 48 = 402 to each side.
        var room = Rect.Size.X / 2 - descriptionText.Size.X / 2 - TextGap;
        descriptionText.AnchoredPosition = new(Math.Clamp(middle.X, -room, room), middle.Y - size.Y / 2 - TextGap);
    }
}
