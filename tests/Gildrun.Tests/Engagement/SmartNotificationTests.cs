/*
 * Tests how reminders are spread over days and hours, how the scheduler learns what a player
 * responds to, and which past reminders are reported at the next start. The constructor starts a
 * game and puts a scheduler with a fixed configuration into the static notification manager, which
 * the first two tests drive. What has been learned is checked through the save data, so those
 * checks cover storage as well. The third test uses an archive of its own and moves the clock of
 * the stage.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using static Gildrun.Engagement.KTRNotificationManager;
using static Gildrun.Engagement.KTRSmartNotificationSystemConfiguration;

namespace Gildrun.Tests.Engagement;

// This game leaves both off; another one may not.
public sealed class SmartNotificationTests : IDisposable
{
    /// <summary>
    /// One object serves the schedulers of all tests here, so a test must not change it. At noon,
    /// slots 1 and 2 are already over for today, which leaves slot 3 (12:01 to 14:00) and the
    /// single moment of slot 4 at 18:00.
    /// </summary>
    static readonly KTRSmartNotificationSystemConfiguration configuration = new()
    {
        items =
        [
            new(KTRSmartNotificationTag.Goals, KTRRequestCodes.NewGoals),
            new(KTRSmartNotificationTag.Goals, KTRRequestCodes.GoalsLeft, modPriority: 1),
            new(KTRSmartNotificationTag.Streak, KTRRequestCodes.DailyStreak_Generic_1, DateSetting.Same),
            new(KTRSmartNotificationTag.Streak, KTRRequestCodes.DailyStreak_Badge, DateSetting.Ignore),
        ],
        smartTags = [new(KTRSmartNotificationTag.Goals, normal: 2, dayZero: true), new(KTRSmartNotificationTag.Streak)],
        timeslots = [new(1, new(9, 0), new(10, 0)), new(2, new(10, 0), new(11, 59)), new(3, new(12, 1), new(14, 0), weekday: 5), new(4, new(18, 0), new(18, 0))],
        today = [new(new(13, 0), 1)],
        days = [2, 2],
    };

    // It is noon of 22 December, a Tuesday.
    readonly GameStage stage = new();

    /// <summary>
    /// The manager is reached through its static instance, so the stage has to exist before the
    /// scheduler can be replaced. The field initializer sees to that, as it runs ahead of this
    /// body.
    /// </summary>
    public SmartNotificationTests()
    {
        stage.RunFor(0.2f);
        Reminders.smartNotificationsScheduler = new(configuration);
    }

    static KTRNotificationManager Reminders => KTRNotificationManager.instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Each_day_brings_one_reminder_of_a_kind_at_a_time_that_suits()
    {
        KTRRequestCodes[] wanted =
            [KTRRequestCodes.NewGoals, KTRRequestCodes.GoalsLeft, KTRRequestCodes.DailyStreak_Generic_1, KTRRequestCodes.DailyStreak_Badge, KTRRequestCodes.PuzzlePiece];
        // Three in the morning lies outside all the slots. A reminder that comes back with this
        // time was left alone, and one between 12 and 14 o'clock was moved.
        var time = KTRDateTime.Today.AddDays(2).AddHours(3);
        var plan = Reminders.smartNotificationsScheduler!.ScheduleNotificationsFromAvailable([.. wanted.Select(code => Reminder(code, time))])
            .ToDictionary(static reminder => reminder.requestCode, static reminder => reminder.fireDate);

        // The badge reminder is set to ignore dates and the puzzle piece is missing from the
        // configuration, so both keep the time they came with.
        Assert.Equal((time, time), (plan[KTRRequestCodes.DailyStreak_Badge], plan[KTRRequestCodes.PuzzlePiece]));
        // Both goal reminders share a tag and can't have the same day. The one with the higher
        // priority gets today, and the other follows tomorrow.
        Assert.InRange(plan[KTRRequestCodes.GoalsLeft], KTRDateTime.Today.AddHours(12), KTRDateTime.Today.AddHours(14));
        Assert.InRange(plan[KTRRequestCodes.NewGoals], KTRDateTime.Today.AddDays(1).AddHours(12), KTRDateTime.Today.AddDays(1).AddHours(14));
        // DateSetting.Same holds the reminder to its own day, two days ahead, and lets just the
        // hour move.
        Assert.InRange(plan[KTRRequestCodes.DailyStreak_Generic_1], KTRDateTime.Today.AddDays(2).AddHours(12), KTRDateTime.Today.AddDays(2).AddHours(14));
    }

    [Fact]
    public void What_the_player_likes_is_learned_once_a_day_and_forgotten_slowly()
    {
        var scheduler = Reminders.smartNotificationsScheduler!;
        scheduler.IncrementHistoryForTag(KTRSmartNotificationTag.Goals);
        scheduler.IncrementHistoryForTag(KTRSmartNotificationTag.Goals);
        // Two increments on the same day count as one.
        Assert.Equal(1, Learned().GetModifier(KTRSmartNotificationTag.Goals));

        // From noon, 25 hours lead to 13:00 on the next day, which counts as a new day and lies
        // within slot 3.
        stage.Host.Start = stage.Host.Start.AddHours(25);
        scheduler.IncrementHistoryForTag(KTRSmartNotificationTag.Goals);
        scheduler.OnNotificationOpened(KTRRequestCodes.GoalsLeft);
        scheduler.OnAppResume();
        scheduler.OnAppPause();
        // Yesterday's 1 and today's increment make 2; the opened reminder and the resume that
        // follows bring it to 4.
        Assert.Equal(4, Learned().GetModifier(KTRSmartNotificationTag.Goals));
        Assert.Equal(new() { [3] = 3 + 2, [4] = 2 }, Learned().MakeTimeslotPriorityModData());

        stage.Host.Start = stage.Host.Start.AddDays(29);
        scheduler.OnAppResume();
        scheduler.OnAppResume();
        scheduler.ScheduleNotificationsFromAvailable([]);
        // After 29 days the tag loses one point, from 4 to 3, although the app resumes twice and
        // schedules once. Slot 3 falls from 5 to 0 in the same time.
        Assert.Equal(3, Learned().GetModifier(KTRSmartNotificationTag.Goals));
        Assert.Equal(0, Learned().MakeTimeslotPriorityModData()[3]);
    }

    [Fact]
    public void The_next_start_tells_the_last_five_that_came_meanwhile()
    {
        var archive = new KTRNotificationReceivedHistoryArchive();
        // Request codes 1 to 8 double as the hours until each reminder is due, so the codes in the
        // report tell which ones were picked.
        archive.OnDidScheduleLocalNotifications(Enumerable.Range(1, 8).Select(hours => Reminder((KTRRequestCodes)hours, KTRDateTime.Now.AddHours(hours))));
        using var store = new KTRDictionaryStorage();
        archive.SaveMyData(store);
        archive = new();
        archive.LoadMyData(store);

        var parameters = new Dictionary<string, string>();
        archive.AddOnStartParameters(parameters);
        // Nothing is due yet, and then no entry is written at all, not even an empty one.
        Assert.Empty(parameters);
        stage.Host.Start = stage.Host.Start.AddHours(7);
        archive.AddOnStartParameters(parameters);
        // The seconds are cut after their first digit because the stage has already run for a
        // moment past noon.
        Assert.StartsWith("7: 2026-12-22 19:00:0", parameters["notification_received"]);
        // Seven reminders are due by now, the seventh just at this time. The newest five are
        // listed from the latest back, and the comma after each entry leaves the empty part at the
        // end.
        Assert.Equal(["7", "6", "5", "4", "3", ""], parameters["notification_received"].Split(',').Select(static part => part.Split(':')[0]));
    }

    /// <summary>What the next start would know.</summary>
    static KTRSmartNotificationHistoryArchive Learned()
    {
        // Goes through a save and a load instead of looking into the live scheduler. The prefix
        // has to match the one under which the manager stores this archive, or the new archive
        // would stay empty.
        using var store = new KTRDictionaryStorage();
        Reminders.SaveMyData(store);
        var archive = new KTRSmartNotificationHistoryArchive();
        store.LoadMyDataWithPrefix(archive, "SmartNotification_");
        return archive;
    }

    static KTRNotification Reminder(KTRRequestCodes code, DateTime time) => new(code, NOTIFICATION_CHANNEL_ID_NEW_GOALS, "Gildrun", "Come and see", time);
}
