/*
 * Drives the goals window as a player would and checks that what it shows catches up with what the
 * goals manager already holds. The stage starts with a table on which one match wins, so
 * WinWithLastPair leads quickly to the rewards. Shown reads the texts in the window and Today
 * those of the manager; they differ while goals turn over and must agree afterwards. Show, Answer
 * and WinWithLastPair run the stage long enough for windows to open or close, so their waiting is
 * part of what the tests rely on.
 */
using Engine.Tests.Web;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Progression;

public sealed class GoalsScreenTests : IDisposable
{
    /// <summary>
    /// One win with the last pair achieves all three, so the bonus for a full set is due in the
    /// same game.
    /// </summary>
    static readonly string[] reachedByLastPair = ["GOAL_EASY_02", "GOAL_MEDIUM_02", "GOAL_HARD_01"];

    GameStage stage = new(arguments: ["--last-pair"]);

    public GoalsScreenTests()
    {
        stage.FinishDeal();
        // Otherwise the first opening of the goals would bring up the tutorial on top of them. The
        // test about that tutorial loads empty data to undo this.
        Goals.OnGoalsTutorialWasShown();
    }

    static KTRGoalsManager Goals => KTRGoalsManager.instance;
    /// <summary>
    /// Null while the goals window is closed, which tests and WinWithLastPair use as a sign. Screen
    /// and Shown need it open and throw otherwise.
    /// </summary>
    static KTRGoalsController? Open => UIManager.instance.GetShowingUI<KTRGoalsController>();
    static KTRGoalsElements Screen => Open!.currentlyDisplayedElement;
    static string[] Shown => [.. Screen.goalViews.Select(static view => view.textDescription.Text)];
    static string[] Today => [.. Goals.Goals.Select(static goal => goal.GetGoalDisplayDescription())];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_goal_is_swapped_after_a_question_and_turns_over_to_the_new_one()
    {
        Show();
        var before = Today;
        Screen.goalViews[1].buttonSkip.Clicked.Invoke();
        Answer();
        // Today is read after the swap and before was copied ahead of it, so the middle text must
        // be the new goal and the outer two the old ones.
        Assert.Equal([before[0], Today[1], before[2]], Shown);
        Assert.NotEqual(before[1], Today[1]);

        // Once told, the player is asked only when something would be lost.
        Screen.goalViews[1].buttonSkip.Clicked.Invoke();
        stage.RunFor(1);
        Assert.Equal(Today, Shown);
    }

    [Fact]
    public void Whoever_answers_after_midnight_swaps_no_goal_of_the_new_day()
    {
        Show();
        Screen.goalViews[1].buttonSkip.Clicked.Invoke();
        stage.RunFor(1);
        // Midnight passes while the question is still open, and the second that follows lets the
        // game take up the new goals. The yes then belongs to a goal that is gone and may not
        // touch the one now in its slot.
        stage.Host.Start = stage.Host.Start.AddDays(1);
        stage.RunFor(1);
        var newDay = Today;
        Answer();
        Assert.Equal(newDay, Today);
    }

