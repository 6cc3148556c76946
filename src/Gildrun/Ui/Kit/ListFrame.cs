using Gildrun.Core;

namespace Gildrun.Ui.Kit;

/// <summary>
/// Wants to be as high as its content, gets along with less, and then shows that there is more: by fading out at its
/// ends and by a thumb at the side.
/// </summary>
sealed class ListFrame : LayoutGroup
{
    const float FadeHeight = 96;
    const float TopFadeHeight = 40;
    const float ThumbWidth = 12;
    // Between the rows and the panel's line.
    const float ThumbOutset = 30;
    const float ShortestThumb = 96;

    public ScrollView View { get; set; } = null!;
    public Picture Above { get; set; } = null!;
    public Picture Below { get; set; } = null!;
    public Picture Thumb { get; set; } = null!;

    /// <summary>Where the pointer can take the thumb.</summary>
    public Graphic Grip { get; set; } = null!;

    /// <summary>The colour of what the list lies on.</summary>
    public Color Ground { set => Above.Color = Below.Color = value.WithAlpha(Above.Color.A); }

    protected override void MeasureWidth() => SetLayoutSize(Axis.Horizontal, Layout.SizeOf(View.Content, Axis.Horizontal));
    protected override void PlaceAlongWidth() { }

    protected override void MeasureHeight()
    {
        var height = Layout.SizeOf(View.Content, Axis.Vertical).Preferred;
        SetLayoutSize(Axis.Vertical, new(MathF.Min(height, Style.RowHeight * 2), height, 0));
    }

    protected override void PlaceAlongHeight()
    {
        View.Content.SetSize(Axis.Vertical, Layout.SizeOf(View.Content, Axis.Vertical).Preferred);
        ShowPlace();
    }

    protected override void OnCreated()
    {
        View.Scrolled.Add(_ => ShowPlace());
        KTRFrameRateLimiter.ObserveScrollRect(View);
    }

    void ShowPlace()
    {
        float all = View.Content.Size.Y, seen = Rect.Size.Y, hidden = all - seen;
        Above.Enabled = Below.Enabled = Thumb.Enabled = Grip.Enabled = hidden > 1;
        if (hidden <= 1) return;

        // The list may grow from its lower end at the moment.
        var top = View.Content.AnchoredPosition.Y + (1 - View.Content.Pivot.Y) * all;
        var above = Math.Clamp(top, 0, hidden);
        Show(Above, Edge.Top, TopFadeHeight, above);
        Show(Below, Edge.Bottom, FadeHeight, hidden - above);
        var length = MathF.Max(ShortestThumb, seen * seen / all);
        Thumb.Rect.SetInset(Edge.Right, -ThumbOutset - ThumbWidth, ThumbWidth);
        Thumb.Rect.SetInset(Edge.Top, above / hidden * (seen - length), length);
    }

    static void Show(Picture fade, Edge edge, float height, float more)
    {
        fade.Rect.SetInset(edge, 0, height);
        fade.Color = fade.Color.WithAlpha(MathF.Min(1, more / height));
    }
}
