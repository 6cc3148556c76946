/*
 * Lists the pictures of the gallery and opens one when it is clicked. ViewWillBeShown marks the
 * shared background definitions through MarkPictures, builds an item for each in every layout,
 * then draws the picture in progress from its pieces. The items read those marks, so marking comes
 * first, and ViewWasDismissed takes the marks away again. A new screen size only sets isOutdated,
 * and DoUpdate redraws later. A click shows a message for a locked picture and the detail panel
 * for others, with HandleItemChanged finding the neighbors there.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Puzzles;

/// <summary>All pictures that the player has finished, the one in progress before them, and the next one to come.</summary>
public sealed class KTRPuzzleGalleryController : PanelUI<KTRPuzzleGalleryElements>
{
    /// <summary>
    /// In the order of the items in activeViews, so index 0 means the same picture in both. The one
    /// in progress, if any, comes first.
    /// </summary>
    readonly List<KTRBackgroundDefinition> shown = [];
    /// <summary>
    /// Shared by the first item of all layouts and destroyed here, not by the items.
    /// </summary>
    Texture? inProgressPuzzleTexture;
    bool isOutdated;

    protected override IReadOnlyList<Template<KTRPuzzleGalleryElements>> layoutPrefabs => [PuzzleGalleryView.Any];

    static KTRPuzzleManager Puzzles => KTRPuzzleManager.instance;

    public override void ViewWillBeShown()
    {
        MarkPictures();
        ForEachLayout(gallery =>
        {
            gallery.inProgressText.Text = Puzzles.HasIncompletePuzzles()
                ? KTRLocalization.Get(LocKey.KTR.PUZZLE_NUM_UNLOCKED, Puzzles.numPuzzlesCompleted, Puzzles.GetNumPuzzles())
                : KTRLocalization.Get(LocKey.KTR.PUZZLE_ALL_UNLOCKED);
            gallery.FitTo(shown.Count);
            foreach (var picture in shown)
            {
                var item = PuzzleGalleryView.AddItem(gallery.optionsLayout, picture);
                item.itemClicked = _ => HandleItemSelected(picture);
                gallery.activeViews.Add(item);
            }
        });
        DrawPictureInProgress();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Several changes of size before the next update thus cost one redraw.
        isOutdated = true;
    }

    public override void DoUpdate(Core.KTRTimeVals timeVals)
    {
        if (!isOutdated || !IsLive) return;

        isOutdated = false;
        foreach (var item in currentlyDisplayedElement.activeViews) item.pictures[0].Draw();
        DrawPictureInProgress();
    }

    public override void ViewWasDismissed()
    {
        // The definitions outlive this panel and are used elsewhere too, so the marks must not
        // stay on them.
        foreach (var picture in shown) picture.IsPuzzleGalleryPuzzle = picture.IsInProgress = picture.IsLocked = false;
        base.ViewWasDismissed();
    }

    protected override void OnDestroyed() => inProgressPuzzleTexture.OrNull()?.Destroy();

    /// <summary>The items show what stands in the looks themselves, as those of the picker do.</summary>
    void MarkPictures()
    {
        // One that has no piece yet is still to come.
        var current = Puzzles.currPuzzleProgress;
        // Without any progress the comparison with null is false, just as with zero pieces.
        var isBegun = current?.GetNumPiecesCompleted() > 0;
        var inProgress = isBegun ? Puzzles.GetCustomizationIDForInProgressPuzzle() : -1;
        // With no piece yet, the current picture itself is the one to come and is shown locked.
        // After its first piece it moves to the front, and the picture after it is locked instead.
        var next = isBegun ? Puzzles.GetCustomizationIDForNextPuzzle() : Puzzles.GetCustomizationIDForInProgressPuzzle();
        foreach (var picture in GameManager.instance.gameLogic.playCustomizationOptions.backgrounds.Where(static look => look.IsPuzzleUnlockOption))
        {
            (picture.IsInProgress, picture.IsLocked) = (picture.UniqueId == inProgress, picture.UniqueId == next);
            // Leaves out pictures that are neither finished nor next, so the player does not see
            // how the rest look.
            if (!picture.IsInProgress && !picture.IsLocked && !picture.IsActive) continue;

            picture.IsPuzzleGalleryPuzzle = true;
            if (picture.IsInProgress) (picture.currProgressAmount, picture.fullProgressAmount) = (current!.GetNumPiecesCompleted(), current.puzzleShape.numPieces);
            shown.Insert(picture.IsInProgress ? 0 : shown.Count, picture);
        }
    }

    void DrawPictureInProgress()
    {
        // Also covers an empty list. Past this line, item 0 is sure to be the picture in progress.
        if (shown is not [{ IsInProgress: true }, ..]) return;

        var item = currentlyDisplayedElement.activeViews[0];
        // Measured in the layout on display, though the texture then goes to all layouts.
        var size = Vector2.Round(item.pictures[0].Rect.SizeOffset * KTRUIManager.instance.GetCanvasScaleFactor());
        var former = inProgressPuzzleTexture;
        using var picture = new PuzzlePicture(Puzzles.currPuzzleProgress!.puzzleDescriptor, size);
        inProgressPuzzleTexture = picture.DrawPieces(Puzzles.currPuzzleProgress.completedPieceList);
        ForEachLayout(gallery => gallery.activeViews[0].ReplaceImageTexture(inProgressPuzzleTexture, alsoResetUvs: true));
        // Only now, when no item shows the former texture any more.
        former.OrNull()?.Destroy();
    }

    void HandleItemSelected(KTRBackgroundDefinition picture)
    {
        if (picture.IsLocked)
        {
            UIManager.instance.CreateMessageBox()
                .SetTitle(LocKey.KTR.PUZZLE_IS_LOCKED)
                .SetMainText(LocKey.KTR.PUZZLE_CONTINUE_PLAYING)
                .SetImage(KTRPuzzleManager.MessageBoxPicture)
                .SetButton2(LocKey.KTR.CLOSE)
                .Show();
        }
        else UIManager.instance.ShowPuzzleGalleryDetail(picture, Dismiss, HandleItemChanged);
    }

    /// <summary>The picture beside another one, unless that is still to come.</summary>
    KTRBackgroundDefinition? HandleItemChanged(KTRBackgroundDefinition current, bool pageForward) =>
        shown.ElementAtOrDefault(shown.IndexOf(current) + (pageForward ? 1 : -1)) is { IsLocked: false } next ? next : null;
}
