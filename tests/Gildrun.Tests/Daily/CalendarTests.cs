/*
 * Drives the daily challenge calendar from opening to dealing, together with the crown animation
 * that ends in it and the notice that last month is about to close. A GameStage runs the whole
 * game with a clock and frames the tests control, and the static accessors look up the game's
 * singletons on each use. Tests usually write results into the manager's archives, call Open, act
 * on the displayed element and run frames until the game has caught up. Results have to be in the
 * archives before Open where the first selected day depends on them.
 */
using Gildrun.Ads;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using static Gildrun.Daily.KTRDailyChallengeStatus;

namespace Gildrun.Tests.Daily;

public sealed class CalendarTests : IDisposable
{
    readonly GameStage stage = new();

    /// <summary>
    /// These look their object up anew on each use, so they still fit after a test has replaced the
    /// stage. Screen and Shown need an open calendar.
    /// </summary>
    static KTRDailyChallengesManager Manager => KTRDailyChallengesManager.instance;
    static KTRDailyChallengesController Screen => UIManager.instance.GetShowingUI<KTRDailyChallengesController>()!;
    static KTRDailyChallengesElements Shown => Screen.currentlyDisplayedElement;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Each_month_has_a_trophy_in_each_metal()
    {
        var view = UIManager.instance.uiRoot.Object.AddTrophy(100);
        // Month 0 is loaded as well as 1 to 12, and each of the thirteen needs all four pictures
        // in each metal.
        for (var month = 0; month <= 12; month++)
            for (var trophy = KTRDailyChallengeTrophyType.Bronze; trophy <= KTRDailyChallengeTrophyType.Gold; trophy++)
            {
                view.LoadTrophy(month, trophy, withWreath: true, isDisabled: false);
                foreach (var part in (Picture[])[view.trophyMain, view.wreathLeft, view.wreathRight, view.crownTop]) Assert.NotNull(part.Sprite);
            }
    }

    [Fact]
    public void A_calendar_that_is_used_again_shows_what_is_true_by_then()
    {
        var today = Manager.now.Date;
        Open();
        Assert.Equal((today, today), (Screen.selectedDay, DayWithFrame()));
        UIManager.instance.DismissDailyChallengesUI();
        stage.RunFor(1);

        // With today won, the calendar opened again has to choose the day before and show today's
        // crown, although it opened on today the first time.
        Manager.archives.SetDataForDay(today, CompletedLate, 500, 90, 40);
        Open();
        Assert.Equal((today.AddDays(-1), true), (Screen.selectedDay, Day(today).crownImage.Object.Active));

        // Midnight passes while it is open.
        stage.RunFrame((float)(today.AddDays(1) - Manager.now).TotalSeconds + 1);
        stage.RunFrame();
        Assert.Equal(today.AddDays(1), DayWithFrame());
        // Yesterday's future day is now today, so a click on it must offer the play button.
        Day(today.AddDays(1)).OnPointerClick(new());
        Assert.Equal((today.AddDays(1), true), (Screen.selectedDay, Shown.playButton.Object.Active));

        // The same places now show days of another month.
        Shown.previousMonthButton.targetButton.Clicked.Invoke();
        // Going back a month selects its last day: from 22 December that is 30 November. The day
        // icons are reused, so neither the frame nor a crown may be left over from December.
        Assert.Equal(KTRUtil.GetLastDayOfMonth(today.AddMonths(-1)), Screen.selectedDay);
        Assert.DoesNotContain(Shown.calendar.days, static day => day.currentDayIndicator.Object.Active || day.crownImage.Object.Active);
    }

    [Fact]
    public void A_day_that_closed_while_the_calendar_was_open_gives_way_to_the_next_open_one()
    {
        Open();
        // Eleven days after 22 December it is 2 January, and November has closed. The new today is
        // already won, so pressing play on 5 November must move the selection to 1 January instead
        // of dealing.
        Screen.SelectDay(new(2026, 11, 5));
        Manager.archives.SetDataForDay(new(2027, 1, 2), CompletedOnTime, 500, 90, 40);
        stage.RunFrame((float)TimeSpan.FromDays(11).TotalSeconds);
        Shown.playButton.Clicked.Invoke();
        stage.RunUntil(() => Screen.selectedDay == new DateTime(2027, 1, 1));
    }

