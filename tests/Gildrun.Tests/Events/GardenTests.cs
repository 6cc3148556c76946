/*
 * Plays the garden event in a running game: clicks are sent to the host at the pixels where the
 * cells are drawn, and simulated time is run until their effects are due. Open gives cans and
 * shows the screen, Finish clicks the flowers, and Restart closes the game and starts it again for
 * the same player. The static properties look up the current singletons at each use, so they
 * follow a restart or a change of week. A test that needs the old week must keep it in a variable
 * first.
 */
using Gildrun.CardGame;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.MiniGames;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Tests.Events;

public sealed class GardenTests : IDisposable
{
    /// <summary>
    /// Not readonly, because Restart and one of the tests dispose it and put another stage in its
    /// place.
    /// </summary>
    GameStage stage = new(arguments: ["--deal", "77"]);

    static KTRRoyalGardenEventsManager Manager => KTRRoyalGardenEventsManager.instance;
    static KTRRoyalGardenEventInstance Week => Manager.activeEvent!;
    static KTRRoyalGardenMiniGameData Garden => Week.gardenGameData;
    static KTRCardStack Table => GameManager.instance.playfield.tableaus[0];
    /// <summary>
    /// Can be read only while the garden is the active mini game; before Open, or after the window
    /// is gone, the lookup throws.
    /// </summary>
    static KTRRoyalGardenScreen Screen => ((KTRRoyalGardenMiniGame)KTRMiniGameManager.instance.activeGame!).gameScreen!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void However_fast_the_clicks_come_only_new_ground_costs_a_can()
    {
        Open(cans: 12);
        var cells = Garden.AllCells.Take(15).ToArray();
        // Each cell is clicked twice in a row. With 12 cans for 15 cells, exactly 12 must be open
        // in the end: a can lost to a second click would leave fewer.
        foreach (var cell in cells.SelectMany(static cell => new[] { cell, cell })) Click(cell);
        stage.RunFor(1);
        Assert.Equal((0, 12), (Week.unusedWateringCans, Garden.AllCells.Count(static cell => Garden.revealedSpots[cell])));

        Week.AwardWateringCans(1);
        UIManager.instance.ShowSettingsMenu();
        // The last cell is still covered and there is a can for it, so only the menu lying above
        // the garden can keep the click from spending it.
        Click(cells[^1]);
        stage.RunFor(0.2f);
        Assert.Equal(1, Week.unusedWateringCans);
    }

    [Theory]
    [InlineData("the window is closed")]
    [InlineData("the week ends")]
    [InlineData("another event takes the window")]
    public void A_garden_is_finished_with_its_last_flower_whatever_ends_the_celebration(string end)
    {
        Open(cans: 100);
        Finish();
        // Kept here because Week is another event once the seven days have passed.
        var played = Week;
        // Long enough for the last flower to be done, and short enough to be still in the
        // celebration.
        stage.RunFor(1.5f);
        if (end == "the week ends") stage.Host.Start += TimeSpan.FromDays(7);
        else if (end == "the window is closed") Restart();
        else UIManager.instance.DismissAllViewsImmediately();
        stage.RunFor(2);

        Assert.False(Manager.IsRoyalGardenGameInProgress());
        Assert.True(GameManager.instance.playfield.Object.Active);
        if (end == "the week ends")
        {
            // The new week has a garden of its own, so the result is read from the old event and
            // from the manager's total, and there is nothing to reopen.
            Assert.Equal((1, 1), (played.rewardsStatus.badgeStep, Manager.GetNumGardensCompleted()));
            return;
        }
        Manager.ShowRoyalGardenScreen("Test");
        // Opening the screen again must show the second garden, with the first one rewarded once
        // and no flower of the new one complete.
        Assert.Equal((1, 1, false), (Week.currentTierIndex, Week.rewardsStatus.badgeStep, Garden.AreAllPiecesRevealed()));
    }

    [Fact]
    public void A_garden_that_was_left_with_its_last_flower_leaves_the_next_one_alone()
    {
        Open(cans: 100);
        Finish();
        stage.RunUntil(static () => Garden.AreAllPiecesRevealed());
        UIManager.instance.DismissAllViewsImmediately();
        Manager.ShowRoyalGardenScreen("Test");
        // Gives whatever was still under way for the old garden time to act. If it reached the
        // garden that is now current, some of its cells would be open.
        stage.RunFor(3);
        Assert.Equal(Garden.gridWidth * Garden.gridHeight, Garden.GetNumberOfIncompleteCells());
    }

