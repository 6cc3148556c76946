/*
 * Builds the bar that holds the event's button, once for upright and once for wide windows. The
 * two differ only in their offset from the top of the toolbar. The toolbar controller adds that
 * offset to the toolbar's height to place the bar, puts the button at the left or right edge, and
 * sets its caption.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The look of the bar above the toolbar.</summary>
static class TimedEventToolbarView
{
    /// <summary>From the edge of the window.</summary>
    public const float Inset = 40;

    public const float Height = 104;

    // A wide window has little height to spare, so there the bar uses the shoulders of the toolbar.
    public static readonly Template<KTRTimedEventToolbarElements> Portrait = For(LayoutOrientations.Portrait, offset: Style.Tight);
    /// <summary>
    /// The bar begins 60 below the toolbar's top, so it takes only -60 + 104 = 44 more from the
    /// table.
    /// </summary>
    public static readonly Template<KTRTimedEventToolbarElements> Landscape = For(LayoutOrientations.Landscape, offset: -60);

    static Template<KTRTimedEventToolbarElements> For(LayoutOrientations orientation, float offset) => Template.For<KTRTimedEventToolbarElements>("Event bar", elements =>
    {
        (elements.layoutType, elements.constrainToSafeArea, elements.offsetFromTopOfToolbar) = (new(orientation: orientation), true, offset);
        // Anchored to the bottom edge over the full width, with its pivot at the bottom, so its
        // position is that of its lower edge.
        var bar = SceneObject.ForInterface("Bar", elements.Object);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot, bar.Rect.SizeOffset) = (new(0, 0), new(1, 0), new(0.5f, 0), new(0, Height));
        elements.toggleContainer = bar.Add<KTRToggleableAnchorContainer>(toggle =>
            (toggle.toggleDistance, toggle.fadeCanvasGroup) = (-2 * Vector2.UnitY, bar.Add<Group>()));
        // Fits itself to the button, whose width can thus follow the caption that SetNeeded writes
        // later.
        elements.timedEventPlayfieldButtonContainer = bar.AddElement("Place", place =>
        {
            place.StandInRow(0);
            place.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
            elements.timedEventPlayfieldButton = place.AddToast("", Icons.Gift);
            elements.timedEventPlayfieldButton.Object.TakeSize(0, Height);
        });
    });
}