    [Fact]
    public void Pairs_that_come_too_late_for_a_goal_do_not_fill_its_bar()
    {
        // Without "--last-pair", for a whole game.
        stage = stage.Reopen(TimeSpan.Zero);
        // Has to come after the reopening, because it fills the manager of the game that is
        // running.
        GoalTests.Give("GOAL_EASY_02", "GOAL_MEDIUM_06", "GOAL_HARD_01");
        // Every step but the last, so many pairs are made but the deal is not won. The bar must
        // still say 0 of 4.
        foreach (var step in stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun).SkipLast(1)) stage.Play(step);
        Show();
        Assert.Equal("0/4", Screen.goalViews[1].textProgress.Text);
    }

    [Fact]
    public void A_game_for_a_goal_takes_the_place_of_the_present_one_once_the_player_agrees()
    {
        Show();
        var deal = GameManager.instance.gameLogic.currDeal;
        Screen.goalViews[0].buttonPlay.Clicked.Invoke();
        // The click alone only asks: the same deal object must still be on the table. It is
        // replaced after the yes, when the window closes as well.
        Assert.Same(deal, GameManager.instance.gameLogic.currDeal);

        Answer();
        Assert.NotSame(deal, GameManager.instance.gameLogic.currDeal);
        Assert.Equal((null, true, "Goal"), (Open, Goals.isCurrDealFromGoals, GameManager.instance.gameLogic.currDeal!.dealEntryPoint));

        // The mark belongs to one deal and not to the session, so a random deal clears it.
        GameManager.instance.gameLogic.DealNewRandomGame();
        Assert.False(Goals.isCurrDealFromGoals);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_goals_of_a_new_day_turn_up_one_after_another(bool isOpenAtMidnight)
    {
        if (isOpenAtMidnight) Show();
        var yesterday = Today;
        stage.Host.Advance(24 * 60 * 60);
        stage.RunFrame();
        Assert.NotEqual(yesterday, Today);
        // Opened without Show, whose second of frames would already let the goals turn. The next
        // check needs the window while it still has the texts of yesterday.
        if (!isOpenAtMidnight) UIManager.instance.ShowGoalsUI();

        Assert.Equal(yesterday, Shown);
        // Done is locked until the last goal has turned, and hasOldGoals is false at the end, so
        // yesterday is shown once and not at the next opening too.
        Assert.False(Screen.buttonDone.IsInteractable);
        // On a busy machine, too.
        for (var i = 0; i < 20; i++) stage.RunFrame(0.3f);
        Assert.Equal(Today, Shown);
        Assert.Equal((true, false), (Screen.buttonDone.IsInteractable, Goals.hasOldGoals));
    }

    [Fact]
    public void Whoever_opens_the_goals_for_the_first_time_is_told_what_they_are()
    {
        // Empty data takes back what the constructor said about the tutorial, and the unseen
        // tutorial is the 1 on the badge.
        Goals.LoadMyData(new KTRDictionaryStorage());
        Assert.Equal(1, UIManager.GetAmountShouldShowOnGoalsBadge());
        Show();
        stage.RunFor(1);
        var help = Assert.IsType<KTRGoalsTutorialController>(UIManager.instance.GetTopmostUI());
        var star = help.currentlyDisplayedElement.Object.GetInChildren<KTRGoalsTutorialElements>(inactiveToo: true)!.star;
        List<bool> lit = [];
        for (var i = 0; i < 80; i++)
        {
            stage.RunFor(0.5f);
            // Notes changes only: on, on, off, off, on is kept as on, off, on, a count of 3. Over
            // 80 half seconds, which are 40 seconds, the star must change several times and then
            // stop while lit.
            if (lit.Count == 0 || lit[^1] != star.goalCompleteParent.Object.Active) lit.Add(star.goalCompleteParent.Object.Active);
        }
        // It goes on for a while, and rests when nobody looks any more.
        Assert.InRange(lit.Count, 7, 15);
        Assert.True(lit[^1]);

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(1);
        Assert.Equal((true, 0), (Screen.buttonDone.IsInteractable, UIManager.GetAmountShouldShowOnGoalsBadge()));
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        // The second opening must leave the goals window on top, with no tutorial above it.
        Show();
        Assert.Same(Open, UIManager.instance.GetTopmostUI());
    }

    [Fact]
    public void Done_is_enough_for_a_player_who_has_seen_enough_of_the_rewards()
    {
        WinWithLastPair();
        stage.RunFor(1.5f);
        Assert.False(Screen.buttonDone.IsInteractable);

        var place = UIManager.instance.uiCamera.WorldToScreen(Screen.buttonDone.Rect.Position);
        // The click goes in through the host, at the place of the button on the screen, because
        // Done is still locked. It must count nonetheless and lead to the results.
        stage.Host.Send(new(HostEventKind.PointerMoved, new(place.X, place.Y)), HostEvent.Press, HostEvent.Release);
        stage.RunFor(2);
        Assert.True(UIManager.instance.IsShowingUI<KTRResultsController>());
    }

    // Its deal may not come, and a random one need not be welcome.
    [Fact]
    public void A_daily_challenge_for_a_goal_ends_what_follows_a_win()
    {
        GoalTests.Give("GOAL_EASY_11", "GOAL_MEDIUM_02", "GOAL_HARD_02");
        var days = KTRDailyChallengesManager.instance;
        // Today's challenge is entered as completed before the win, and the server's address is
        // set before the goal asks for a deal.
        days.archives.SetDataForDay(KTRDateTime.Today, KTRDailyChallengeStatus.CompletedOnTime, 0, 0, 0);
        using var server = new LocalServer("");
        days.baseURL = server.Address;
        WinWithLastPair();
        stage.RunFor(12);
        Screen.goalViews[0].buttonPlay.Clicked.Invoke();
        stage.RunUntil(() => UIManager.instance.IsShowingUI<KTRMessageBoxController>());
        stage.RunFor(1);
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(1);
        // After the message is closed the toolbar must work again, or the player would be left
        // after the win with no way to start a game.
        Assert.True(UIManager.IsToolbarButtonsActive());
    }

    [Fact]
    public void A_reminder_leads_to_the_goals_once_no_other_window_is_open()
    {
        UIManager.instance.ShowSettingsMenu();
        stage.RunFor(0.5f);
        // The reminder comes while the settings are open and must wait. Closing them is enough to
        // bring up the goals, with no second notification.
        KTRLinkManager.instance.OnNotificationReceived(new Dictionary<string, object?> { ["isNewGoalsReminder"] = true });
        Assert.Null(Open);

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        Assert.NotNull(Open);
    }

    [Theory]
    [InlineData("waits")]
    [InlineData("clicks")]
    [InlineData("turns the window")]
    [InlineData("presses Escape")]
    public void A_win_is_rewarded_before_the_eyes_of_the_player_and_ends_the_same_whatever_they_do(string interruption)
    {
        GoalTests.Give(reachedByLastPair);
        WinWithLastPair();
        stage.RunFor(1.5f);
        var isGoalRewarded = Screen.stars[0].goalCompleteParent.Object.Active;
        Assert.Equal((true, false), (isGoalRewarded, Screen.buttonDone.IsInteractable));
        for (var i = 0; i < 20; i++)
        {
            if (interruption == "clicks") GameManager.instance.gameLogic.OnTouchStarted(default);
            // Even rounds make the window upright and odd ones wide. Twenty rounds end with round
            // 19, so the last size is 1280 by 800.
            if (interruption == "turns the window") stage.Host.Resize(i % 2 == 0 ? 800 : 1280, i % 2 == 0 ? 1280 : 800);
            // Other windows that come on top, such as one for a new level, are closed in each
            // case. Escape also closes the goals window itself, and then the loop ends early.
            if (interruption == "presses Escape" || UIManager.instance.GetTopmostUI() is not KTRGoalsController) UIManager.instance.OnAndroidBackButtonPressed();
            if (Open is null) break;
            stage.RunFor(1);
        }

        if (interruption != "presses Escape")
        {
            Assert.True(Screen.buttonDone.IsInteractable);
            // No animation may stop halfway: full alpha and a scale of one show that an
            // interrupted reward still reached its last state.
            Assert.All(Screen.goalViews, static view => Assert.Equal((true, 1, false),
                (view.parentComplete.Object.Active, view.parentComplete.Alpha, view.disableOverlay.Object.Active)));
            Assert.All(Screen.stars, static star => Assert.Equal((true, Vector3.One), (star.goalCompleteParent.Object.Active, star.goalCompleteCheckmark.LocalScale)));
            Assert.Equal((true, false), (Screen.bonusCompleteParent.Object.Active, Screen.bonusIncompleteParent.Object.Active));
            UIManager.instance.OnAndroidBackButtonPressed();
        }
        stage.RunFor(1);
        Assert.True(UIManager.instance.IsShowingUI<KTRResultsController>());
        // This part holds for each interruption, Escape included. The goals count as seen and no
        // progress is left in the queue, so nothing would be rewarded or shown a second time.
        Assert.All(Goals.Goals, static goal => Assert.Equal(KTRGoal.GoalState.AwardedAndSeen, goal.currentGoalState));
        Assert.Null(KTRProgressionManager.instance.PeekProgressionDeltaQueue());
        Assert.Equal((4u, false), (KTRProgressionManager.instance.GetPlayerLevel(), UIManager.instance.progressionBarController.visible));
    }

    [Fact]
    public void A_click_while_the_goals_of_yesterday_turn_leaves_none_of_them()
    {
        stage.Host.Advance(24 * 60 * 60);
        stage.RunFrame();
        // New goals are put in just after midnight and won at once, so the click falls while the
        // window is still busy with the change.
        GoalTests.Give(reachedByLastPair);
        WinWithLastPair();
        stage.RunFor(0.5f);
        GameManager.instance.gameLogic.OnTouchStarted(default);
        stage.RunFor(2);
        Assert.Equal(Today, Shown);
    }

    [Fact]
    public void Whoever_wants_no_animations_goes_on_to_the_results_with_the_same_reward()
    {
        GoalTests.Give(reachedByLastPair);
        Goals.SetGoalAnimationsEnabled(false);
        // Zero means that no window for a new level came up on the way. The level must still be 4,
        // the same as with animations.
        Assert.Equal(0, WinWithLastPair());
        Assert.True(UIManager.instance.IsShowingUI<KTRResultsController>());
        Assert.Null(KTRProgressionManager.instance.PeekProgressionDeltaQueue());
        Assert.Equal(4u, KTRProgressionManager.instance.GetPlayerLevel());
    }

    void Show()
    {
        UIManager.instance.ShowGoalsUI();
        stage.RunFor(1);
    }

    /// <summary>Until the goals are there, or the results. Returns how often a new level was told of.</summary>
    int WinWithLastPair()
    {
        var levels = 0;
        var logic = GameManager.instance.gameLogic;
        // One stack with cards is left, and matching it wins the deal. On a table with more cards
        // this move would not, so the stage must have been started for the last pair.
        var last = logic.playfield.tableaus.First(static stack => !stack.IsEmpty).stackIndex;
        logic.HandleMoveMade(new(last, GameLogic.NoStack, 1, 0, (int)GameLogic.MoveType.Match, isUndo: false));
        // Waits at most 60 times half a second, which is 30 seconds. If neither window comes, the
        // loop just ends and the caller's own check has to fail.
        for (var i = 0; i < 60 && !UIManager.instance.IsShowingUI<KTRResultsController>() && Open is null; i++)
        {
            stage.RunFor(0.5f);
            if (!UIManager.instance.IsLevelUpViewShowing()) continue;

            UIManager.instance.OnAndroidBackButtonPressed();
            levels++;
        }
        return levels;
    }

    /// <summary>Says yes to what is asked.</summary>
    void Answer()
    {
        stage.RunFor(0.5f);
        // Throws when no question is open, so each use also checks that the game did ask.
        UIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.RunFor(1);
    }
}
