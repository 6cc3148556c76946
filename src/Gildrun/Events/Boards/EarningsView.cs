/*
 * Builds the one earnings popup for all orientations: a title above a row of six empty pictures,
 * which EarningsElements.Show later fills, hides and places.
 */
using Gildrun.Core;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

static class EarningsView
{
    const int MostThings = 6;
    const float Size = 300, RaysSize = 1500;

    public static readonly Template<EarningsElements> Any = Template.For<EarningsElements>("Earnings", static popup =>
    {
        popup.presentationParams = Presentations.Popup;
        popup.Object.StandInColumn(Style.Gap, ChildAlignment.MiddleCenter);
        popup.title = popup.Object.AddText(Style.DisplayText with { Align = TextAlign.Center }, "", Style.LightGold);
        var row = SceneObject.ForInterface("Things", popup.Object);
        // Room for all six: 6 * 310 = 1860 wide.
        row.TakeSize(MostThings * EarningsElements.Distance, Size);
        // Added before the things, so it lies behind them, and not listed in things, so Show
        // leaves it alone.
        var rays = row.AddPicture(Occasions.Rays, RaysSize, RaysSize);
        rays.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        rays.Color = Color.White.WithAlpha(0.6f);
        popup.things = [.. Enumerable.Range(0, MostThings).Select(_ =>
        {
            var thing = row.AddPicture(null, Size, Size);
            thing.Rect.SetAnchor(AnchorPreset.MiddleCenter);
            return thing;
        })];
    });
}
