/*
 * Runs through the timetable of a repeating trial event: how events start, end, get archived and
 * survive closed games or wrong clocks. Live moves the clock while the game runs, and Restart
 * closes the game and opens it again at a shifted time; both then run the game briefly so that it
 * can react. Look sums up the outcome as active start, upcoming start and number of past events.
 * After a restart, the stage field and the static managers belong to the new game, so instances
 * from before must not be kept.
 */
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Trial;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

/// <summary>With the event for trial: it begins every five minutes, from noon on, and lasts four.</summary>
public sealed class EventScheduleTests : IDisposable
{
    /// <summary>
    /// Not readonly, since each restart replaces it. Dispose therefore closes the last stage.
    /// </summary>
    GameStage stage = new(320, 200, "--show", "event");

    static TrialEventManager Event => TrialEventManager.instance;
    static List<KTRIEventArchive> Past => Event.eventArchiveCollection.GetEventArchives();

    [Fact]
    public void Events_come_and_go_while_the_game_runs()
    {
        Assert.Equal(("12:00", "12:05", 0), Look());
        Live(minutes: 4);
        // At 12:04 the first event is over and the next is a minute away, so nothing is active in
        // that gap.
        Assert.Equal((null, "12:05", 1), Look());
        Live(minutes: 1);
        Assert.Equal(("12:05", "12:10", 1), Look());
        Assert.NotEqual(Event.expiredEvent!.eventDefinitionId, Event.activeEvent!.eventDefinitionId);
    }

    // A start at 12:05 and an end at 12:09 lie between.
    [Theory]
    [InlineData(1, "12:00", 0, 1)]
    [InlineData(4, null, 1, 0)]
    [InlineData(6, "12:05", 1, 0)]
    [InlineData(21, "12:20", 1, 0)]
    public void An_event_that_ends_while_the_game_is_closed_is_kept_once(int minutes, string? active, int past, int progress)
    {
        Event.activeEvent!.IncrementEventProgress();
        // The second restart at the same time proves that an ended event isn't archived again.
        // After 21 minutes the events of 12:05, 12:10 and 12:15 have passed too, but the game
        // never saw them, so the archive holds just the one of 12:00.
        Restart(minutes);
        Restart(minutes: 0);
        Assert.Equal((active, past), (Time(Event.activeEvent), Past.Count));
        Assert.Equal(progress, Event.activeEvent?.GetEventProgress() ?? 0);
    }

    [Fact]
    public void A_clock_that_is_corrected_by_some_minutes_brings_no_event_again()
    {
        Live(minutes: 6);
        // Back at 12:00 the game still holds on to the event of 12:05 and the one in the archive,
        // rather than starting the first event over.
        Restart(minutes: -6);
        Assert.Equal(("12:05", "12:10", 1), Look());
        // Ten minutes on from the corrected 12:00 it is 12:10, so the event of 12:05 has joined
        // the archive.
        Live(minutes: 10);
        Assert.Equal(("12:10", "12:15", 2), Look());
    }

    [Fact]
    public void A_computer_that_has_lost_the_time_costs_no_event()
    {
        // Nearly 25 years in minutes (12,960,000), which still fits an int.
        const int minutes = 9000 * 24 * 60;
        Event.activeEvent!.IncrementEventProgress();
        Restart(-minutes);
        Restart(minutes);
        // Back at noon the event is neither ended nor archived, and the progress made before the
        // jump is still there.
        Assert.Equal(("12:00", "12:05", 0), Look());
        Assert.True(Event.activeEvent!.HasMadeProgressInEvent());
    }

    [Fact]
    public void A_win_is_celebrated_to_its_end_before_the_event_ends()
    {
        var logic = GameManager.instance.gameLogic;
        KTREventsHubManager.instance.DismissEventsHub(animated: false);
        foreach (var step in stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun)) stage.Play(step);
        // The event's end passes right after the winning move, while the game still waits for its
        // animation.
        stage.Host.Start += TimeSpan.FromMinutes(4);
        Assert.True(logic.IsWaitingOnAnimationForGameWon());
        stage.RunWhile(() => logic.IsWaitingOnAnimationForGameWon() || logic.IsDoingWinningSequence(), () =>
        {
            // Checked before each frame of the celebration: the event must stay out of the archive
            // until the whole sequence is over.
            Assert.Empty(Past);
            stage.RunFrame();
            // The news of a level waits to be read.
            UIManager.instance.OnAndroidBackButtonPressed();
        });
        stage.RunFor(1.2f);
        // Once the celebration is done, the overdue end is carried out.
        Assert.Single(Past);
    }

    // The first start of a new player asks nothing. The next ones are five minutes apart, each during another event.
    [Theory]
    [InlineData("later later later", 3)]
    [InlineData("later later play later later later", 6)]
    [InlineData("never", 1)]
    public void Whoever_puts_events_off_three_times_is_asked_about_them_no_more(string answers, int expected)
    {
        KTREventsHubManager.instance.RemoveEventLockoutForNewUsers();
        // The event of the week would ask as well.
        KTRHolidayEventsManager.instance.eventPopupSuppression.SetDoNotShowEventPromptsChecked(true);
        var asked = 0;
        // Two more starts follow the listed answers. A question at one of them would raise the
        // count and fail the test.
        foreach (var answer in answers.Split(' ').Concat(["later", "later"]))
        {
            // The message box is looked up again after each restart, so the inner loop ends at the
            // first start that shows none.
            Restart(minutes: 5);
            // One that is over may be told of first.
            while (UIManager.instance.GetShowingUI<KTRMessageBoxController>() is { } question)
            {
                var box = question.currentlyDisplayedElement;
                if (box.title.Text.StartsWith("New event")) asked++;
                box.checkBoxToggle.IsOn = answer == "never";
                (answer == "play" ? box.button2 : box.button1).Clicked.Invoke();
                Restart(minutes: 0);
            }
        }
        Assert.Equal(expected, asked);
    }

    [Fact]
    public void Support_gives_back_finished_events_before_the_last_one()
    {
        // Zero events to give back counts as not handled, so the call returns false.
        Assert.False(Event.HandleMultiRestoreParameters(new Dictionary<string, string> { ["trial"] = "0" }));
        Assert.True(Event.HandleMultiRestoreParameters(new Dictionary<string, string> { ["trial"] = "3" }));
        // The restored events go back from the current one in steps of five minutes, with the
        // newest first.
        Assert.Equal(["11:55", "11:50", "11:45"], Past.Select(static past => past.startTime.ToString("HH:mm")));
        Assert.All(Past, static past => Assert.True(past.eventCompleted && past.rewardsStatus.IsRewardEarned()));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// An event that doesn't exist gives null as its time, so a gap can be compared like any other
    /// state.
    /// </summary>
    static (string? Active, string? Upcoming, int Past) Look() => (Time(Event.activeEvent), Time(Event.upcomingEvent), Past.Count);

    static string? Time(KTRIEventInstance? instance) => instance?.GetEventStartTime().ToString("HH:mm");

    void Live(int minutes)
    {
        stage.Host.Start += TimeSpan.FromMinutes(minutes);
        stage.RunFor(1.2f);
    }

    /// <summary>
    /// Minutes may be negative, to put the clock back. The same arguments are passed again to keep
    /// the trial event in the reopened game.
    /// </summary>
    void Restart(int minutes)
    {
        stage = stage.Reopen(TimeSpan.FromMinutes(minutes), "--show", "event");
        stage.RunFor(1.2f);
    }
}
