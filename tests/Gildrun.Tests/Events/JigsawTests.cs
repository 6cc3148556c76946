/*
 * Plays the jigsaw event in a running game, with pieces pressed at the pixels where they lie and
 * time run until they have landed. Open awards pieces and waits for the box, Finish places what
 * the holding area has, and Interrupt breaks off a flight in the way a test names. A piece is won,
 * moves to the holding area and is then completed, and the tests count these lists to find lost or
 * doubled ones. The merging tests build two weeks with Played instead and need no board.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

/// <summary>A week with pictures of 9, 16 and 25 pieces. A win brings two.</summary>
public sealed class JigsawTests : IDisposable
{
    GameStage stage = new(arguments: ["--show", "jigsaw", "--deal", "77"]);

    static KTRJigsawEventsManager Manager => KTRJigsawEventsManager.instance;
    static KTRJigsawEventInstance Week => Manager.activeEvent!;
    /// <summary>
    /// Looked up at each use, as the window may have been closed and shown again in between; it
    /// throws while the board isn't showing.
    /// </summary>
    static KTRJigsawScreenController Screen => UIManager.instance.GetShowingUI<KTRJigsawScreenController>()!;
    static KTRJigsawScreenElements Board => Screen.currentlyDisplayedElement;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("the window is resized")]
    [InlineData("the player leaves")]
    [InlineData("the game dies")]
    [InlineData("another window takes the place")]
    [InlineData("another window covers the board")]
    [InlineData("another device shares its pieces")]
    public void No_piece_is_lost_or_there_twice_whatever_ends_its_flight(string end)
    {
        Open(wins: 5);
        // The moments catch pieces at different stages of their way, all in one game, so damage
        // from one interruption would carry over to the next.
        foreach (var moment in (float[])[0.1f, 0.4f, 1.1f, 2.3f])
        {
            foreach (var piece in Week.GetPiecesInHoldingArea().Take(3).ToArray()) Press(piece);
            // The longer waits also flip automatic placement, so that pieces may be flying without
            // having been pressed.
            if (moment > 1) Board.autoPlacementToggle.IsOn = !Board.autoPlacementToggle.IsOn;
            stage.RunFor(moment);
            Interrupt(end);
            // Five wins bring ten pieces, and two were there from the beginning. The total shows a
            // lost piece, and the two checks below show one that is in two lists at once.
            Assert.Equal(12, Week.GetTotalNumPiecesAwarded());
            Assert.All(Week.puzzleData, static puzzle => Assert.Empty(puzzle.completedPieceList.Intersect(puzzle.pendingAwardedPieces)));
            Assert.Empty(Week.GetPiecesInHoldingArea().Intersect(Week.GetCurrentPuzzleData().completedPieceList));
        }
        stage.RunFor(6);
        // The board takes input again, and one of its buttons leads on.
        Board.playButton.Clicked.Invoke();
        stage.RunFor(6);
        // Either outcome is fine: the button has collected the picture or has left the board. Only
        // a board that does nothing fails.
        Assert.True(Week.currentPuzzleIndex == 1 || !Manager.IsPuzzleUIShowing());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_finished_picture_is_collected_once_and_the_next_one_lies_on_the_board(bool isResized)
    {
        Open(wins: 6);
        // One call places only what the box has brought so far, so it takes a second for all nine
        // pieces.
        Finish();
        Finish();
        // Placing the last piece gives neither the reward nor the next picture; that waits for the
        // button.
        Assert.Equal((0, 0), (Week.currentPuzzleIndex, Week.rewardsStatus.badgeStep));
        // Pressed three times without a frame between, which must still collect only once.
        for (var i = 0; i < 3; i++) Board.playButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        if (isResized) stage.Host.Resize(800, 1280);
        stage.RunFor(5);
        Assert.Equal((1, 1, true), (Week.currentPuzzleIndex, Week.rewardsStatus.badgeStep, Week.rewardsStatus.IsNewlyEarned()));
        Assert.True(Board.puzzleToggleGroup.GetToggleAtIndex(1)!.IsOn);
        // Twelve pieces won and two from the beginning make 14, and the first picture took nine.
        Assert.Equal(5, Week.GetPiecesInHoldingArea().Count());
    }

    [Fact]
    public void A_piece_flies_from_where_it_lies_though_another_picture_was_looked_at()
    {
        Open(wins: 6);
        Finish();
        Finish();
        Board.playButton.Clicked.Invoke();
        stage.RunFor(6);
        // Turns back to the finished picture while the pieces in the holding area belong to the
        // second.
        Board.puzzleToggleGroup.GetToggleAtIndex(0)!.OnPointerClick(new());
        stage.RunFrame();
        var (view, piece) = (Screen.jigsawProgressView, Week.GetPiecesInHoldingArea().First());
        // Taken before the press, because the press also switches the view back to the current
        // picture. A piece set down somewhere else by that switch would be far from here.
        var start = view.GetPieceObject(piece).Transform.Position;
        Press(piece);
        Assert.Equal((1, true), (view.displayingPuzzleIndex, view.IsFlying));
        Assert.InRange(Vector3.Distance(start, view.GetPieceObject(piece).Transform.Position), 0, 40);
    }

    [Fact]
    public void A_win_brings_pieces_which_its_button_counts_when_they_have_landed()
    {
        stage.Dispose();
        stage = new(arguments: ["--show", "jigsaw", "--last-pair"]);
        stage.RunFor(2);
        // The stage opens with the board, which has to go before the last pair can be played.
        Manager.DismissBoard(showEventsHub: false);
        stage.FinishDeal();
        KTRGoalsManager.instance.SetGoalAnimationsEnabled(false);
        Week.engagedWithEventStartedPrompt = true;
        Manager.HandleEventPuzzleViewed();

        GameManager.instance.gameLogic.HandleCardClicked(GameManager.instance.playfield.tableaus[0].GetTopCard()!);
        stage.RunUntil(static () => UIManager.instance.AreEarningsShown);
        // Two pieces from the beginning and two from the win. All four are awarded at once, but
        // the button leaves out those in flight until the earnings are gone.
        Assert.Equal((4, 2), (Week.GetTotalNumPiecesAwarded(), Week.GetPlayfieldButtonBadgeNumber()));
        stage.RunUntil(static () => !UIManager.instance.AreEarningsShown);
        Assert.Equal(4, Week.GetPlayfieldButtonBadgeNumber());
        stage.RunUntil(static () => UIManager.instance.IsShowingUI<KTRResultsController>());
        var results = UIManager.instance.GetShowingUI<KTRResultsController>()!;
        Assert.NotNull(results.Object.GetInChildren<KTRJigsawResultsDisplay>());
        // The piece of the day would have one wait for the next.
        Assert.False(results.currentlyDisplayedElement.textCountdownTimer.Object.Active);
    }

    [Fact]
    public void The_last_picture_of_a_week_leads_to_the_shelf()
    {
        var listener = Listener.Begin();
        Open(wins: 25);
        for (var picture = 0; picture < 3; picture++)
        {
            // Five rounds are enough for the picture of 25 pieces. A round that finds the holding
            // area empty presses nothing and only lets time pass.
            for (var box = 0; box < 5; box++) Finish();
            Board.playButton.Clicked.Invoke();
            stage.RunFor(6);
        }
        Assert.True(Week.IsEventCompleted() && !Manager.IsPuzzleUIShowing() && UIManager.instance.IsShowingUI<KTREventsRewardCollectionController>());
        Assert.Equal((3, 0), (Week.rewardsStatus.badgeStep, Week.GetPlayfieldButtonBadgeNumber()));
        Assert.Equal(1, listener.Count(KTRCoreAudioHooks.instance.jigsawPieceVeryLastPiecePlaced));
        Manager.OnDealComplete();
        // With the whole week complete, another win has no piece to announce.
        Assert.Empty(Manager.piecesPendingNotification);
    }

    [Fact]
    public void A_week_that_ends_under_the_player_gives_the_pictures_of_which_all_pieces_were_won()
    {
        Open(wins: 12);
        Press(Week.GetPiecesInHoldingArea().First());
        // Kept for the comparison of identifiers, since Week is the next event after the jump.
        var ended = Week;
        stage.Host.Start += TimeSpan.FromDays(7);
        stage.RunFor(1.5f);
        Assert.False(Manager.IsPuzzleUIShowing());
        Assert.NotEqual(ended.eventDefinitionId, Week.eventDefinitionId);
        var record = Assert.IsType<KTRJigsawEventArchive>(Assert.Single(Manager.eventArchiveCollection.GetEventArchives()));
        // 24 pieces won and two from the beginning make 26. The pictures of 9 and 16 take 25 of
        // them, so two count as earned although only the one pressed piece had been placed.
        Assert.Equal((2, 1), (record.rewardsStatusTyped.badgeStep, record.rewardsStatusTyped.totalPuzzlePiecesCompleted));
    }

    [Fact]
    public void The_key_leaves_the_board_only_when_nothing_has_to_be_seen()
    {
        Open(wins: 1);
        Press(Week.GetPiecesInHoldingArea().First());
        Board.autoPlacementToggle.IsOn = true;
        stage.RunFrame();
        // The key counts as handled both times, so its result does not tell whether the board has
        // closed. During the flight the board must stay, and after it the same key leaves.
        Assert.True(UIManager.instance.OnAndroidBackButtonPressed());
        stage.RunFor(3);
        Assert.True(Manager.IsPuzzleUIShowing());
        Assert.True(UIManager.instance.OnAndroidBackButtonPressed());
        stage.RunFor(1);
        Assert.False(Manager.IsPuzzleUIShowing());
    }

    // Of the nine of the first picture.
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_player_with_many_pieces_to_place_is_reminded_when_a_deal_lies_on_the_table(int pieces, bool isReminded)
    {
        stage.RunFor(2);
        Manager.DismissBoard(showEventsHub: false);
        Manager.HandleEventPuzzleViewed();
        Manager.hasSeenEarnedPieceAnimation = true;
        // Two pieces are there already, so only the rest is awarded; for a total of two that is
        // none.
        Week.AwardNewPieces(pieces - 2);
        stage.RunFor(1);
        GameManager.instance.gameLogic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, 77);
        stage.FinishDeal();
        // The number of the deal may be told first.
        var wasReminded = false;
        // Looks every half second for five seconds and remembers any hit, as a message may have
        // come and gone by the end.
        for (var time = 0f; time < 5; time += 0.5f)
        {
            stage.RunFor(0.5f);
            wasReminded |= UIManager.instance.toastManager is { IsShowing: true, IsAboveTable: false };
        }
        Assert.Equal(isReminded, wasReminded);
    }

    [Fact]
    public void Support_gives_back_weeks_with_all_their_pictures()
    {
        Assert.True(Manager.HandleMultiRestoreParameters(new Dictionary<string, string> { ["jigsaw"] = "2" }));
        // Two weeks of three pictures each, and two times 9 + 16 + 25 pieces.
        Assert.Equal((2, 6, 100), (Manager.GetNumRewardsEarned(), Manager.GetNumPuzzlesCompleted(), Manager.GetTotalNumPiecesCollected()));
    }

    // Of 50 pieces two are there from the beginning. The first of a picture is from its middle.
    [Fact]
    public void Pieces_that_a_picture_does_not_need_are_for_the_next_one()
    {
        // Index 4 is the centre of the 3 by 3 picture.
        Assert.Contains(4, Week.puzzleData[0].pendingAwardedPieces);
        // The first picture lacks 9 - 2 = 7 pieces, so the other three of the ten go to the
        // second.
        Assert.Equal([(0, 7), (1, 3)], Week.AwardNewPieces(10).CountBy(static piece => piece.Puzzle).Select(static puzzle => (puzzle.Key, puzzle.Value)));
        Assert.True(Week.puzzleData[1].shape.IsInterior(Week.puzzleData[1].pendingAwardedPieces[0]));
        // 50 - 2 - 10 = 38 are left to win, so a request for 100 is cut down to that, and the list
        // returned holds only what was really given.
        Assert.Equal(38, Week.AwardNewPieces(100).Count);
        Assert.Equal(0, Manager.GetNumExtraPiecesToAward());
    }

    // Pieces placed and won, here and there: those that are further have the board, and none is lost.
    [Theory]
    [InlineData(3, 6, 5, 9, 5, 9)]
    [InlineData(5, 6, 3, 9, 5, 9)]
    [InlineData(9, 12, 4, 5, 9, 12)]
    public void Two_devices_lose_no_piece_and_count_none_twice(int placed, int won, int theirPlaced, int theirWon, int thenPlaced, int thenWon)
    {
        var (own, theirs) = (Played(placed, won), Played(theirPlaced, theirWon));
        own.MergeWith(theirs);
        // The larger number wins for each of the two counts on its own. In the second case the
        // five placed come from here and the nine won from there; sums would give 8 and 15.
        Assert.Equal((thenPlaced, thenWon), (own.GetTotalCompletedPieces(), own.GetTotalNumPiecesAwarded()));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(100, true)]
    public void More_pieces_are_offered_until_another_device_has_won_the_last_ones(int wonElsewhere, bool leadsOn)
    {
        stage.RunFor(1);
        UIManager.instance.DismissAllViewsImmediately();
        var isBoardAskedFor = false;
        Manager.ShowExtraPiecesPopup(() => isBoardAskedFor = true);
        stage.RunFor(1);
        // Three more leave the week with pieces to win, so the offer stays. A hundred exhaust it,
        // and then the box has to close and call back for the board. Share makes the change arrive
        // through a merge.
        Week.AwardNewPieces(wonElsewhere);
        Share();
        stage.RunFor(1);
        Assert.Equal((leadsOn, !leadsOn), (isBoardAskedFor, UIManager.instance.IsShowingUI<KTRMessageBoxController>()));
    }

    // Of two neighbours with one number, the second would be lost.
    [Fact]
    public void Each_week_has_its_event_also_about_the_turn_of_the_year()
    {
        stage.Dispose();
        stage = new(new DateTime(2028, 12, 20), 320, 200, "--show", "jigsaw");
        for (var week = 0; week < 5; week++)
        {
            // Runs before each jump, so that the event of the current week has begun and can be
            // archived when it is over.
            stage.RunFor(1.2f);
            stage.Host.Start += TimeSpan.FromDays(7);
        }
        // Once more after the last jump, or the fifth week would not be in the archive yet.
        stage.RunFor(1.2f);
        Assert.Equal(5, Manager.eventArchiveCollection.GetEventArchives().Count(static past => past.startTime.Year >= 2028));
    }

    static KTRJigsawEventInstance Played(int placed, int won)
    {
        var week = new KTRJigsawEventInstance(Week.eventDefinition!);
        // Pictures of 9 and 16 pieces, with the given number awarded in total. No more can be
        // placed than were won: the holding area would stay empty and First would throw.
        week.HandleEventStarted([new(new(3, 3)), new(new(4, 4))], piecesToAward: won);
        while (week.GetTotalCompletedPieces() < placed)
        {
            // The holding area is filled only when it is empty, so pieces move over in batches as
            // they do on the board.
            if (!week.GetPiecesInHoldingArea().Any()) week.TransferPiecesToHoldingArea();
            week.PlacePieceByPuzzleIndex(week.GetPiecesInHoldingArea().First());
        }
        return week;
    }

    void Open(int wins)
    {
        Week.AwardNewPieces(2 * wins);
        stage.RunFor(1);
        // Explains the board, and the box comes then.
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(6);
    }

    void Finish()
    {
        // The pieces are copied before the first press, since each press changes the holding area.
        // What arrives during the wait is left for the next call.
        foreach (var piece in Week.GetPiecesInHoldingArea().ToArray()) Press(piece);
        stage.RunFor(4);
    }

    void Press(int piece)
    {
        var board = Screen.jigsawProgressView;
        // Aims at where the piece is drawn now, so the press takes the same way through camera and
        // input as a player's.
        var point = board.puzzleCamera.WorldToScreen(board.GetPieceObject(piece).Transform.Position);
        stage.Host.Send(HostEvent.Move(point.X, point.Y), HostEvent.Press, HostEvent.Release);
        stage.RunFrame(0.01f);
    }

    /// <summary>
    /// Leaves the board showing whichever way is chosen. The first three return early because the
    /// board stays open under them; the others close it, so it is shown again at the end.
    /// </summary>
    void Interrupt(string end)
    {
        if (end == "the window is resized")
        {
            // Swaps the sides, so each further call turns the window back.
            stage.Host.Resize(stage.Host.Height, stage.Host.Width);
            stage.RunFrame();
            return;
        }
        if (end == "another window covers the board")
        {
            var cover = UIManager.instance.InstantiateMultiLayoutUI<KTRTextScrollViewController>();
            UIManager.instance.ShowView(cover);
            stage.RunFor(1);
            UIManager.instance.DismissView(cover);
            stage.RunFor(1);
            return;
        }
        if (end == "another device shares its pieces")
        {
            Share();
            return;
        }
        if (end == "the player leaves") Manager.DismissBoard(showEventsHub: false);
        else if (end == "another window takes the place") UIManager.instance.DismissAllViewsImmediately();
        else Restart();
        stage.RunFor(1);
        Manager.ShowPuzzleUI("Test");
        stage.RunFor(0.5f);
    }

    static void Share()
    {
        using var theirs = new KTRDictionaryStorage();
        Manager.SaveMyData(theirs);
        // Merges the event with a copy of itself. Nothing new is in it, so any count that grows
        // has taken the same pieces twice.
        Manager.MergeNewDataFromCloud(theirs, theirs);
    }

    void Restart()
    {
        stage.Dispose();
        // Same arguments but a returning player, so the saved week is found again.
        stage = new(isNewPlayer: false, arguments: ["--show", "jigsaw", "--deal", "77"]);
    }
}
