/*
 * Fills the panel for one picture and turns pages to its neighbors.
 * ConfigureWithResourceDefinition is the way in, for the first picture as for later ones: it
 * stores the definition, sets words and buttons in all layouts, then draws the picture for the
 * layout on display. Buttons and drags both end in ChangePage, which asks onChangePageCB for the
 * neighbor and configures the panel again. The texture belongs to this controller, which destroys
 * it before drawing another and when it is destroyed itself.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Puzzles;

/// <summary>Shows one picture large. A finished one can be taken as the background, the one in progress leads back to the cards.</summary>
public sealed class KTRPuzzleDetailController : PanelUI<KTRPuzzleDetailElements>
{
    /// <summary>
    /// Gives null where there is no page to turn to; the button for that direction is then disabled
    /// and a drag does nothing.
    /// </summary>
    public delegate KTRBackgroundDefinition? Neighbor(KTRBackgroundDefinition picture, bool pageForward);

    // In inches: how far the pointer goes in a moment, or in all, until that turns the page.
    const float changePuzzleDragThreshold = 40 / 160f, changePuzzleDragDistance = 75 / 160f;

    KTRBackgroundDefinition puzzleResourceDefinition = null!;
    Texture? texture;
    /// <summary>
    /// Size in pixels of the last drawing. Zero means that the picture has to be drawn anew,
    /// whatever the size.
    /// </summary>
    Vector2 drawnSize;
    bool changedPuzzleOnDrag;

    /// <summary>The player has taken the picture as the background.</summary>
    public Action? onPreviewSetCB { get; set; }

    /// <summary>Finds the picture before or after another one.</summary>
    public Neighbor onChangePageCB { get; set; } = static (_, _) => null;

    protected override IReadOnlyList<Template<KTRPuzzleDetailElements>> layoutPrefabs => PuzzleDetailView.All;

    static KTRPuzzleManager Puzzles => KTRPuzzleManager.instance;

    /// <summary>
    /// Resetting drawnSize matters when pages turn: the next picture mostly has the same size, and
    /// Draw would otherwise return early and leave the former one in place.
    /// </summary>
    public void ConfigureWithResourceDefinition(KTRBackgroundDefinition definition)
    {
        (puzzleResourceDefinition, drawnSize) = (definition, default);
        ForEachLayout(PrepareToDisplay);
        Draw();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        Draw();
    }

    protected override void OnDestroyed() => texture.OrNull()?.Destroy();

    protected override void Connect(KTRPuzzleDetailElements detail)
    {
        detail.backButton.Clicked.Add(Dismiss);
        detail.playButton.Clicked.Add(Play);
        detail.previewButton.Clicked.Add(Preview);
        detail.previousButton.Clicked.Add(() => ChangePage(forward: false));
        detail.nextButton.Clicked.Add(() => ChangePage(forward: true));
        detail.changePuzzleDraggableRegion.Dragged.Add(OnDrag);
        // Frees the next drag to turn a page again.
        detail.changePuzzleDraggableRegion.DragEnded.Add(_ => changedPuzzleOnDrag = false);
        Bind(detail.puzzleNotificationToggle, static () => Puzzles.puzzlePieceNotificationsEnabled, Puzzles.SetPuzzlePieceNotificationsEnabled);
    }

    void PrepareToDisplay(KTRPuzzleDetailElements detail)
    {
        var isInProgress = puzzleResourceDefinition.IsInProgress;
        var canAward = Puzzles.CanAwardNewPieceNow();
        detail.title.Text = KTRLocalization.Get(isInProgress ? LocKey.KTR.PUZZLE_IN_PROGRESS : LocKey.KTR.PUZZLE_COMPLETED);
        detail.puzzleTitleText.Text = isInProgress
            ? KTRLocalization.Get(LocKey.KTR.PUZZLE_NUM_PIECES_EARNED, puzzleResourceDefinition.currProgressAmount, puzzleResourceDefinition.fullProgressAmount)
            : KTRLocalization.Get(Puzzles.GetPuzzleDescriptorFromResourceId(puzzleResourceDefinition.UniqueId).puzzleDescription);
        detail.puzzleMainText.Text = KTRLocalization.Get(
            !isInProgress ? LocKey.KTR.PUZZLE_SET_AS_BACKGROUND_PROMPT
            : canAward ? LocKey.KTR.PUZZLE_AVAILABLE_MESSAGE
            : LocKey.KTR.PUZZLE_UNAVAILABLE_MESSAGE);
        // Just one of these three shows: the reminder toggle while the player waits for the next
        // piece, Play when a piece can be earned now, Preview when the picture is finished.
        detail.puzzleNotificationToggle.Object.Active = isInProgress && !canAward;
        detail.playButton.Object.Active = isInProgress && canAward;
        detail.previewButton.Object.Active = !isInProgress;
        detail.previousButton.Interactable = onChangePageCB(puzzleResourceDefinition, false) is not null;
        detail.nextButton.Interactable = onChangePageCB(puzzleResourceDefinition, true) is not null;
    }

    // Only what is seen: a picture takes a while.
    void Draw()
    {
        var detail = currentlyDisplayedElement;
        // Layout units times the canvas scale give pixels, so the picture is drawn as sharp as it
        // is shown. A side of 920 at a scale of 0.5 gives 460.
        var size = Vector2.Round(detail.puzzleImage.Rect.SizeOffset * KTRUIManager.instance.GetCanvasScaleFactor());
        if (size == drawnSize) return;

        drawnSize = size;
        texture.OrNull()?.Destroy();
        using var picture = new PuzzlePicture(Puzzles.GetPuzzleDescriptorFromResourceId(puzzleResourceDefinition.UniqueId), size);
        // An unfinished picture takes its pieces from the manager's current progress, which must
        // therefore exist whenever a definition is marked as in progress.
        detail.puzzleImage.Texture = texture = puzzleResourceDefinition.IsInProgress
            ? picture.DrawPieces(Puzzles.currPuzzleProgress!.completedPieceList)
            : picture.DrawWhole();
    }

    void ChangePage(bool forward)
    {
        if (onChangePageCB(puzzleResourceDefinition, forward) is not { } next) return;

        ConfigureWithResourceDefinition(next);
        KTRCoreAudioHooks.instance.windowInSound.Play();
    }

    // Once in each drag.
    void OnDrag(PointerEvent pointer)
    {
        // The limits are in inches, so a drag feels alike on any screen: at 160 dots per inch they
        // are 40 and 75 pixels, at 320 they are 80 and 150.
        var inch = KTRUtil.GetScreenDPI();
        var isFar = MathF.Abs(pointer.Step.X) >= changePuzzleDragThreshold * inch
            || MathF.Abs(pointer.PressPosition.X - pointer.Position.X) > changePuzzleDragDistance * inch;
        // A quick step or a long way is enough, but a step that goes more up or down than sideways
        // turns no page.
        if (changedPuzzleOnDrag || !isFar || MathF.Abs(pointer.Step.X) < MathF.Abs(pointer.Step.Y)) return;

        changedPuzzleOnDrag = true;
        // Dragging to the left pulls in the next picture, to the right the one before.
        ChangePage(forward: pointer.Position.X < pointer.PressPosition.X);
    }

    static void Play()
    {
        UIManager.instance.SoftenCut();
        UIManager.instance.DismissAllViewsImmediately();
        var logic = GameManager.instance.gameLogic;
        // A game under way is simply uncovered again; only without one are new cards dealt.
        if (logic.IsGameInProgress()) return;

        logic.SetLastKnownEntryPoint("None");
        logic.DealNewRandomGame();
    }

    /// <summary>
    /// The callback closes this panel first and then tells its owner, which can close in turn.
    /// </summary>
    void Preview() => UIManager.instance.PreviewPuzzle(puzzleResourceDefinition, () =>
    {
        Dismiss();
        onPreviewSetCB?.Invoke();
    });
}
