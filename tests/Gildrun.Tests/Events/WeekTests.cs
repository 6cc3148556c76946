/*
 * Plays the weekly event: the way from a win to the next level, failed and repeated deals,
 * invitations, the end of the week, wrong clocks and levels laid out by configuration. Begin sets
 * the number of wins and deals the level after them, Win finishes that deal, and Restart closes
 * the game and opens it again with its clock moved if wanted. All three work on the field `stage`,
 * which Restart replaces and Dispose closes. The static shortcuts ask the singletons anew, so they
 * stay right after a restart.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

/// <summary>With the event of the week. Each of its deals is one pair away from the win.</summary>
public sealed class WeekTests : IDisposable
{
    GameStage stage = new(1280, 800, "--last-pair");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;
    static KTRHolidayEventsManager Weeks => KTRHolidayEventsManager.instance;
    static Journey Journey => Journey.Of(KTRDealBase.Type.HolidayEvent)!;

    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "escape")]
    [InlineData(2, "resize")]
    [InlineData(4, "resize")]
    [InlineData(2, "close")]
    [InlineData(11, "close")]
    public void Whatever_happens_on_the_way_to_a_new_level_it_can_be_played(int wins, string happens)
    {
        Begin(wins);
        Win();
        // Waits for the map and then one second more, so that what happens next falls into the way
        // to the new level.
        stage.RunUntil(static () => Journey.IsSagaMapShowing);
        stage.RunFor(1);
        if (happens == "escape") Hud.OnAndroidBackButtonPressed();
        if (happens == "resize") stage.Host.Resize(800, 1280);
        if (happens == "close")
        {
            Restart();
            // After the restart the map is no longer open. The win was counted before, so nothing
            // is unlocked a second time.
            Journey.ShowSagaMap(unlockNextLevel: false);
        }
        stage.RunFor(8);
        // Of these rows only the one with 2 wins reaches a new badge, as the first lies at level
        // 3. It has to remain newly earned even after a restart.
        Assert.Equal((wins + 1, wins == 2), (Journey.levelsWon, Weeks.activeEvent!.rewardsStatus.IsNewlyEarned()));

        var map = Assert.IsType<KTREventsHubSagaMapScreenController>(Hud.GetTopmostUI());
        Assert.True(map.currentlyDisplayedElement.buttonPlay.Interactable);
        map.currentlyDisplayedElement.buttonPlay.Clicked.Invoke();
        stage.FinishDeal();
        Assert.Same(Journey, Journey.Current);
    }

    // The second win of a day brings no news, and leads straight to the map.
    [Fact]
    public void Nothing_stays_over_the_next_level_but_its_task()
    {
        Begin(5);
        // Each round goes from win to map to next deal, so the second one starts from a level that
        // was reached by playing.
        for (var i = 0; i < 2; i++)
        {
            Win();
            stage.RunUntil(static () => Journey.IsSagaMapShowing);
            stage.RunFor(8);
            Logic.DealLevel(Journey);
            stage.FinishDeal();
            stage.RunFor(3);
        }
        Assert.Equal((null, true), (Hud.GetTopmostUI(), Hud.IsHUDSetToShow));
    }

    [Fact]
    public void The_cards_of_a_won_level_can_be_dealt_again()
    {
        Begin(4);
        // Read before the win, because the replay makes a new current deal. That one has the same
        // seed but the type Random, and the journey keeps its 5 wins.
        var deal = Logic.currDeal!.randomSeed;
        Win();
        Logic.DealReplay();
        stage.FinishDeal();
        Assert.Equal((deal, KTRDealBase.Type.Random, 5), (Logic.currDeal!.randomSeed, Logic.currDeal.type, Journey.levelsWon));
    }

    [Fact]
    public void Who_has_done_all_levels_at_the_last_moment_still_sees_the_shelf()
    {
        Begin(49);
        GameStage.RemoveLastPair();
        // One frame lets the game notice that the last pair is gone. Only then does the clock jump
        // a week, so the event ends between the win and its celebration.
        stage.RunFrame();
        stage.Host.Start += TimeSpan.FromDays(7);
        stage.FinishWin();
        stage.RunUntil(static () => Hud.IsShowingUI<KTREventsRewardCollectionController>());
        stage.RunFor(3);
        Assert.IsType<KTREventsRewardCollectionController>(Hud.GetTopmostUI());
        // The journey stands at 0 again, while the win still counts among the completed levels: 49
        // + 1 = 50.
        Assert.Equal((0, 50), (Journey.levelsWon, Weeks.GetNumDealsCompleted()));
    }

    [Fact]
    public void The_last_level_leads_to_all_events()
    {
        Begin(49);
        Win();
        // The fiftieth win is the last, so the hub of all events comes instead of another level.
        stage.RunUntil(static () => KTREventsHubManager.instance.IsEventsHubDisplayed());
        Assert.False(Weeks.IsEventInProgress());
        for (var i = 0; i < 2; i++)
        {
            stage.RunFor(1);
            Hud.OnAndroidBackButtonPressed();
        }
        Assert.True(Hud.IsShowingUI<KTRPlayMenuController>());
    }

    [Fact]
    public void A_failed_deal_comes_once_more_before_an_easier_one()
    {
        Begin(11);
        var (deal, easier) = (Logic.currDeal!.randomSeed, new HashSet<int>());
        Fail();
        Restart();
        // The first failure repeats the seed, and the restart shows that this is saved.
        Assert.Equal(deal, Logic.currDeal!.randomSeed);
        for (var i = 0; i < 3; i++)
        {
            Fail();
            easier.Add(Logic.currDeal!.randomSeed);
        }
        // Three more failures give two different seeds, so one of the easier deals comes twice as
        // well, and the first deal does not return.
        Assert.Equal((2, false), (easier.Count, easier.Contains(deal)));

        void Fail()
        {
            Journey.ReplayOrEaseDealObjective();
            stage.FinishDeal();
        }
    }

    [Fact]
    public void Whoever_wants_the_same_deal_again_gets_it_each_time()
    {
        Begin(11);
        var deal = Logic.currDeal!.randomSeed;
        for (var i = 0; i < 3; i++)
        {
            // Unlike ReplayOrEaseDealObjective this never eases the deal, not even the third time,
            // and the deal still belongs to the journey.
            Hud.OnPlayMenuReplayPressed();
            stage.FinishDeal();
        }
        Assert.Equal((deal, Journey), (Logic.currDeal!.randomSeed, Journey.Current));
    }

    // Its task allows not quite three minutes, from the first move on.
    [Fact]
    public void When_the_time_is_over_the_same_deal_begins_anew()
    {
        Begin(10);
        var deal = Logic.currDeal!.randomSeed;
        // The time runs only from the first move, so without this one the 180 seconds would not
        // end the deal.
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(180);
        Assert.False(Logic.IsGameInProgress());
        GetBox()!.currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.FinishDeal();
        Assert.Equal((deal, true), (Logic.currDeal!.randomSeed, Logic.IsGameInProgress()));
    }

    // The same one allows forty moves.
    [Fact]
    public void What_can_no_longer_be_reached_can_be_taken_back()
    {
        Begin(10);
        // Draws until the box appears. Its first button takes the last step back and closes it, so
        // a single further draw has to bring it up again; the deal itself is not over.
        stage.RunWhile(static () => GetBox() is null, Draw);
        GetBox()!.currentlyDisplayedElement.button1.Clicked.Invoke();
        stage.RunFor(2);
        Assert.Null(GetBox());
        Draw();
        Assert.NotNull(GetBox());
        Assert.True(Logic.IsGameInProgress());

        void Draw()
        {
            Logic.OnMoveStockButtonPressed();
            stage.RunFor(1.5f);
        }
    }

    // After a month it takes a win.
    [Theory]
    [InlineData(0)]
    [InlineData(31)]
    public void Who_has_ignored_invitations_but_plays_gets_them_again_though_not_in_the_same_week(int daysSinceInstallation)
    {
        GameManager.instance.freshInstallDateTime = KTRDateTime.Now.AddDays(-daysSinceInstallation);
        // Three ignored invitations are enough to suppress the event.
        for (var i = 0; i < 3; i++) Weeks.eventPopupSuppression.IncrementEventIgnoredCounter();
        Weeks.eventPopupSuppression.NoteInvitation();
        Assert.True(Weeks.IsEventSuppressed());
        KTREventsHubManager.instance.RemoveEventLockoutForNewUsers();
        Begin(5);
        if (daysSinceInstallation > 0) Win();
        // After 0 days dealing a level is enough to lift this, after 31 the win has come as well.
        // The invitation noted above still counts as a recent one, which is what holds back
        // another in the same week.
        Assert.False(Weeks.IsEventSuppressed());
        Assert.True(Weeks.eventPopupSuppression.WasInvitedLately);
    }

    // With questions or without them, nobody is left before an empty table.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_week_that_ends_takes_its_deal_along(bool isAsked)
    {
        KTREventsHubManager.instance.RemoveEventLockoutForNewUsers();
        // The switch says not to ask, hence the negation. Without questions the play menu has to
        // take the place of the box.
        Weeks.eventPopupSuppression.SetDoNotShowEventPromptsChecked(!isAsked);
        Begin(6);
        stage.Host.Start += TimeSpan.FromDays(7);
        stage.RunFor(2);
        Assert.False(Logic.IsGameInProgress());
        // The new week begins at 0, but the 6 levels of the old one still count as completed.
        Assert.Equal((0, 6), (Journey.levelsWon, Weeks.GetNumDealsCompleted()));
        Assert.Equal(!isAsked, Hud.IsShowingUI<KTRPlayMenuController>());
        if (!isAsked) return;

        var box = GetBox()!.currentlyDisplayedElement;
        // Only the end is compared, as other text may stand before the sentence about the lost
        // level.
        Assert.EndsWith(KTRLocalization.Get(LocKey.KTR.EVENT_ENDED_LEVEL_GONE), box.mainText.Text);
        box.button2.Clicked.Invoke();
        stage.FinishDeal();
        Assert.Same(Journey, Journey.Current);
    }

    [Theory]
    [InlineData(-21)]
    [InlineData(400)]
    public void One_start_with_a_wrong_clock_costs_no_levels_nor_the_one_on_the_table(int daysWrong)
    {
        Begin(6);
        Restart(daysWrong);
        // The second start moves the clock back by the same number of days, so the game has seen
        // the wrong date just once.
        Restart(-daysWrong);
        Assert.Equal((6, 6, 1), (Journey.levelsWon, Weeks.GetNumDealsCompleted(), Weeks.GetNumRewardsEarned()));
        // That this raises the wins to 7 shows that the deal on the table still belongs to the
        // journey.
        Win();
        Assert.Equal(7, Journey.levelsWon);
    }

    [Theory]
    [InlineData("""{"saga_map_badge_1_level": "4"}""", 4, 5, -1)]
    [InlineData("""{"saga_map_badge_1_level": "4", "saga_map_badge_2_level": "4"}""", 3, 5, -1)]
    [InlineData("""{"saga_map_number_of_nodes": "20"}""", 3, 5, -1)]
    [InlineData("""{"saga_map_decoration_1_level": "3"}""", 3, 5, -1)]
    [InlineData("""{"saga_map_blocker_level_distance": "10"}""", 3, 5, 10)]
    [InlineData("""{"saga_map_blocker_level_distance": "12"}""", 3, 5, -1)]
    public void Levels_can_be_laid_out_from_afar_unless_they_collide(string values, int firstBadge, int firstDecoration, int distance)
    {
        using var store = new KTRDictionaryStorage();
        store.SetString("FirebaseRemoteConfigFallbackCache", values);
        var config = new KTRFirebaseRemoteConfig();
        config.LoadMyData(store);
        // A first badge at 4 is taken, but not if the second lies there too: then it stays at 3. A
        // decoration at 3 would meet that badge and stays at 5. 20 nodes are refused in favour of
        // 50, and so is a blocker distance of 12, while 10 counts.
        var levels = EventLevels.ForNextEvent(config, 50, static () => new());
        Assert.Equal((50, firstBadge, firstDecoration, distance),
            (levels.numberOfNodes, levels.badgeLevels[0], levels.decorationLevels[0], levels.blockerDefinition.blockerLevelsDistance));
    }

    public void Dispose() => stage.Dispose();

    static KTRMessageBoxController? GetBox() => Hud.GetShowingUI<KTRMessageBoxController>();

    void Begin(int wins)
    {
        var week = Weeks.activeEvent!;
        week.SetEventProgress(wins);
        // The badges have to fit the wins set above, or the next win could count an old badge as
        // new.
        week.rewardsStatus.badgeStep = week.levels.GetBadgeStatusForLevel(wins);
        Journey.Restart();
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(3);
    }

    void Win()
    {
        // Works only with one pair left on the table, which "--last-pair" sees to.
        GameStage.RemoveLastPair();
        stage.FinishWin();
    }

    /// <summary>
    /// A negative number turns the clock back. The deal that was on the table is brought back by
    /// the game, and FinishDeal waits for it.
    /// </summary>
    void Restart(int daysLater = 0)
    {
        stage = stage.Reopen(TimeSpan.FromDays(daysLater));
        stage.FinishDeal();
        stage.RunFor(1.2f);
    }
}
