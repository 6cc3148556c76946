/*
 * Opens the goals window over a dealt game and checks swapping a goal, playing for one, the change
 * at midnight and the way in from a reminder. The tests compare two sources: Shown reads the texts
 * on the views, Today those of the goals manager. They differ while the views are still turning
 * over to new goals, which is why the tests run the stage for a while before they expect both to
 * agree.
 */
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Screens;

public sealed class GoalsScreenTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    public GoalsScreenTests() => stage.FinishDeal();

    static KTRGoalsManager Goals => KTRGoalsManager.instance;
    /// <summary>
    /// Null while the window is not showing. Screen and Shown need it open.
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
        // Today builds a new array on each call, so this copy keeps the old texts after the swap.
        var before = Today;
        Screen.goalViews[1].buttonSkip.Clicked.Invoke();
        Answer();
        // Just the middle goal may change, and its view must already show the new text.
        Assert.Equal([before[0], Today[1], before[2]], Shown);
        Assert.NotEqual(before[1], Today[1]);

        // Once told, the player is asked only when something would be lost.
        Screen.goalViews[1].buttonSkip.Clicked.Invoke();
        stage.RunFor(1);
        Assert.Equal(Today, Shown);
    }

    [Fact]
    public void A_game_for_a_goal_takes_the_place_of_the_present_one_once_the_player_agrees()
    {
        Show();
        var deal = GameManager.instance.gameLogic.currDeal;
        Screen.goalViews[0].buttonPlay.Clicked.Invoke();
        // The click alone must leave the present deal alone, as the question is still open.
        Assert.Same(deal, GameManager.instance.gameLogic.currDeal);

        Answer();
        Assert.NotSame(deal, GameManager.instance.gameLogic.currDeal);
        Assert.Equal((null, true, "Goal"), (Open, Goals.isCurrDealFromGoals, GameManager.instance.gameLogic.currDeal!.dealEntryPoint));

        // A deal from elsewhere has to clear the mark, or its result could be taken for that of a
        // goal's game.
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
        // Moves the clock by a whole day. One frame is enough for the manager to notice.
        stage.Host.Advance(24 * 60 * 60);
        stage.RunFrame();
        Assert.NotEqual(yesterday, Today);
        if (!isOpenAtMidnight) UIManager.instance.ShowGoalsUI();

        // The views begin with yesterday's goals, and the window cannot be finished until they
        // have turned over.
        Assert.Equal(yesterday, Shown);
        Assert.False(Screen.buttonDone.Interactable);
        stage.RunFor(3);
        Assert.Equal(Today, Shown);
        Assert.Equal((true, false), (Screen.buttonDone.Interactable, Goals.hasOldGoals));
    }

    [Fact]
    public void A_reminder_leads_to_the_goals_once_no_other_window_is_open()
    {
        UIManager.instance.ShowSettingsMenu();
        stage.RunFor(0.5f);
        KTRLinkManager.instance.OnNotificationReceived(new Dictionary<string, object?> { ["isNewGoalsReminder"] = true });
        // The settings are still open, so the reminder has to be kept until they are closed.
        Assert.Null(Open);

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        Assert.NotNull(Open);
    }

    void Show()
    {
        UIManager.instance.ShowGoalsUI();
        stage.RunFor(1);
    }

    /// <summary>Says yes to what is asked.</summary>
    void Answer()
    {
        // Gives the message box time to open, and afterwards its answer time to take effect.
        stage.RunFor(0.5f);
        UIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.RunFor(1);
    }
}
