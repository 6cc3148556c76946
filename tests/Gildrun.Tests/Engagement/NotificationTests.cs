/*
 * Tests which reminders are planned, when they fall due, and what a click on one opens. Providers
 * hand over their wishes, RefreshLocalNotifications gathers them into a plan, and the plan is kept
 * as a file that some tests read back. Time is moved by setting the start of the host's clock
 * forward and running the stage, so that due reminders show as toasts. A clicked one travels on as
 * a link to the feature registered for its key.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Ui;

namespace Gildrun.Tests.Engagement;

public sealed class NotificationTests : IDisposable
{
    readonly GameStage stage = new();

    // The parameters come with the first frames.
    public NotificationTests() => stage.RunFor(0.2f);

    static KTRNotificationManager Reminders => KTRNotificationManager.instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Whoever_stays_away_is_reminded_after_weeks_at_seven_in_the_evening()
    {
        // Nine hours ahead, noon universal time is nine in the evening of the same day. Two weeks
        // on, seven in the evening on 5 January is 10:00 universal time, the value checked for
        // "time".
        stage.Host.TimeZone = TimeZoneInfo.CreateCustomTimeZone("Far east", TimeSpan.FromHours(9), null, null);
        Reminders.RefreshLocalNotifications();

        var plan = (List<object?>)Json.Read(File.ReadAllText(Path.Combine(Folders.Data, ReminderSchedule.FileName)))!;
        var first = (Dictionary<string, object?>)plan[0]!;
        // The stage begins at noon of 22 December, universal time.
        Assert.Equal("2027-01-05T19:00:00", first["fireDate"]);
        Assert.Equal(new DateTimeOffset(2027, 1, 5, 10, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds(), first["time"]);
        Assert.Equal(3, plan.Count);
    }

    [Fact]
    public void A_reminder_that_falls_due_is_a_notice_and_tells_what_it_carries()
    {
        var feature = new Feature { Wanted = [Reminder(-1), Reminder(1), Reminder(30)] };
        Reminders.RegisterNotificationProvider(new Feature { Fails = true });
        Reminders.RegisterNotificationProvider(feature);
        Reminders.RegisterNotificationProvider(feature);
        // Three reminders for staying away and three from the feature, which counts once though it
        // is registered twice. The provider that throws adds none and does not keep the others
        // from being asked.
        Assert.Equal(3 + 3, Reminders.RefreshLocalNotifications().Count);

        KTRLinkManager.instance.RegisterLinkHandler(
            feature, KTRLinkManager.LinkType.Notification, "feature", KTRLinkManager.HandlingContext.LinkReceived, KTRLinkManager.LinkUsageLimit.Unlimited);
        KTRGoalsManager.instance.SetGoalAnimationsEnabled(false);
        stage.FinishDeal();
        // Two minutes on, the reminder set for one minute is due and that for 30 is not. Single
        // also fails if the one already past at planning shows a second toast.
        stage.Host.Start = stage.Host.Start.AddMinutes(2);
        stage.RunFor(1);
        KTRUIManager.instance.uiRoot.Object.Children.Single(static child => child.Name == "Toast").GetInChildren<KTRTMPButton>()!.OnPointerClick(new());
        stage.RunFor(0.1f);
        Assert.Equal("goals", feature.Opened);
    }

    [Fact]
    public void Reminders_are_offered_once_a_week_whatever_they_are_for_and_only_where_they_would_come()
    {
        using var phone = new RemindingPhone();
        // One instance notes the offer and another is asked about it, so the note must be shared
        // and must outlast the new start below. Six days later it still holds, after eight it has
        // run out.
        new ReminderOffers().Note();
        GameManager.instance.OnPause(true);
        var (start, other) = (stage.Host.Start, new ReminderOffers());
        stage.Dispose();
        using var next = new GameStage(start.AddDays(6), 1280, 800);
        Assert.False(other.IsNextOneDue);

        next.Host.Start = start.AddDays(8);
        Assert.True(other.IsNextOneDue);
        // Without a phone that can remind, no offer is due, even though the week is over.
        phone.Dispose();
        Assert.False(other.IsNextOneDue);
    }

    [Fact]
    public void Whoever_wakes_the_computer_after_days_sees_only_what_has_just_fallen_due()
    {
        KTRGoalsManager.instance.SetGoalAnimationsEnabled(false);
        stage.FinishDeal();
        Reminders.RegisterNotificationProvider(new Feature { Wanted = [Reminder(1), Reminder(3 * 24 * 60), Reminder(4 * 24 * 60)] });
        Reminders.RefreshLocalNotifications();

        // All three times have now passed, but only the reminder for the fourth day did so about a
        // minute ago. The other two are days old and must stay silent.
        stage.Host.Start = stage.Host.Start.AddDays(4).AddMinutes(1);
        // A toast can be seen in several of the seconds, so the set counts each object once.
        // Looking every second also catches toasts that come one after another.
        var notices = new HashSet<SceneObject>();
        for (var second = 0; second < 30; second++)
        {
            stage.RunFor(1);
            notices.UnionWith(KTRUIManager.instance.uiRoot.Object.Children.Where(static child => child.Name == "Toast"));
        }
        Assert.Single(notices);
    }

    // They come only while the game is open, so an evening later would be too late.
    [Fact]
    public void Goals_and_pieces_that_are_still_open_are_told_of_this_evening()
    {
        KTRGoalsManager.instance.SetGoalNotificationsEnabled(true);
        KTRPuzzleManager.instance.SetPuzzlePieceNotificationsEnabled(true);
        Assert.Equal(2, CountThisEvening());

        KTRPuzzleManager.instance.AwardNewPieceIfPossible();
        Assert.Equal(1, CountThisEvening());
        // Winning a piece has removed one of the two reminders. With all goals achieved, the win
        // makes the manager drop the other.
        foreach (var goal in KTRGoalsManager.instance.Goals) goal.currentGoalState = KTRGoal.GoalState.Achieved;
        KTRGoalsManager.instance.GameWon();
        Assert.Equal(0, CountThisEvening());

        // Counts how often eight this evening is written in the plan: splitting gives one part
        // more than there are matches, so two reminders make three parts.
        static int CountThisEvening() =>
            File.ReadAllText(Path.Combine(Folders.Data, ReminderSchedule.FileName)).Split($"{KTRDateTime.Today.AddHours(20):s}").Length - 1;
    }

    /// <summary>
    /// Minutes below zero give a time that has passed. The key in userInfo is the one under which
    /// the feature registers for notification links.
    /// </summary>
    static KTRNotification Reminder(int minutes) =>
        new(KTRNotificationManager.KTRRequestCodes.NewGoals, KTRNotificationManager.NOTIFICATION_CHANNEL_ID_NEW_GOALS, "Gildrun", "New goals", KTRDateTime.Now.AddMinutes(minutes))
        {
            userInfo = { ["feature"] = "goals" },
        };

    sealed class Feature : KTRINotificationProvider, KTRILinkHandler
    {
        public string? Opened { get; private set; }
        public KTRNotification[] Wanted { get; init; } = [];
        public bool Fails { get; init; }

        public KTRLinkManager.LinkStatus AttemptHandleLink(KTRLinkManager.PendingLink pendingLink, KTRLinkManager.HandlingContext context)
        {
            Opened = pendingLink.handledValue;
            return KTRLinkManager.LinkStatus.Handle;
        }

        public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule() => Fails ? throw new InvalidOperationException() : Wanted;
    }
}
