/*
 * Adds a column with title, bar and figures to the given content and returns the element that
 * holds them; the texts stay empty until ReloadViewData is called on it.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>The bar between the title and its figures.</summary>
static class SagaMapProgressionView
{
    public static KTRSagaMapProgressionElement Add(SceneObject content)
    {
        var column = content.AddColumn(Style.Tight / 2);
        column.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        return column.Add<KTRSagaMapProgressionElement>(element =>
        {
            element.textCurrentTitle = column.AddLine(Style.CaptionText, "", Style.LightGold);
            element.sliderXP = column.AddProgress(height: Style.SmallProgressHeight, isNight: true);
            var figures = SceneObject.ForInterface("Figures", column);
            figures.StandInRow(Style.Near);
            // Lets the row reach across the column, which gives the level below its spare width.
            figures.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
            element.barLvlLabel = figures.AddLine(Style.CaptionText, "", Style.Ivory);
            // The level takes what is left of the row and so pushes the experience to the right
            // end.
            element.barLvlLabel.Object.GetOrAdd<LayoutElement>().FlexibleWidth = 1;
            element.barXPLabel = figures.AddLine(Style.CaptionText with { Align = TextAlign.Right }, "", Style.PaleInk);
        });
    }
}
