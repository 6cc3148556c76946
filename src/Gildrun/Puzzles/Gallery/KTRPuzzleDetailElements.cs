using Gildrun.Ui;

namespace Gildrun.Puzzles;

public sealed class KTRPuzzleDetailElements : PanelElements
{
    public Picture puzzleImage = null!;

    /// <summary>The name of the picture, or how many pieces there are.</summary>
    public Label puzzleTitleText = null!;
    public Label puzzleMainText = null!;
    public KTRToggle puzzleNotificationToggle = null!;
    public KTRTMPButton backButton = null!;
    public KTRTMPButton playButton = null!;
    public KTRTMPButton previewButton = null!;

    /// <summary>To the pictures beside this one. Dragging the picture leads there, too.</summary>
    public KTRTMPButton previousButton = null!, nextButton = null!;
    public PointerTrigger changePuzzleDraggableRegion = null!;
}
