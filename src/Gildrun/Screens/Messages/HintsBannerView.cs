/*
 * Builds the hint banner for both orientations from one shared method. Each orientation passes a
 * function that returns the margins around the banner, and may also set values on the elements.
 * The controller later writes its text into the label made here.
 */
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Screens;

/// <summary>In high windows it stands below the header, in wide ones between its tabs.</summary>
static class HintsBannerView
{
    const float Height = 104;

    public static readonly Template<KTRHintsBannerElements> Portrait = For(LayoutOrientations.Portrait, banner =>
    {
        // The banner with a margin above and below. Only this layout sets it; in landscape it
        // stays 0, so the table gives up no room.
        banner.roomOverTable = Height + 2 * Style.Near;
        return new(Style.Gap, 0, Style.Gap, HeaderView.BandHeight + Style.Near);
    });

    /// <summary>
    /// The top margin centres the banner on the tabs: with tabs 120 high it would be (120 - 104) /
    /// 2 = 8.
    /// </summary>
    public static readonly Template<KTRHintsBannerElements> Landscape = For(LayoutOrientations.Landscape, static _ =>
        new(HeaderView.RightTabWidth + Style.Near, 0, HeaderView.RightTabWidth + Style.Near, (HeaderView.TabHeight - Height) / 2));

    static Template<KTRHintsBannerElements> For(LayoutOrientations orientation, Func<KTRHintsBannerElements, Border> place) =>
        Template.For<KTRHintsBannerElements>("Hints", banner =>
        {
            banner.layoutType = new(orientation: orientation);
            banner.constrainToSafeArea = true;
            // Called once per banner, as it may write to the elements besides returning the
            // margins.
            var around = place(banner);
            var room = SceneObject.ForInterface("Room", banner.Object);
            room.Rect.Fill(around.Left, 0, around.Right);
            room.Rect.SetInset(Edge.Top, around.Top, Height);
            room.StandInRow(0, ChildAlignment.MiddleCenter);
            room.AddElement("Banner", made =>
            {
                made.TakeSize(0, Height);
                made.Add<Picture>(static ground => (ground.Sprite, ground.TakesHits) = (Frames.Toast, false));
                made.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(Style.Wide, 0, Style.Wide, 0);
                banner.hintLabel = made.AddLine(Style.RowText with { Wraps = false }, "", Style.Ivory);
            });
        });
}