    [Fact]
    public void The_chosen_day_is_dealt_and_the_calendar_makes_way()
    {
        var day = Manager.now.Date.AddDays(-3);
        Open();
        Screen.SelectDay(day);
        Shown.playButton.Clicked.Invoke();

        // Dealing takes a number of frames, so the test waits for the date of the current deal and
        // then gives the calendar a second to leave.
        stage.RunUntil(() => GameManager.instance.gameLogic.currDeal?.date == day);
        stage.RunFor(1);
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_day_to_come_is_dealt_to_whoever_stays_for_the_short_break(bool stays)
    {
        var tomorrow = Manager.now.Date.AddDays(1);
        Open();
        Screen.SelectDay(tomorrow);
        // A day to come shows its own button in place of the play button, and that button leads to
        // the short break.
        Assert.Equal((true, false), (Shown.futureDaysButton.Object.Active, Shown.playButton.Object.Active));

        Shown.futureDaysButton.Clicked.Invoke();
        stage.RunUntil(() => UIManager.instance.IsShowingUI<ShortBreakController>());
        // Staying 3.1 seconds is enough to earn the deal. Dismissing the break earlier leaves the
        // old deal on the table and the calendar open.
        if (stays) stage.RunFor(3.1f);
        UIManager.instance.GetShowingUI<ShortBreakController>()!.Dismiss();
        stage.RunFor(1);
        Assert.Equal(stays, GameManager.instance.gameLogic.currDeal!.date == tomorrow);
        Assert.Equal(!stays, UIManager.instance.IsShowingUI<KTRDailyChallengesController>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_crown_lands_in_the_calendar_and_fills_the_meter(bool isSkipped)
    {
        var today = Manager.now.Date;
        // Nine late crowns and today's make ten. The meter must start at 9/31, without the crown
        // still in flight, and reach 10/31 when it lands.
        for (var day = 1; day <= 9; day++) Manager.archives.SetDataForDay(new(today.Year, today.Month, day), CompletedLate, 500, 90, 40);
        Manager.archives.SetDataForDay(today, CompletedOnTime, 500, 90, 40);
        var overlay = UIManager.instance.dailyChallengeVictoryAnimation;
        var ends = 0;
        var step = new KTRCrownVictoryAnimationSequence(today, isTrophyNext: false, overlay);
        // Counting the calls, rather than setting a flag, also catches a callback that runs twice.
        step.StartSequence(() => ends++);

        stage.RunFor(1.6f);
        Assert.Equal((true, "9/31"), (overlay.calendar.Object.ActiveInTree, overlay.calendar.trophyMeter.crownCountLabel.Text));
        // Cancelling without the callback leaves the count of ends at 0 and the meter at 9/31, and
        // the overlay must still be gone afterwards.
        if (isSkipped) step.CancelSequence(performCallback: false, immediate: true);
        stage.RunFor(8);

        Assert.Equal((isSkipped ? 0 : 1, false), (ends, overlay.Object.Active));
        Assert.Equal(isSkipped ? "9/31" : "10/31", overlay.calendar.trophyMeter.crownCountLabel.Text);
    }

    [Fact]
    public void The_crown_still_lands_after_a_double_click_and_when_the_window_turns()
    {
        // The first stage has to end before another starts, since both use the same singletons.
        // The class disposes it again after the test, so Dispose must bear a second call.
        stage.Dispose();
        using var nearlyWon = new GameStage(arguments: ["--last-pair", "--day", "2026-12-22"]);
        var logic = GameManager.instance.gameLogic;
        nearlyWon.RunUntil(() => logic.currDeal?.date.Day == 22);
        nearlyWon.FinishDeal();
        // With --last-pair, this one click wins the game.
        logic.HandleCardClicked(logic.playfield.tableaus[0].GetTopCard()!);

        var overlay = UIManager.instance.dailyChallengeVictoryAnimation;
        // The limit of 1000 frames keeps the test from hanging. If the overlay never appears, the
        // last assertion fails.
        for (var i = 0; i < 1000 && !overlay.Object.Active; i++)
        {
            nearlyWon.RunFrame();
            // The news of a level comes first.
            UIManager.instance.OnAndroidBackButtonPressed();
        }
        // This touch stands for the second half of a double click. It must not end the animation,
        // nor may the change to an upright window that follows.
        logic.OnTouchStarted(default);
        nearlyWon.RunFor(2);
        nearlyWon.Host.Resize(800, 1280);
        nearlyWon.RunFor(1);
        Assert.True(overlay.calendar.Object.ActiveInTree);
    }

    // Seven days before the end of the month, five challenges won, one of them in the month before, and no gold for that.
    [Theory]
    [InlineData(24, 4, 1, true)]
    [InlineData(23, 4, 1, false)]
    [InlineData(24, 3, 1, false)]
    [InlineData(24, 5, 0, false)]
    [InlineData(24, 0, 30, false)]
    public void Whoever_plays_hears_that_last_month_is_about_to_close(int day, int won, int wonLastMonth, bool isTold)
    {
        // Pausing saves the game, so that the next stage can start as a returning player. The
        // clock is then set, and the archives are filled after the manager has taken over the new
        // day.
        GameManager.instance.OnPause(true);
        stage.Dispose();
        using var returned = new GameStage(isNewPlayer: false);
        returned.Host.Start = new(2026, 12, day, 12, 0, 0, DateTimeKind.Utc);
        returned.RunUntil(() => Manager.now.Day == day);
        // Wins fill each month from its first day. Four and one make the five needed on the 24th,
        // seven days before the 31st; three and one are too few, and 30 wins complete November,
        // which leaves nothing to remind of.
        for (var i = 1; i <= won; i++) Manager.archives.SetDataForDay(new(2026, 12, i), CompletedLate, 500, 90, 40);
        for (var i = 1; i <= wonLastMonth; i++) Manager.archives.SetDataForDay(new(2026, 11, i), CompletedLate, 500, 90, 40);

        Assert.Equal(isTold, GameManager.instance.dailyChallengeMonthExpirationNotification.AttemptToShow());
        // A second attempt must fail in each case, including the one where the first succeeded.
        Assert.False(GameManager.instance.dailyChallengeMonthExpirationNotification.AttemptToShow());
    }

    static KTRDailyChallengeDayIcon Day(DateTime date) => Shown.calendar.GetDayIconForDate(date);
    /// <summary>
    /// Assert.Single also proves that exactly one day carries the frame before its date is
    /// returned.
    /// </summary>
    static DateTime DayWithFrame() => Assert.Single(Shown.calendar.days, static day => day.currentDayIndicator.Object.ActiveInTree).date;

    /// <summary>
    /// Opens the calendar and runs 1.5 seconds more, so that tests meet it after its opening.
    /// </summary>
    void Open()
    {
        // No introduction lies over it.
        Manager.hasViewedDailyChallengeMenu = true;
        UIManager.instance.ShowDailyChallengesUI();
        stage.RunUntil(() => UIManager.instance.IsShowingUI<KTRDailyChallengesController>());
        stage.RunFor(1.5f);
    }
}
