/*
 * Follows the daily streak across its screens: the celebration after a win, the flame beside the
 * level, the hub and the offer of reminders. The stage starts with --last-pair, so Win needs one
 * click, and Celebrate first restores a streak of six to make that win the seventh. Tests then
 * turn the window, press Escape or move the clock while a screen is open. Static accessors find
 * the current managers, also after a stage has been replaced.
 */
using Engine.Input;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Daily;

public sealed class StreakScreenTests : IDisposable
{
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");
    GameStage stage = new(arguments: ["--last-pair"]);

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;
    static UIManager Hud => UIManager.instance;
    /// <summary>
    /// Looks through the whole tree, since the celebration is not asked for as a showing screen.
    /// </summary>
    static bool IsCelebrating => Hud.uiRoot.Object.GetInChildren<KTRDailyStreakEndGameController>() is not null;

    public void Dispose()
    {
        stage.Dispose();
        // Most tests never write this file, and File.Delete accepts a missing one.
        File.Delete(parameters);
    }

    [Fact]
    public void A_celebration_waits_until_its_reward_has_been_explained()
    {
        Celebrate();
        stage.RunWhile(() => !Hud.IsStreakRewardPromptShowing);
        // Turning the window must neither close the explanation nor end the celebration behind it.
        // Escape then has to close both.
        stage.Host.Turn();
        stage.RunFor(0.5f);
        Assert.True(IsCelebrating && Hud.IsStreakRewardPromptShowing);

        PressEscape();
        Assert.False(IsCelebrating || Hud.IsStreakRewardPromptShowing);
    }

    [Fact]
    public void A_reward_on_its_way_is_not_explained_after_the_celebration()
    {
        Celebrate();
        // The window turns just before the celebration ends. Afterwards the freeze must have been
        // handed over, with no explanation left behind.
        stage.RunFor(5.9f);
        stage.Host.Turn();
        stage.RunFor(2);
        Assert.False(IsCelebrating || Hud.IsStreakRewardPromptShowing || Streak.pendingFreezeAward);
    }

    [Fact]
    public void The_flame_beside_the_level_goes_out_at_midnight()
    {
        Streak.LogDailyWinStreak(KTRDateTime.Now, awardRewards: false, refreshNotifications: false);
        Hud.progressionBarController.ShowProgressionUI(argIsInteractable: true);
        var flame = Hud.progressionBarController.streakTracker.badge.dailyStreakEarned;
        Assert.True(flame.Active);

        // Nothing is reopened or refreshed by hand. The game has to notice the new day by itself
        // within 2.5 seconds.
        stage.Host.Start = stage.Host.Start.AddDays(1);
        stage.RunFor(2.5f);
        Assert.False(flame.Active);
    }

    [Fact]
    public void The_flame_beside_the_level_leads_nobody_away_from_the_news_of_a_level()
    {
        Hud.ShowLevelUpDialog(2, null);
        Hud.ShowProgressionUI(withInteraction: true);
        // While the news of a level is open, the button must do nothing, though it was made
        // interactive. From the play menu the same button opens the hub.
        Hud.progressionBarController.streakTracker.dailyStreakBtn.Clicked.Invoke();
        Assert.False(Hud.IsShowingUI<KTRDailyStreakHubController>());

        Hud.ShowPlayMenu();
        Hud.progressionBarController.streakTracker.dailyStreakBtn.Clicked.Invoke();
        Assert.True(Hud.IsShowingUI<KTRDailyStreakHubController>());
    }

    [Fact]
    public void The_open_hub_goes_on_to_the_next_day_at_midnight()
    {
        Hud.ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint.PlayMenu);
        Streak.LogDailyWinStreak(KTRDateTime.Now, awardRewards: false, refreshNotifications: false);
        var badge = Hud.GetShowingUI<KTRDailyStreakHubController>()!.currentlyDisplayedElement.badge;
        // The hub was opened before the win, so it has to be refreshed to light the badge. The
        // same badge must later go out without that.
        Hud.RefreshDailyStreakHub();
        Assert.True(badge.dailyStreakEarned.Active);

        stage.Host.Start = stage.Host.Start.AddDays(1);
        stage.RunFor(2.5f);
        Assert.False(badge.dailyStreakEarned.Active);
    }

    [Fact]
    public void Reminders_are_offered_when_the_results_of_the_first_win_were_read_and_once_a_day()
    {
        using var phone = new RemindingPhone();
        stage.FinishDeal();
        Assert.False(Streak.AttemptToShowDailyStreakNotification());
        Win();
        // Back presses close whatever comes before the results. The loop has no limit and ends
        // when the results appear.
        for (; !Hud.IsShowingUI<KTRResultsController>(); stage.RunFrame()) Hud.OnAndroidBackButtonPressed();
        // Two seconds on the results are too short for the offer, four are enough. Once shown, it
        // is not offered again that day.
        stage.RunFor(2);
        Assert.False(Hud.IsShowingUI<KTRDailyStreakPromptController>());

        stage.RunFor(2);
        Assert.True(Hud.IsShowingUI<KTRDailyStreakPromptController>());
        Assert.False(Streak.AttemptToShowDailyStreakNotification());
    }

    [Fact]
    public void The_news_of_the_day_come_after_the_freeze_that_kept_the_streak()
    {
        File.WriteAllText(parameters, """{"DCC_EventID": "try", "DCC_StartDate": "1/1/2026", "DCC_EndDate": "1/1/2027"}""");
        // The win falls two days before the new stage's date, so one day between them is missed.
        // The seventh win earns a freeze, which covers that day, and the hub that tells of it must
        // come before the campaign's message.
        stage.Host.Start = stage.Host.Start.AddDays(-2);
        Streak.AttemptRestoreStreakFromUrl("6", KTRUtil.CalcMD5("6b71e04c9a5d"));
        Streak.LogDailyWinStreak(KTRDateTime.Now, awardRewards: true, refreshNotifications: false);
        GameManager.instance.gameLogic.logicState.gameInProgress = false;
        GameManager.instance.OnPause(true);
        stage.RunFor(1);
        stage.Dispose();
        stage = new(isNewPlayer: false);
        stage.RunFor(1);
        Assert.True(Hud.IsShowingUI<KTRDailyStreakHubController>());

        PressEscape();
        Assert.True(Hud.GetTopmostUI() is KTRMessageBoxController);
    }

    /// <summary>The seventh day in a row, which earns a freeze.</summary>
    void Celebrate()
    {
        // Six restored days and one win make seven. Win stops at the news of a level, which Escape
        // closes to let the celebration through.
        stage.FinishDeal();
        Streak.AttemptRestoreStreakFromUrl("6", KTRUtil.CalcMD5("6b71e04c9a5d"));
        Win();
        stage.RunFor(1);
        PressEscape();
        Assert.True(IsCelebrating);
    }

    void Win()
    {
        var logic = GameManager.instance.gameLogic;
        logic.HandleCardClicked(logic.playfield.tableaus[0].GetTopCard()!);
        stage.RunWhile(() => !Hud.IsLevelUpViewShowing());
    }

    void PressEscape()
    {
        // Both key events go in together, and half a second gives the game time to react.
        stage.Host.Send(HostEvent.KeyDown(Key.Escape), HostEvent.KeyUp(Key.Escape));
        stage.RunFor(0.5f);
    }
}
