/*
 * Builds the help popup as one template: a panel with a heading, three steps made by AddStep, and
 * a green button. The button is stored in done, where the popup's controller connects it to
 * closing.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Three pictures, one below the other, each with a sentence.</summary>
static class GardenInfoView
{
    const float PictureSize = 280;

    public static readonly Template<KTRRoyalGardenInfoScreenElements> Any = Template.For<KTRRoyalGardenInfoScreenElements>("Garden help", static info =>
    {
        var panel = info.AddPanel(LocKey.KTR.ROYAL_GARDEN_NEW_FEATURE_PROMPT_HEADER, Style.MenuWidth);
        AddStep(panel, "watering-can", LocKey.KTR.ROYAL_GARDEN_INFO_1);
        AddStep(panel, "cell-covered-3", LocKey.KTR.ROYAL_GARDEN_INFO_2).Object.AddCover("Corners", Frames.PictureCorners);
        AddStep(panel, "bunch", LocKey.KTR.ROYAL_GARDEN_INFO_3);
        info.done = panel.AddButton(ButtonStyle.Green, LocKey.KTR.CONTINUE);
    });

    /// <summary>
    /// Returns the picture rather than the row, so that a caller can lay something over it, as the
    /// second step does with its corners.
    /// </summary>
    static Picture AddStep(SceneObject panel, string picture, Wording text)
    {
        var row = SceneObject.ForInterface("Step", panel);
        row.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        row.StandInRow(Style.Gap);
        var shown = row.AddPicture(GardenPictures.Load(picture), PictureSize, PictureSize);
        row.AddText(Style.BodyText, text);
        return shown;
    }
}
