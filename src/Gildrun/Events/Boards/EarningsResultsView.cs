/*
 * Builds the template of a results row with icon, count, time left and a button to the board;
 * EarningsResultsElement.Show fills it in later.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A row below the table of results.</summary>
static class EarningsResultsView
{
    const float IconSize = 120;

    public static Template<T> For<T>(string name, LocKey.KTR wayToBoard) where T : EarningsResultsElement, new() => Template.For<T>(name, row =>
    {
        row.Object.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        row.Object.StandInRow(Style.Near);
        row.icon = row.Object.AddPicture(null, IconSize, IconSize);
        var words = row.Object.AddColumn(0);
        // AddColumn has to have made the LineGroup, or this fails on null.
        words.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        row.counterLabel = words.AddText(Style.NumberText, "", Style.Spruce);
        row.timeLabel = words.AddTimeLeft(Style.CaptionText, Style.SoftInk);
        row.button = row.Object.AddButton(ButtonStyle.Ivory, wayToBoard);
    });
}
