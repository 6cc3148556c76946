/*
 * Builds the label that tells the number of a deal, once for each orientation. Both templates come
 * from For and differ in the orientation and in the height of the header that the line must clear.
 * KTRDealNumberLabelController later sets text and icon and toggles the line through the parts
 * stored here.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Screens;

/// <summary>Small, on the table itself, below the left end of the header, and of the bar that may lie over it.</summary>
static class DealNumberLabelView
{
    const float Left = 56, Gap = 64, Height = 60, Width = 400;

    public static readonly Template<KTRDealNumberLabelElement> Portrait = For(LayoutOrientations.Portrait, HeaderView.BandHeight);
    public static readonly Template<KTRDealNumberLabelElement> Landscape = For(LayoutOrientations.Landscape, HeaderView.TabHeight);

    static Template<KTRDealNumberLabelElement> For(LayoutOrientations orientation, float header) => Template.For<KTRDealNumberLabelElement>("Deal number", number =>
    {
        (number.layoutType, number.constrainToSafeArea) = (new(orientation: orientation), true);
        // Anchors and pivot are at the upper left, so the negative offset puts the line's top at
        // the header's height plus 64 below the edge.
        var line = SceneObject.ForInterface("Line", number.Object);
        (line.Rect.AnchorMin, line.Rect.AnchorMax, line.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        (line.Rect.AnchoredPosition, line.Rect.SizeOffset) = (new(Left, -header - Gap), new(Width, Height));
        line.StandInRow(Style.Tight, ChildAlignment.MiddleLeft);
        number.dealTypeImage = line.AddIcon(Icons.Number, Style.SmallIcon, Style.PaleInk);
        number.label = line.AddLine(Style.CaptionText with { Wraps = false }, "", Style.PaleInk);
        // The group lies on the line itself, so that icon and text fade together.
        number.toggleContainer = line.Add<KTRToggleableAnchorContainer>(toggle =>
            (toggle.toggleDistance, toggle.fadeCanvasGroup) = (-Vector2.UnitX, line.Add<Group>()));
    });
}
