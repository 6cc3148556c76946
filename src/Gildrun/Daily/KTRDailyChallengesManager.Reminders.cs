/*
 * Supplies the evening reminders of new deals and holds the switch that turns them on. What is
 * scheduled depends on two values, notificationsEnabled and the day the count starts from.
 * RefreshNotifications moves that day to today and has the notification manager refresh; besides
 * the switch, a won daily game and the opening of the calendar call it too.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using static Gildrun.Engagement.KTRNotificationManager;

namespace Gildrun.Daily;

// For players who want to hear of new deals.
public sealed partial class KTRDailyChallengesManager : KTRINotificationProvider
{
    const string NOTIFICATION_FLAG = "isDailyChallengeReminder";

    readonly EveningReminders reminders = new(
        NOTIFICATION_CHANNEL_ID_DAILY_CHALLENGE, NOTIFICATION_FLAG, "KTR.DAILY_CHALLENGE_NOTIFICATION_TITLE", static _ => "KTR.DAILY_CHALLENGE_NOTIFICATION_BODY",
        KTRRequestCodes.DailyChallenge, KTRRequestCodes.DailyChallenge_2, KTRRequestCodes.DailyChallenge_3,
        KTRRequestCodes.DailyChallenge_4, KTRRequestCodes.DailyChallenge_5);

    // The days are counted from here.
    DateTime notificationsScheduledDate;

    public bool notificationsEnabled { get; private set; }
    public KTRDailyChallengeNotificationPrompt notificationPrompt { get; } = new();
    public KTRDailyChallengeInGameReminder inGameReminder { get; } = new();

    /// <summary>When they come.</summary>
    public int notificationHour => reminders.TimeOfDay.Hours;
    public int notificationMinute => reminders.TimeOfDay.Minutes;

    public DateTime GetNotificationTimeForDate(DateTime date) => reminders.GetTime(date);

    public bool IsNotificationScheduledForDate(DateTime date) =>
        notificationsEnabled && EveningReminders.IsEvening(date, notificationsScheduledDate);

    public void EnableNotifications() => SetNotificationsEnabled(true);
    public void DisableNotifications() => SetNotificationsEnabled(false);

    /// <summary>
    /// An empty list while reminders are off, so a refresh after switching off offers nothing to
    /// schedule.
    /// </summary>
    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule() => notificationsEnabled ? reminders.GetAfter(notificationsScheduledDate) : [];

    void SetNotificationsEnabled(bool enabled)
    {
        // Setting the value it already has must not move the start day or cause a refresh.
        if (notificationsEnabled == enabled) return;

        notificationsEnabled = enabled;
        RefreshNotifications();
    }

    void RefreshNotifications()
    {
        // The start day goes first, because GetLocalNotificationsToSchedule and
        // IsNotificationScheduledForDate both count from it.
        notificationsScheduledDate = KTRDateTime.Today;
        KTRNotificationManager.instance.RefreshLocalNotifications();
    }
}
