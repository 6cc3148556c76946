/*
 * Builds the jigsaw screen in two layouts from the same parts. Landscape puts name, thumbnails and
 * switch in a column on the left, loose pieces and puzzle box on the right; Portrait puts them in
 * bands above and below the board. The helpers store what they make in the screen's elements, so a
 * layout that leaves one out leaves its fields unset.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

static class JigsawBoardView
{
    /// <summary>
    /// Must match the number of toggles made in AddThumbnails.
    /// </summary>
    const int Thumbnails = 3;
    const float FrameWidth = 14;

    public static readonly Template<KTRJigsawScreenElements> Landscape = BoardView.For<KTRJigsawScreenElements>("Jigsaw", LayoutOrientations.Landscape, static screen =>
    {
        AddBoard(screen);
        SceneObject left = BoardView.AddColumn(screen.Object, Edge.Left), right = BoardView.AddColumn(screen.Object, Edge.Right);
        (screen.leftColumn, screen.rightColumn) = (left, right);
        BoardView.AddName(BoardView.AddBox(left), screen);
        AddThumbnails(BoardView.AddBox(left), screen, size: 184);
        AddSwitch(left, screen);
        // Three rows share 1000, about 333 each, close to the 330 of the single row in Portrait.
        AddHoldingArea(right, screen, rows: 3, height: 1000);
        screen.puzzleBox = PuzzleBox.AddTo(right);
    });

    public static readonly Template<KTRJigsawScreenElements> Portrait = BoardView.For<KTRJigsawScreenElements>("Jigsaw", LayoutOrientations.Portrait, static screen =>
    {
        AddBoard(screen);
        (screen.upperHeight, screen.lowerHeight) = (600, 680);
        // Only this layout sets the bands and their heights; Landscape sets the two columns
        // instead.
        var top = screen.upperBand = BoardView.AddBand(screen.Object, Edge.Top);
        BoardView.AddName(BoardView.AddBox(top), screen);
        // Thumbnails and switch share this row, below the box with the name.
        var second = BoardView.AddRow(top, "Second row");
        AddThumbnails(second, screen, size: 230);
        AddSwitch(second, screen);

        var bottom = screen.lowerBand = BoardView.AddBand(screen.Object, Edge.Bottom);
        var pieces = BoardView.AddRow(bottom, "Pieces");
        AddHoldingArea(pieces, screen, rows: 1, height: 330);
        screen.puzzleBox = PuzzleBox.AddTo(pieces);
    });

    static void AddBoard(KTRJigsawScreenElements screen)
    {
        var board = SceneObject.ForInterface("Board", screen.Object);
        board.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        // The negative insets let the frame reach 14 beyond the board on each side, so the board's
        // own rectangle stays the puzzle area.
        board.AddCover("Frame", Frames.PictureFrame, -FrameWidth, -FrameWidth, -FrameWidth, -FrameWidth);
        screen.puzzleAreaRect = board.Rect;
    }

    static void AddHoldingArea(SceneObject parent, KTRJigsawScreenElements screen, int rows, float height)
    {
        var area = SceneObject.ForInterface("Loose pieces", parent);
        // No width of its own, but a flexible one: the area takes the room that its neighbours
        // leave. The rows are only noted here for the screen.
        area.TakeSize(0, height).FlexibleWidth = 1;
        (screen.holdingAreaRect, screen.holdingAreaRows) = (area.Rect, rows);
    }

    static void AddSwitch(SceneObject parent, KTRJigsawScreenElements screen) =>
        screen.autoPlacementToggle = parent.AddToggleRow(LocKey.KTR.PUZZLE_EVENTS_AUTO_PLACEMENT);

    static void AddThumbnails(SceneObject parent, KTRJigsawScreenElements screen, float size) => screen.puzzleToggleGroup = parent.AddElement("Pictures", strip =>
    {
        strip.StandInRow(Style.Close);
        strip.Add<KTRToggleGroup>(group =>
        {
            group.leftEndToggle = KTRJigsawThumbnailToggle.AddTo(strip, size);
            group.middleToggle = KTRJigsawThumbnailToggle.AddTo(strip, size);
            group.rightEndToggle = KTRJigsawThumbnailToggle.AddTo(strip, size);
            // Called once all three toggles are set. The array holds three nulls, one entry for
            // each toggle, and the first is the one to start with.
            group.Populate(new string[Thumbnails], startingIndex: 0);
        });
    }).Get<KTRToggleGroup>()!;
}
