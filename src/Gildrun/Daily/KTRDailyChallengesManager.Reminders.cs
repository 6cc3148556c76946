using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using static Gildrun.Engagement.KTRNotificationManager;

namespace Gildrun.Daily;

// In the evening, by the clock of the device, for players who want to hear of new deals.
public sealed partial class KTRDailyChallengesManager : KTRINotificationProvider
{
    const int NotificationHour = 20;
    const string NOTIFICATION_FLAG = "isDailyChallengeReminder";

    static readonly (int Days, KTRRequestCodes Code)[] reminders =
    [
        (1, KTRRequestCodes.DailyChallenge), (2, KTRRequestCodes.DailyChallenge_2), (3, KTRRequestCodes.DailyChallenge_3),
        (7, KTRRequestCodes.DailyChallenge_4), (30, KTRRequestCodes.DailyChallenge_5),
    ];

    // The days are counted from here.
    DateTime notificationsScheduledDate;

    public bool notificationsEnabled { get; private set; }
    public KTRDailyChallengeNotificationPrompt notificationPrompt { get; } = new();
    public KTRDailyChallengeInGameReminder inGameReminder { get; } = new();

    public static DateTime GetNotificationTimeForDate(DateTime date) => date.Date.AddHours(NotificationHour);

    public bool IsNotificationScheduledForDate(DateTime date) =>
        notificationsEnabled && Array.Exists(reminders, reminder => notificationsScheduledDate.AddDays(reminder.Days) == date.Date);

    public void EnableNotifications() => SetNotificationsEnabled(true);
    public void DisableNotifications() => SetNotificationsEnabled(false);

    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule() => !notificationsEnabled ? [] :
        [.. from reminder in reminders select MakeReminder(reminder.Days, reminder.Code) into made where made.fireDate >= KTRDateTime.Now select made];

    void SetNotificationsEnabled(bool enabled)
    {
        if (notificationsEnabled == enabled) return;

        notificationsEnabled = enabled;
        RefreshNotifications();
    }

    void RefreshNotifications()
    {
        notificationsScheduledDate = KTRDateTime.Today;
        KTRNotificationManager.instance.RefreshLocalNotifications();
    }

    KTRNotification MakeReminder(int days, KTRRequestCodes code) => new(code, NOTIFICATION_CHANNEL_ID_DAILY_CHALLENGE,
        KTRLocalization.GetSeveral("KTR.DAILY_CHALLENGE_NOTIFICATION_TITLE").SelectRandom()!,
        KTRLocalization.GetSeveral("KTR.DAILY_CHALLENGE_NOTIFICATION_BODY").SelectRandom()!,
        GetNotificationTimeForDate(notificationsScheduledDate.AddDays(days)))
    {
        userInfo = { [NOTIFICATION_FLAG] = true, [IdKey] = (int)code, [IntervalKey] = days },
    };
}
