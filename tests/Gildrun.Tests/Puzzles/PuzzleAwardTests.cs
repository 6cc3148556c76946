/*
 * Checks the screen that shows a newly won puzzle piece, and the way from a won game over that
 * screen to the results. Show builds a picture with a given number of pieces missing, awards one
 * more and opens the screen with a callback that counts in timesDone. The tests then let time
 * pass, click, turn or close, and compare the count with what is still displayed. The game goes on
 * from that callback, so it must come once, or not at all after Cancel.
 */
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Puzzles;
using Gildrun.Screens;

namespace Gildrun.Tests.Puzzles;

public sealed class PuzzleAwardTests : IDisposable
{
    readonly GameStage stage = new(640, 400);
    KTRPuzzleViewController screen = null!;
    int timesDone;

    static UIManager Hud => UIManager.instance;

    KTRPuzzleViewElements Elements => screen.currentlyDisplayedElement;

    public void Dispose() => stage.Dispose();

    // The game waits for the end of it. A click, a turned window or a window that closes all others may come at any moment.
    [Theory]
    [InlineData("", 4)]
    [InlineData("0.2 click", 1.5)]
    [InlineData("0.2 click 0.1 click", 0.4)]
    [InlineData("1.8 click 0.1 click", 0.4)]
    [InlineData("1.2 turn 1 turn 0.6 turn", 2)]
    [InlineData("1.8 close all", 0.1)]
    public void A_piece_is_over_once_whatever_comes_meanwhile(string events, float secondsLeft)
    {
        Show(piecesLeft: 3);
        // Words run from left to right: a number lets that many seconds pass, and "close" does
        // nothing by itself, it only makes "close all" readable.
        foreach (var word in events.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "click") screen.AdvanceAnimation();
            else if (word == "turn") stage.Host.Turn();
            else if (word == "all") Hud.DismissAllViewsImmediately();
            else if (word != "close") stage.RunFor(float.Parse(word));
        }
        stage.RunFor(secondsLeft);
        // Looks at both, since the screen could be gone without a call or have called twice.
        Assert.Equal((1, false), (timesDone, Hud.IsViewDisplayed()));
    }

    [Fact]
    public void The_next_step_comes_while_the_piece_leaves()
    {
        Show(piecesLeft: 3);
        stage.RunUntil(() => timesDone == 1);
        // The callback comes before the screen has faded out, so the view is still displayed at
        // that moment.
        Assert.True(Hud.IsViewDisplayed());
    }

    [Fact]
    public void Another_deal_clears_it_away()
    {
        Show(piecesLeft: 3);
        stage.RunFor(1);
        // Cancel takes the screen away without the callback, since the deal that waited for it is
        // gone.
        screen.Cancel();
        stage.RunFor(4);
        Assert.Equal((0, false), (timesDone, Hud.IsViewDisplayed()));
    }

    [Fact]
    public void A_finished_picture_stays_until_the_player_takes_it_or_goes_on()
    {
        // The one missing piece is awarded at once, so the picture is complete. Clicks and Back
        // may hurry the animation but not close the screen.
        Show(piecesLeft: 1);
        screen.AdvanceAnimation();
        screen.AdvanceAnimation();
        Hud.OnAndroidBackButtonPressed();
        stage.RunFor(2);
        Assert.Equal((0, true), (timesDone, Elements.AreButtonsShown));

        Elements.previewButton.Clicked.Invoke();
        // This click comes while the preview is already opening and must not end the screen. Back
        // then closes just the preview, and the board is fully visible again.
        Elements.cancelButton.Clicked.Invoke();
        stage.RunFor(1);
        Hud.OnAndroidBackButtonPressed();
        stage.RunFor(1);
        Assert.Equal((0, true, 1f), (timesDone, Elements.AreButtonsShown, Elements.board.everything.Alpha));

        Elements.previewButton.Clicked.Invoke();
        stage.RunFor(1);
        // Setting the background in the preview also finishes the screen beneath, so the callback
        // comes now.
        Hud.GetShowingUI<KTRCustomizePreviewController>()!.onSetCB!();
        stage.RunFor(2);
        Assert.Equal((1, false, 1001), (timesDone, Hud.IsViewDisplayed(), GameManager.instance.gameLogic.currentBackground.UniqueId));
    }

    // Of a player who clicks all the time.
    [Theory]
    [InlineData(true, 3, 4)]
    [InlineData(false, 0.5, 1)]
    public void A_win_shows_its_piece_and_the_results_lead_to_the_picture(bool isFirst, float leastSeconds, float mostSeconds)
    {
        using var won = new GameStage(arguments: ["--last-pair"]);
        won.FinishDeal();
        if (!isFirst) KTRPuzzleManager.instance.AwardNewPieceIfPossible();
        // The piece awarded above uses up the current wait; a day later the win can bring the next
        // one.
        if (!isFirst) won.Host.Start = won.Host.Start.AddDays(1);
        var logic = GameManager.instance.gameLogic;
        // One click on this card wins the game.
        logic.HandleCardClicked(logic.playfield.tableaus[0].GetTopCard()!);
        var seconds = 0f;
        for (var i = 0; i < 800 && !Hud.IsShowingUI<KTRResultsController>(); i++)
        {
            won.RunFrame();
            Hud.OnAndroidBackButtonPressed();
            logic.OnTouchStarted(default);
            // Counts 0.05 seconds for each frame in which the piece is on screen. Even with
            // constant clicks the first piece stays 3 to 4 seconds, a later one 0.5 to 1.
            if (Hud.IsShowingUI<KTRPuzzleViewController>()) seconds += 0.05f;
        }
        Assert.InRange(seconds, leastSeconds, mostSeconds);
        won.RunFor(0.5f);
        var results = Hud.GetShowingUI<KTRResultsController>()!.currentlyDisplayedElement;
        Assert.StartsWith("Next puzzle piece in ", results.textCountdownTimer.Text);
        results.puzzlePieceButton.Clicked.Invoke();
        Assert.True(Hud.IsShowingUI<KTRPuzzleGalleryController>());
    }

    void Show(int piecesLeft)
    {
        stage.FinishDeal();
        var picture = new KTRPuzzleProgress();
        // Stops while piecesLeft pieces are missing; the award below adds one of them. So 3 leaves
        // two open and 1 completes the picture.
        picture.InitWithPuzzleDescriptor(KTRPuzzleManager.instance.puzzleDescriptors[0], setAllPiecesCompleted: false);
        while (picture.GetNumPiecesCompleted() < picture.puzzleShape.numPieces - piecesLeft) picture.AwardNewPiece();
        screen = Hud.ShowPuzzleView(new() { pieceAdded = true, pieceAddedIndex = picture.AwardNewPiece(), puzzleProgress = picture }, () => timesDone++);
    }
}
