/*
 * Builds the screen on which the player moves and turns a photo behind a fixed frame. A ground
 * covers the window and carries the stage, which holds the frame; help and buttons are added
 * afterwards and so lie above. The frame does not clip its photo: four shades around it darken the
 * rest instead. The parts are stored in the view, for its user to place and fill.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>The photo fills the window; all but what lies within the frame is dark.</summary>
static class CustomImageRepositionerView
{
    const float ButtonsWidth = 1640, FromBelow = 150, ButtonsHeight = 300;
    const float HelpWidth = 1500, HelpFromAbove = 180;
    const float FrameOutset = 12;
    // Beyond every window.
    const float Far = 5000;

    public static readonly Template<KTRCustomImageRepositionerElements> Any = Template.For<KTRCustomImageRepositionerElements>("Reposition", static view =>
    {
        (view.isCovering, view.presentationParams) = (true, Presentations.Cover);
        var ground = view.Object.AddCover("Ground", null);
        (ground.Color, ground.TakesHits) = (Style.Night, true);
        view.customImage = ground.Object.Add<KTRCustomImageView>();
        var stage = SceneObject.ForInterface("Stage", ground.Object);
        // ButtonsHeight keeps the stage, and with it the frame, clear of the buttons at the foot
        // of the window.
        stage.Rect.Fill(Style.ScreenMargin, ButtonsHeight, Style.ScreenMargin, Style.ScreenMargin);
        view.stage = stage.Rect;
        view.frame = stage.AddElement("Frame", static frame =>
        {
            frame.Add<CroppedPhoto>();
            // The shades at the left and right also reach 2500 beyond the top and bottom, as their
            // height is that of the frame plus Far. For a frame of 1000 x 800 each is 5000 x 5800.
            AddShade(frame, new(0, 0), new(0, 1), new(1, 0.5f), new(Far, Far));
            AddShade(frame, new(1, 0), new(1, 1), new(0, 0.5f), new(Far, Far));
            // The shades below and above are only as wide as the frame, so they fill the gap
            // between the side ones without overlapping them.
            AddShade(frame, new(0, 0), new(1, 0), new(0.5f, 1), new(0, Far));
            AddShade(frame, new(0, 1), new(1, 1), new(0.5f, 0), new(0, Far));
            frame.AddCover("Line", Frames.Chosen, -FrameOutset, -FrameOutset, -FrameOutset, -FrameOutset);
        }).Get<CroppedPhoto>()!;

        AddHelp(view);
        var buttons = view.Object.AddButtonRow();
        // With both anchors on one point, SizeOffset is the whole size and not an addition to that
        // of the window.
        buttons.Rect.AnchorMin = buttons.Rect.AnchorMax = new(0.5f, 0);
        (buttons.Rect.SizeOffset, buttons.Rect.AnchoredPosition) = (new(ButtonsWidth, Style.ButtonHeight), new(0, FromBelow));
        view.cancelButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        view.rotateButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CUSTOM_IMAGE_ROTATE_BUTTON, Icons.Turn);
        view.doneButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });

    static void AddShade(SceneObject frame, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 size)
    {
        var shade = frame.AddCover("Shade", null);
        shade.Color = Style.Dim;
        (shade.Rect.AnchorMin, shade.Rect.AnchorMax, shade.Rect.Pivot) = (anchorMin, anchorMax, pivot);
        (shade.Rect.SizeOffset, shade.Rect.AnchoredPosition) = (size, default);
    }

    static void AddHelp(KTRCustomImageRepositionerElements view)
    {
        var help = SceneObject.ForInterface("Help", view.Object);
        help.Rect.AnchorMin = help.Rect.AnchorMax = new(0.5f, 1);
        (help.Rect.SizeOffset, help.Rect.AnchoredPosition) = (new(HelpWidth, Style.ButtonHeight * 1.2f), new(0, -HelpFromAbove));
        // Takes no hits, so a touch on the help reaches what lies beneath it.
        help.Add<Picture>(static panel => (panel.Sprite, panel.TakesHits) = (Frames.Toast, false));
        help.StandInColumn(0, ChildAlignment.MiddleCenter).Padding = new(Style.Wide, 0, Style.Wide, 0);
        help.AddBody(LocKey.KTR.CUSTOM_IMAGE_REPOSITION_HELP, Style.Ivory);
        // Sits on the help object itself, so it governs the panel and its text together.
        view.ftueView = help.Add<Group>();
    }
}
