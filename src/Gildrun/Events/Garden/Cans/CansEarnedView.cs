/*
 * Describes the popup for earned cans as a template: a title above a row that holds rays and a
 * fixed set of can pictures. The pictures go into wateringCanObjects, and ShowCans of the elements
 * decides later which of them are seen and where they stand.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

static class CansEarnedView
{
    const int MostCans = 6;
    const float CanSize = 300, RaysSize = 1500;

    public static readonly Template<KTRRoyalGardenWateringCansEarnedElements> Any = Template.For<KTRRoyalGardenWateringCansEarnedElements>("Cans earned", static popup =>
    {
        popup.presentationParams = Presentations.Popup;
        popup.Object.StandInColumn(Style.Gap, ChildAlignment.MiddleCenter);
        popup.Object.AddText(Style.DisplayText with { Align = TextAlign.Center }, LocKey.KTR.ROYAL_GARDEN_CANS_EARNED_TITLE, Style.LightGold);
        var row = SceneObject.ForInterface("Cans", popup.Object);
        // Six steps of 310 make the row 1860 wide. The rays, 1500 on each side, reach far above
        // and below its height of 300.
        row.TakeSize(MostCans * KTRRoyalGardenWateringCansEarnedElements.CanDistance, CanSize);
        var rays = row.AddPicture(Occasions.Rays, RaysSize, RaysSize);
        rays.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        rays.Color = Color.White.WithAlpha(0.6f);
        popup.wateringCanObjects = [.. Enumerable.Range(0, MostCans).Select(_ =>
        {
            var can = row.AddPicture(GardenPictures.Load("watering-can"), CanSize, CanSize);
            can.Rect.SetAnchor(AnchorPreset.MiddleCenter);
            return can;
        })];
    });
}
