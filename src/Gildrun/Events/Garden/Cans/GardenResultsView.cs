/*
 * Lays out a can picture, two labels in a column and a button, and hands the labels and the button
 * to the element. The labels start empty and the button gets no handler here, so both are left to
 * the element's users.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A row below the table of results.</summary>
static class GardenResultsView
{
    const float CanSize = 120;

    public static readonly Template<KTRRoyalGardenResultsScreenElement> Any = Template.For<KTRRoyalGardenResultsScreenElement>("Garden", static garden =>
    {
        // Lets the row take a share of the width that its parent has left over.
        garden.Object.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        garden.Object.StandInRow(Style.Near);
        garden.Object.AddPicture(GardenPictures.Load("watering-can"), CanSize, CanSize);
        var words = garden.Object.AddColumn(0);
        garden.wateringCanCounterLabel = words.AddText(Style.NumberText, "", Style.Spruce);
        garden.eventTimeRemainingLabel = words.AddText(Style.CaptionText, "", Style.SoftInk);
        garden.royalGardenButton = garden.Object.AddButton(ButtonStyle.Ivory, LocKey.KTR.ROYAL_GARDEN_EVENT_WATER_THE_GARDEN);
    });
}
