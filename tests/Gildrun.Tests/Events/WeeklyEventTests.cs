/*
 * Plays the weekly event from its saga map and checks levels won, locks, badges, archives and
 * prompts across weeks, restarts and a merge of two computers. The field stage holds the running
 * game, and the static properties look up their managers at each use, so they follow when Restart
 * replaces the stage. Begin sets a number of wins and deals the next level, Win clears the last
 * pair and waits for the map, and PressPlay goes on from there. Tests move stage.Host.Start and
 * then run frames, because the game reacts to the new time only while it runs.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

/// <summary>Without a hub of events, so that the weekly event is played. Each of its deals is one pair away from the win.</summary>
public sealed class WeeklyEventTests : IDisposable
{
    /// <summary>
    /// Not readonly, since Restart puts the stage that Reopen returns in its place. Dispose ends
    /// whichever one is current.
    /// </summary>
    GameStage stage = new(1280, 800, "--show", "weekly", "--last-pair");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;
    static KTRWeeklyEventsManager Weeks => KTRWeeklyEventsManager.instance;
    static Journey Journey => Journey.Of(KTRDealBase.Type.WeeklyEvent)!;

    // Two locks stand on the way.
    [Fact]
    public void All_levels_lead_one_after_another_to_the_shelf()
    {
        var tasks = new HashSet<int>();
        for (var level = 1; level <= 10; level++)
        {
            // Compared before the lock is dealt with: the tuple runs (4, false), (5, true), (6,
            // false). A locked level thus already counts as the highest unlocked one, and only the
            // second value tells that it can't be played yet.
            Assert.Equal((level, level is 5 or 9), (Journey.highestUnlockedLevel, Journey.IsNextLevelBlocked));
            if (Journey.IsNextLevelBlocked)
            {
                Hud.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button1.Clicked.Invoke();
                // A full day is what the lock takes. The four seconds that follow let the map open
                // the barrier before PressPlay asks for a button that can be pressed.
                stage.Host.Start += TimeSpan.FromHours(24);
                stage.RunFor(4);
            }
            PressPlay();
            // Read while the deal lies on the table, before Win clears it. A set of ten at the end
            // proves that no two levels shared a seed.
            tasks.Add(Logic.currDeal!.randomSeed);
            Win();
        }
        Assert.Equal(10, tasks.Count);
        Assert.True(Hud.IsShowingUI<KTREventsRewardCollectionController>());
        Assert.False(Hud.GetShowingUI<KTREventsHubSagaMapScreenController>()!.currentlyDisplayedElement.rewardsButton.Object.GetInChildren<KTRBadge>().Exists());
        var week = Assert.Single(Weeks.archives.GetWeekArchives());
        Assert.Equal((KTRWeeklyEventBadgeStatus.ThirdBadge, 10, true), (week.badgeEarnedStatus, week.dealsCompleted, week.hasBeenCompleted));
        // The reward collection and the map are both showing, so the back button is pressed twice,
        // with a second each time for the window to go.
        for (var i = 0; i < 2; i++)
        {
            Hud.OnAndroidBackButtonPressed();
            stage.RunFor(1);
        }
        Assert.True(Hud.IsShowingUI<KTRPlayMenuController>());
    }

    [Theory]
    [InlineData("")]
    [InlineData("escape")]
    [InlineData("resize")]
    public void Whatever_happens_on_the_way_to_a_new_level_it_can_be_played(string happens)
    {
        Begin(wins: 2);
        Win(() =>
        {
            // Win calls this one second after the map appears and runs nine more seconds
            // afterwards, so the key or the new size arrives while the map may still be moving on
            // to level 4. The case that fits neither name is the undisturbed run.
            if (happens == "escape") Hud.OnAndroidBackButtonPressed();
            if (happens == "resize") stage.Host.Resize(800, 1280);
        });
        Assert.Equal(3, Journey.levelsWon);
        PressPlay();
        Assert.Same(Journey, Journey.Current);
    }

    // With the map closed nothing breaks the barrier.
    [Fact]
    public void A_lock_opens_by_the_clock_alone()
    {
        // Three wins and one more make level 5 the next, which is the first locked one.
        Begin(wins: 3);
        Win();
        Journey.DismissSagaMap();
        stage.Host.Start += TimeSpan.FromHours(23);
        stage.RunFor(1);
        // After 23 hours the lock still holds, so the next game is dealt outside the journey and
        // Current is null. One more hour completes the day, and the level is free without the map
        // having been opened.
        Logic.DealNextGame();
        Assert.Null(Journey.Current);
        stage.Host.Start += TimeSpan.FromHours(1);
        stage.RunFor(1);
        Assert.False(Journey.IsNextLevelBlocked);
        Journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: false);
        stage.FinishDeal();
        stage.RunFor(3);
        Win();
        Assert.Equal((6, false), (Journey.highestUnlockedLevel, Journey.IsNextLevelBlocked));
    }

    [Fact]
    public void A_week_that_ends_takes_its_deal_along_but_not_a_win()
    {
        Begin(wins: 1);
        Weeks.ForceDelayedStartHasPassed();
        // The pair leaves and one frame runs before the clock jumps, so the win has begun in the
        // old week and is finished in the new one. It must count for the old week: 1 + 1 = 2.
        GameStage.RemoveLastPair();
        stage.RunFrame();
        stage.Host.Start += TimeSpan.FromDays(7);
        stage.FinishWin();
        stage.RunFor(1);
        Assert.Equal((2, true), (Journey.levelsWon, Journey.IsSagaMapShowing));
        stage.RunFor(6);
        // Six seconds later the new week has taken over: it starts at 0, the two wins have moved
        // to the archives, and the table is no longer in play.
        Assert.Equal((0, 2, false), (Journey.levelsWon, Weeks.archives.GetNumDealsCompleted(), Logic.IsGameInProgress()));
        // It was not finished, and leads to the next one.
        Assert.IsType<KTRMessageBoxController>(Hud.GetTopmostUI()).currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.FinishDeal();
        Assert.Same(Journey, Journey.Current);

        // This time the week ends over a deal that nobody has won, which must be taken off the
        // table too.
        stage.Host.Start += TimeSpan.FromDays(7);
        stage.RunFor(2);
        Assert.False(Logic.IsGameInProgress());
    }

    [Fact]
    public void A_break_for_a_locked_level_opens_none_of_the_next_week()
    {
        Begin(wins: 3);
        Win();
        Hud.DismissAllViewsImmediately();
        Journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: true);
        // The player stays to its end, and longer.
        stage.RunFor(5);
        // The week changes while the break is still open. Closing it afterwards must not start the
        // level it was meant for, so no journey is current at the end.
        stage.Host.Start += TimeSpan.FromDays(7);
        stage.RunFor(1);
        Hud.OnAndroidBackButtonPressed();
        stage.RunFor(3);
        Assert.Equal((0, null), (Journey.levelsWon, Journey.Current));
    }

    [Fact]
    public void A_question_that_is_still_open_follows_the_week()
    {
        Journey.DismissSagaMap();
        stage.RunFor(1);
        Assert.True(Weeks.AttemptToShowStartupPrompt());
        // The prompt is requested once, before the loop. The second pass finds a box with the name
        // of the following week, so the open box has been renewed and not left with the old name.
        for (var i = 0; i < 2; i++)
        {
            stage.RunFor(1);
            var title = Hud.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.title.Text;
            Assert.Contains(Weeks.activeEvent!.eventDefinition!.GetEventName().Get(), title);
            stage.Host.Start += TimeSpan.FromDays(7);
        }
        Assert.False(Weeks.AttemptToShowStartupPrompt());
    }

    [Fact]
    public void A_reminder_that_is_still_open_gives_way_to_the_end_of_the_week()
    {
        Begin(wins: 1);
        Logic.DealNewRandomGame();
        stage.FinishDeal();
        // Leaves exactly one hour of the week, so the first title is the reminder and the hour
        // added at the end of the first pass brings the second.
        stage.Host.Start += Weeks.activeEvent!.GetTimeRemainingInEvent() - TimeSpan.FromHours(1);
        stage.RunFor(1);
        Assert.True(Weeks.AttemptToShowStartupPrompt());
        foreach (var title in (LocKey.KTR[])[LocKey.KTR.WEEKLY_EVENTS_ENDING_SOON_POPUP_HEADER, LocKey.KTR.WEEKLY_EVENTS_ENDED_POPUP_HEADER])
        {
            // Read before any frame runs. On the second pass the clock is already past the end,
            // but the name wanted in the title is that of the week that is over, not of the one
            // that follows.
            var about = Weeks.activeEvent.eventDefinition!.GetEventName().Get();
            stage.RunFor(2);
            Assert.Equal(KTRLocalization.Get(title, about), Hud.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.title.Text);
            stage.Host.Start += TimeSpan.FromHours(1);
        }
    }

    /// <summary>
    /// Without the old lockout the start comes seven days after the install. With it the start is a
    /// Sunday at least two days away: Friday the 25th gives Sunday the 27th, while Saturday the
    /// 26th is too close and gives 3 January, as does Sunday the 27th itself.
    /// </summary>
    [Theory]
    [InlineData("2026-12-25", false, "2027-01-01")]
    [InlineData("2026-12-25", true, "2026-12-27")]
    [InlineData("2026-12-26", true, "2027-01-03")]
    [InlineData("2026-12-27", true, "2027-01-03")]
    public void New_players_are_left_alone_for_some_days(string install, bool useOldEventLockout, string start)
    {
        Weeks.useOldEventLockout = useOldEventLockout;
        Assert.Equal(DateTime.Parse(start), Weeks.GetDelayedStart(DateTime.Parse(install)));
    }

    // The last week of 2028 ends in the next year.
    [Fact]
    public void A_restart_after_New_Year_leaves_the_tasks_as_they_were()
    {
        Begin(wins: 0);
        // Restart takes a distance and not a date, so the way from now to noon of 31 December is
        // worked out here. Two more days then lead to 2 January, within the same week.
        Restart(new DateTime(2028, 12, 31, 12, 0, 0) - KTRDateTime.Now);
        Weeks.activeEvent!.SetEventProgress(3);
        Journey.Restart();
        var task = Journey.currentDealObjective!.dealNumber;
        Restart(TimeSpan.FromDays(2));
        Assert.Equal((3, task), (Journey.levelsWon, Journey.currentDealObjective!.dealNumber));
        // The comparison above could pass on a saved number alone. Restarting the journey has the
        // task chosen anew, and it must still be the same one in the new year.
        Journey.Restart();
        Assert.Equal(task, Journey.currentDealObjective!.dealNumber);
    }

    /// <summary>
    /// Eight days are enough to leave a week of seven in either direction, and 400 also leave the
    /// year. The wrong week shows 0 levels; the way back must bring the three levels, the badge
    /// step and the archived count together.
    /// </summary>
    [Theory]
    [InlineData(400)]
    [InlineData(8)]
    [InlineData(-8)]
    public void One_start_with_a_wrong_clock_costs_no_levels(int daysWrong)
    {
        Begin(wins: 2);
        Win();
        Restart(TimeSpan.FromDays(daysWrong));
        Assert.Equal(0, Journey.levelsWon);
        Restart(TimeSpan.FromDays(-daysWrong));
        Assert.Equal((3, 1, 3), (Journey.levelsWon, Weeks.activeEvent!.rewardsStatus.badgeStep, Weeks.archives.GetNumDealsCompleted()));
    }

    // It wants two certain cards to leave together.
    [Fact]
    public void An_empty_table_is_no_win_without_its_task()
    {
        // Opened without "--last-pair", so that level 6 is dealt whole and LeaveLastPair strips it
        // here. The table then ends up empty, yet the level isn't counted and the game goes on.
        Restart(default, "--show", "weekly");
        Hud.DismissAllViewsImmediately();
        Begin(wins: 5);
        Logic.LeaveLastPair();
        GameStage.RemoveLastPair();
        stage.RunFor(3);
        Assert.Equal((5, true, false), (Journey.levelsWon, Logic.IsGameInProgress(), Logic.IsDoingWinningSequence()));
    }

    [Fact]
    public void A_failed_deal_comes_once_more_before_an_easier_one()
    {
        Begin(wins: 5);
        var deals = new List<int>();
        // Seeds are noted before each failure, giving a row like A, A, B, B: the same deal once
        // more, then another one twice. The fourth call has put a further deal on the table, and
        // winning that makes 5 + 1 = 6.
        for (var i = 0; i < 4; i++)
        {
            deals.Add(Logic.currDeal!.randomSeed);
            Journey.ReplayOrEaseDealObjective();
            stage.FinishDeal();
        }
        Assert.Equal((deals[0], deals[2], true), (deals[1], deals[3], deals[0] != deals[2]));
        Win();
        Assert.Equal(6, Journey.levelsWon);
    }

    [Theory]
    [InlineData("3", "8d0a", 0)]
    [InlineData("3", null, 3)]
    [InlineData("-1", null, 0)]
    public void Support_gives_back_the_badges_of_the_last_weeks(string count, string? hash, int badges)
    {
        // Without a given hash the one that fits the count is used. So the first case fails by its
        // hash alone, and the last one by its negative count although the hash fits.
        Weeks.AttemptBadgeCollectionRestoreFromUrl(count, hash ?? KTRUtil.CalcMD5(count + "w8Kd3xNq6Rb1Zt"));
        Assert.Equal(badges, Weeks.archives.GetNumBadgesEarned());
    }

    // The other computer has three levels and the first badge.
    [Theory]
    [InlineData(1, 3, true)]
    [InlineData(6, 6, false)]
    public void The_better_of_two_computers_counts(int wins, int counted, bool isAsked)
    {
        Begin(wins: 2);
        Win();
        using var other = new KTRDictionaryStorage();
        Weeks.SaveFreeToTamskCloudData(other);
        Weeks.ResetPlayerAccountData();
        Begin(wins);
        // Here 1 win against 3 takes the 3 and asks the player, while 6 against 3 keeps the 6
        // without a question. The badge is counted once, though both sides bring progress for the
        // same week.
        Weeks.MergeNewDataFromCloud(other, other);
        stage.RunFor(1);
        Assert.Equal((counted, isAsked), (Journey.levelsWon, Hud.IsShowingUI<KTRMessageBoxController>()));
        Assert.Equal(1, Weeks.archives.GetNumBadgesEarned());
    }

    [Fact]
    public void The_holiday_event_takes_over_the_weeks_and_the_deal_on_the_table()
    {
        Weeks.AttemptBadgeCollectionRestoreFromUrl("3", KTRUtil.CalcMD5("3w8Kd3xNq6Rb1Zt"));
        Begin(wins: 4);
        Win();
        PressPlay();
        // The second start shows that the takeover isn't repeated. Five levels are this week's,
        // and the four rewards are the three restored badges and the one that these levels earned.
        for (var i = 0; i < 2; i++)
        {
            Restart(default, []);
            var holiday = KTRHolidayEventsManager.instance;
            Assert.Equal((5, 4, 155), (holiday.activeEvent!.GetEventProgress(), holiday.GetNumRewardsEarned(), holiday.GetNumDealsCompleted()));
            Assert.Same(Journey.Of(KTRDealBase.Type.HolidayEvent), Journey.Current);
        }
    }

    // They were played while both events still stood side by side.
    [Theory]
    [InlineData(3, 7)]
    [InlineData(20, 20)]
    public void Of_this_week_the_better_of_both_events_counts(int wins, int counted)
    {
        Restart(default, []);
        var holiday = KTRHolidayEventsManager.instance;
        var active = holiday.activeEvent!;
        active.SetEventProgress(wins);
        using var saved = new KTRDictionaryStorage();
        holiday.SaveMyData(saved);
        // Clears the mark of a finished takeover, so that loading does it again with the archived
        // week added below. The larger count wins and nothing is summed: 3 and 7 give 7, 20 and 7
        // give 20.
        saved.SetBool("HolidayEventsHasMigratedFromWeeklyEvents", false);
        Weeks.archives.SetDataForWeek(new() { definitionId = active.eventDefinitionId - 1, startDate = active.GetEventStartTime(), dealsCompleted = 7 });
        holiday.LoadMyData(saved);
        holiday.DoFirstUpdate();
        Assert.Equal(counted, holiday.activeEvent!.GetEventProgress());
    }

    public void Dispose() => stage.Dispose();

    void Begin(int wins)
    {
        // Progress and badge step are written together, as those wins would have left them. The
        // journey is restarted before the deal so that it is the one for level wins + 1.
        Weeks.activeEvent!.SetEventProgress(wins);
        Weeks.activeEvent.rewardsStatus.badgeStep = Weeks.activeEvent.levels.GetBadgeStatusForLevel(wins);
        Journey.Restart();
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(3);
    }

    void PressPlay()
    {
        // The map must lie on top and its button be enabled, so a leftover box or a lock fails
        // here and not in some later assertion.
        var map = Assert.IsType<KTREventsHubSagaMapScreenController>(Hud.GetTopmostUI());
        Assert.True(map.currentlyDisplayedElement.buttonPlay.Interactable);
        map.currentlyDisplayedElement.buttonPlay.Clicked.Invoke();
        stage.FinishDeal();
        stage.RunFor(3);
    }

    void Win(Action? onTheWay = null)
    {
        GameStage.RemoveLastPair();
        stage.FinishWin();
        // The map comes up by itself after the win. What onTheWay does falls into the time after
        // that, and the last nine seconds let the map come to rest before the caller looks at it.
        stage.RunUntil(static () => Journey.IsSagaMapShowing);
        stage.RunFor(1);
        onTheWay?.Invoke();
        stage.RunFor(9);
    }

    /// <summary>
    /// Keeps the arguments that the field started with. A call with a span alone binds to this
    /// overload; passing [] to the other one opens the game with no arguments.
    /// </summary>
    void Restart(TimeSpan later) => Restart(later, "--show", "weekly", "--last-pair");

    void Restart(TimeSpan later, params string[] arguments)
    {
        // The span may be zero or negative. The stage before Reopen is given up, so nothing may
        // hold on to it.
        stage = stage.Reopen(later, arguments);
        stage.FinishDeal();
        stage.RunFor(1.2f);
    }
}