    [Fact]
    public void A_week_has_three_gardens_and_a_finished_one_can_be_seen_again()
    {
        Open(cans: 200);
        for (var tier = 1; tier <= 3; tier++)
        {
            // A listener for each garden, begun before its flowers are clicked, so that the count
            // covers this garden alone.
            var listener = Listener.Begin();
            Finish();
            stage.RunFor(10);
            // The week has a fanfare of its own.
            Assert.Equal(tier == 3 ? 2 : 1, listener.Count(KTRCoreAudioHooks.instance.royalGardenAudioHooks.royalGardenGardenTierComplete));
            Screen.OnPlayButtonPressed();
            stage.RunFor(4);
            if (tier == 2)
            {
                // Two gardens are finished here, so index 0 is one to look back at and index 2 is
                // the current one. The resize must keep the old garden on view.
                Screen.TryShowGardenAtIndex(0);
                stage.RunFrame();
                stage.Host.Resize(800, 1280);
                stage.RunFrame();
                Assert.Same(Week.completedGardensGameData[0], Screen.gardenBoardView.garden);
                // Has to come before the next round, because Finish clicks cells of the current
                // garden at the places where the board on view draws them.
                Screen.TryShowGardenAtIndex(2);
                stage.RunFor(1);
            }
        }
        Assert.True(Week.IsEventCompleted());
        Assert.False(Manager.IsRoyalGardenGameInProgress());
        Assert.True(KTREventsHubManager.instance.ShouldBadgeRewardCollection());
    }

    [Theory]
    [InlineData(4)]
    [InlineData(6, "--day", "2026-12-22")]
    public void Cans_that_a_win_has_filled_are_there_once_even_if_the_game_dies_while_they_fly(int cans, params string[] deal)
    {
        stage.Dispose();
        stage = new(arguments: ["--last-pair", .. deal]);
        stage.RunUntil(static () => Table.GetTopCard() is not null);
        stage.FinishDeal();
        KTRGoalsManager.instance.SetGoalAnimationsEnabled(false);
        Week.AwardWateringCans(8);
        // Spends the same eight again: the balance stays as it was, but the week has a history of
        // used cans.
        for (var i = 0; i < 8; i++) Week.SpendWateringCan();
        var before = Week.unusedWateringCans;

        GameManager.instance.gameLogic.HandleCardClicked(Table.GetTopCard()!);
        stage.RunUntil(static () => UIManager.instance.AreEarningsShown);
        // The balance has the new cans as soon as the earnings are shown, while the number on the
        // button waits for them to arrive.
        Assert.Equal((before + cans, before), (Week.unusedWateringCans, Week.GetPlayfieldButtonBadgeNumber()));

        stage.RunFor(0.5f);
        stage.Host.Resize(800, 1280);
        stage.RunFrame();
        // A resize in the middle of the flight brings the button up to date at once.
        Assert.Equal(before + cans, Week.GetPlayfieldButtonBadgeNumber());

        Restart();
        Assert.Equal(before + cans, Week.unusedWateringCans);
    }

