namespace Gildrun.Ui;

public sealed class SpotlightElements : KTRMultiLayoutElementBase
{
    const float Margin = 24, TextGap = 48;

    public HoleCover dimmer = null!;
    public UIRect frame = null!, panel = null!;
    public Label words = null!;

    /// <summary>Leaves something light, and puts the words below it; above it when it is in the lower half.</summary>
    public void PointTo(UIRect target)
    {
        var center = Rect.ToLocal(target.Position);
        var size = target.Size + new Vector2(2 * Margin);
        var middle = new Vector2(center.X, center.Y) + target.Area.Center;
        dimmer.Hole = new(middle - size / 2, size);
        (frame.AnchoredPosition, frame.SizeOffset) = (middle, size);
        var side = middle.Y < 0 ? 1 : -1;
        var room = Rect.Size.X / 2 - panel.Size.X / 2 - TextGap;
        panel.Pivot = new(0.5f, side > 0 ? 0 : 1);
        panel.AnchoredPosition = new(Math.Clamp(middle.X, -room, room), middle.Y + side * (size.Y / 2 + TextGap));
    }
}
