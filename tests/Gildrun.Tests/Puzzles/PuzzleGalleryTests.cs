/*
 * Checks the puzzle gallery and the detail pages behind it. Open restores a number of finished
 * pictures, may add a piece of the next one and then shows the gallery. The tests read the items
 * in the order shown, page through the details, and set a picture as background from the preview.
 * Ids of pictures start at 1001, so 1002 is the second one.
 */
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Puzzles;
using Gildrun.Screens;

namespace Gildrun.Tests.Puzzles;

public sealed class PuzzleGalleryTests : IDisposable
{
    readonly GameStage stage = new();

    static KTRPuzzleManager Puzzles => KTRPuzzleManager.instance;
    static UIManager Hud => UIManager.instance;
    static KTRPuzzleGalleryElements Gallery => Hud.GetShowingUI<KTRPuzzleGalleryController>()!.currentlyDisplayedElement;
    static KTRPuzzleDetailElements Detail => Hud.GetShowingUI<KTRPuzzleDetailController>()!.currentlyDisplayedElement;

    public void Dispose() => stage.Dispose();

    // By the numbers of the pictures: the one with pieces is marked by + and stands first, the one to come by a lock.
    [Theory]
    [InlineData(0, false, "1+ 2x")]
    [InlineData(2, false, "1 2 3x")]
    [InlineData(2, true, "3+ 1 2 4x")]
    [InlineData(19, true, "20+ 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19")]
    [InlineData(20, false, "1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19 20")]
    public void The_gallery_shows_what_the_player_has_and_what_comes_next(int finished, bool hasPiece, string expected)
    {
        Open(finished, hasPiece);
        // With nothing finished the first picture counts as in progress even without a piece. With
        // 19 finished and a piece of the twentieth, or with all 20 finished, no picture is left to
        // show as locked.
        Assert.Equal(expected, string.Join(' ', Gallery.activeViews.Select(static item =>
            $"{item.Model.UniqueId - 1000}{(item.Model.IsInProgress ? "+" : item.Model.IsLocked ? "x" : "")}")));

        Hud.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        // Else the player could not choose them as backgrounds.
        Assert.DoesNotContain(GameManager.instance.gameLogic.playCustomizationOptions.backgrounds, static look => look.IsLocked || look.IsInProgress);
    }

    [Fact]
    public void Pages_lead_from_one_picture_to_the_next_but_not_to_one_that_is_still_to_come()
    {
        Open(finished: 2, hasPiece: true);
        // The order is 3, 1, 2 and the locked 4, so the first item is the picture in progress and
        // has no page before it.
        Gallery.activeViews[0].itemClicked!(Gallery.activeViews[0]);
        stage.RunFor(0.5f);
        Assert.Equal(("Picture in progress", "1 of 16 pieces"), (Detail.title.Text, Detail.puzzleTitleText.Text));
        Assert.False(Detail.previousButton.Interactable);

        // It stays under the pointer, though this page says more than the others.
        var place = Detail.nextButton.Transform.Position;
        Detail.nextButton.Clicked.Invoke();
        stage.RunFrame();
        Assert.Equal(place, Detail.nextButton.Transform.Position);

        Detail.nextButton.Clicked.Invoke();
        // The first two steps led to pictures 1 and 2. This one would lead to the locked picture
        // and must stay on 2.
        Detail.nextButton.Clicked.Invoke();
        Assert.Equal(("Evening at the harbour", false), (Detail.puzzleTitleText.Text, Detail.nextButton.Interactable));

        Detail.previewButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        // The preview is left once with Back and opened again, to show that the page beneath still
        // works.
        Hud.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        Detail.previewButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Hud.GetShowingUI<KTRCustomizePreviewController>()!.onSetCB!();
        stage.RunFor(1);
        // Setting the background closes the preview, the page and the gallery together.
        Assert.Equal((1002, false), (GameManager.instance.gameLogic.currentBackground.UniqueId, Hud.IsViewDisplayed()));
    }

    void Open(int finished, bool hasPiece)
    {
        stage.FinishDeal();
        // Goes through the restore link with a matching checksum, which finishes that many
        // pictures at once. For 0 it is skipped and the player stays new.
        if (finished > 0) Puzzles.AttemptPuzzleRestoreFromUrl($"{finished}", KTRUtil.CalcMD5($"{finished}9d41ce07b6a35f"));
        // Comes after the restore, so the piece goes to the first picture that is not finished.
        if (hasPiece) Puzzles.AwardNewPieceIfPossible();
        Hud.ShowPuzzleGallery("");
        // Lets the gallery finish opening before a test reads or clicks it.
        stage.RunFor(0.5f);
    }
}