    // Today is the last day of a week.
    [Fact]
    public void A_player_is_invited_to_each_new_week_but_not_twice_in_seven_days_nor_when_it_is_nearly_over()
    {
        Assert.False(Manager.AttemptToShowStartupPrompt());
        KTREventsHubManager.instance.RemoveEventLockoutForNewUsers();
        // The days add up to 0, 3, 8, 10, 17 and 29 from today. Day 3 is in a new week and is
        // invited, day 8 is only five days later and is not, and day 10 is seven days after the
        // invitation, so it is. Select asks lazily but in order, and the comparison has run
        // through all six before the next line.
        Assert.Equal([false, true, false, true, true, true], ((int[])[0, 3, 5, 2, 7, 12]).Select(InvitesAfter));
        Assert.False(Manager.AttemptToShowStartupPrompt());

        bool InvitesAfter(int days)
        {
            stage.Host.Start += TimeSpan.FromDays(days);
            // Lets the game notice the new time before it is asked.
            stage.RunFor(1.2f);
            return Manager.AttemptToShowStartupPrompt();
        }
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    [InlineData(2560, 1080)]
    [InlineData(640, 480)]
    [InlineData(900, 900)]
    public void The_garden_has_the_middle_of_any_window(int width, int height)
    {
        Open(cans: 1);
        stage.Host.Resize(width, height);
        stage.RunFrame();
        // Both places are one cell outside the garden, at opposite corners, so a margin of a
        // cell's width has to fit in the window as well.
        var (first, last) = (PlaceOf(new(-1, -1)), PlaceOf(new(Garden.gridWidth, Garden.gridHeight)));
        Assert.True(first is { X: > 0, Y: > 0 } && last.X < width && last.Y < height);
        Assert.Equal(width / 2f, (first.X + last.X) / 2, 1f);
        Assert.InRange(last.X - first.X, MathF.Min(width, height) * 0.5f, width);
    }

    // Which tier, cans used and cans left: here, there, and then.
    [Theory]
    [InlineData(1, 10, 2, 1, 12, 5, 1, 12, 5)]
    [InlineData(2, 20, 0, 1, 12, 30, 2, 20, 22)]
    [InlineData(0, 3, 4, 0, 3, 4, 0, 3, 4)]
    public void Two_devices_lose_no_can_and_count_none_twice(
        int tier, int used, int left, int theirTier, int theirUsed, int theirLeft, int thenTier, int thenUsed, int thenLeft)
    {
        var (own, theirs) = (Played(tier, used, left), Played(theirTier, theirUsed, theirLeft));
        // In these cases the merge takes the larger number of cans used and the larger number
        // earned, and what is left is the difference. In the second, 20 used with 20 earned meets
        // 12 used with 42 earned: 20 used and 42 - 20 = 22 left. Adding up the cans left on both
        // sides would count shared ones twice.
        own.MergeWith(theirs);
        Assert.Equal((thenTier, thenUsed, thenLeft), (own.currentTierIndex, own.totalCansUsedCurrentEvent, own.unusedWateringCans));
        Assert.Equal(thenUsed + thenLeft, own.totalCansEarnedCurrentEvent);
    }

    static KTRRoyalGardenEventInstance Played(int tier, int used, int left)
    {
        var week = new KTRRoyalGardenEventInstance(Week.eventDefinition!);
        // Awards everything first, so that spending leaves exactly the wanted rest.
        week.AwardWateringCans(used + left);
        for (var i = 0; i < used; i++) week.SpendWateringCan();
        for (var i = 0; i < tier; i++) week.CompleteTier();
        return week;
    }

    void Open(int cans)
    {
        stage.FinishDeal();
        // Awards only the difference, so that the test starts with exactly the number it asked
        // for, whatever the week began with.
        Week.AwardWateringCans(cans - Week.unusedWateringCans);
        // Whoever comes for the first time is shown around.
        Manager.AttemptToBeginFirstTimeHelp();
        Manager.ShowRoyalGardenScreen("Test");
        stage.RunFor(0.5f);
    }

    void Finish()
    {
        // The cells are copied before the first click, so a change of garden on the way can't
        // disturb the loop. Ornaments are left covered, and the celebration is still to come when
        // this returns.
        foreach (var cell in Garden.boardPieces.SelectMany(static flower => flower.positions).ToArray()) Click(cell);
    }

    void Click(GridPosition cell)
    {
        var place = PlaceOf(cell);
        stage.Host.Send(HostEvent.Move(place.X, place.Y), HostEvent.Press, HostEvent.Release);
        // One very short frame for each click, so that many of them come faster than the
        // animations they start.
        stage.RunFrame(0.01f);
    }

    void Restart()
    {
        stage.Dispose();
        // As a returning player, so what the old stage saved is loaded again.
        stage = new(isNewPlayer: false);
    }

    // In pixels from the lower left.
    static Vector2 PlaceOf(GridPosition cell)
    {
        var point = Screen.screenCamera.WorldToScreen(Screen.gardenBoardView.GetWorldPositionForGridPosition(cell));
        return new(point.X, point.Y);
    }
}
