/*
 * Builds the panel for one picture, once for landscape and once for portrait. Make sets the same
 * parts in both; only the side of the square picture differs. Words, toggle and all buttons are
 * made here, and KTRPuzzleDetailController decides which of them show for a finished or an
 * unfinished picture.
 */
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Puzzles;

/// <summary>One picture as large as the window allows.</summary>
static class PuzzleDetailView
{
    const float FrameWidth = 14;

    public static readonly Template<KTRPuzzleDetailElements>[] All = [Make(LayoutOrientations.Landscape, 920), Make(LayoutOrientations.Portrait, 1340)];

    static Template<KTRPuzzleDetailElements> Make(LayoutOrientations orientation, float side) => Template.For<KTRPuzzleDetailElements>("Puzzle", detail =>
    {
        // Tells for which orientation this layout is meant, so that the two can be told apart.
        detail.layoutType = new(orientation: orientation);
        var panel = detail.AddPanel("", Style.ListWidth + 2 * Style.PanelPadding);
        detail.puzzleImage = panel.AddPicture(null, side, side);
        // The trigger for dragging sits on the picture itself and gets no pointer events unless
        // the picture takes hits.
        detail.puzzleImage.TakesHits = true;
        // The negative insets let the frame reach 14 units beyond the picture instead of covering
        // its edge.
        detail.puzzleImage.Object.AddCover("Frame", Frames.PictureFrame, -FrameWidth, -FrameWidth, -FrameWidth, -FrameWidth);
        detail.changePuzzleDraggableRegion = detail.puzzleImage.Object.Add<PointerTrigger>();
        // In the middle of the window, however high the panel is: so they stay under the pointer from page to page.
        detail.previousButton = panel.AddPinnedButton(Icons.Back, new(0, 0.5f), new(Panels.CloseInset, 0));
        detail.nextButton = panel.AddPinnedButton(Icons.Forward, new(1, 0.5f), new(-Panels.CloseInset, 0));

        var words = panel.AddColumn(Style.Tight);
        detail.puzzleTitleText = words.AddText(Style.SectionText with { Align = TextAlign.Center }, "", Style.GoldInk);
        detail.puzzleMainText = words.AddBody("");
        detail.puzzleNotificationToggle = panel.AddToggleRow(LocKey.KTR.PUZZLE_PIECE_NOTIFICATION_SETTING, Icons.Bell, KTRNotificationManager.switchNote);
        var buttons = panel.AddButtonRow();
        detail.backButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.BACK);
        detail.playButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.PLAY, Icons.Play);
        detail.previewButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.PREVIEW, Icons.Photo);
    });
}
