/*
 * Builds the panel in which the player compares two crops of a photo and accepts or cancels.
 * AddPicture makes each crop as a button with a CroppedPhoto inside, and the template stores both
 * parts in the view for its user to fill.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>The photo as an upright window and as a wide one would show it.</summary>
static class CustomImagePreviewView
{
    const float CellPadding = 12;

    public static readonly Template<KTRCustomImagePreviewElements> Any = Template.For<KTRCustomImagePreviewElements>("Preview", static view =>
    {
        var panel = view.AddPanel(LocKey.KTR.CUSTOM_IMAGE_PREVIEW_TITLE, Style.ListWidth);
        panel.AddBody(LocKey.KTR.CUSTOM_IMAGE_PREVIEW_BODY);
        var pictures = panel.AddElement("Pictures", static made => made.StandInRow(Style.Gap, ChildAlignment.MiddleCenter));
        (view.portraitImageButton, view.portraitImage) = AddPicture(pictures);
        (view.landscapeImageButton, view.landscapeImage) = AddPicture(pictures);
        var buttons = panel.AddButtonRow();
        view.cancelButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        view.acceptButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.CUSTOMIZE_SET_BUTTON, Icons.Check);
    });

    static (KTRTMPButton, CroppedPhoto) AddPicture(SceneObject row)
    {
        // Filled by the callback below, so the tuple is right only because AddPressable runs that
        // callback before it returns.
        CroppedPhoto photo = null!;
        var button = row.AddPressable<KTRTMPButton>(Skin.Link, new(CellPadding), 0, (cell, _) =>
        {
            var frame = SceneObject.ForInterface("Frame", cell);
            frame.Add<Picture>(static ground => (ground.Color, ground.TakesHits) = (Style.Night, false));
            // CroppedPhoto places a picture that may be larger than its frame; the clip area cuts
            // off what sticks out.
            frame.Add<ClipArea>();
            photo = frame.Add<CroppedPhoto>();
            frame.AddCover("Corners", Frames.PictureCorners);
        });
        return (button, photo);
    }
}
