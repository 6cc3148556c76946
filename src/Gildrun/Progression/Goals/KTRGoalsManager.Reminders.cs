using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using static Gildrun.Engagement.KTRNotificationManager;

namespace Gildrun.Progression;

// In the evening, for who has not come back.
public sealed partial class KTRGoalsManager : KTRINotificationProvider
{
    const int notificationHour = 20;
    const string NOTIFICATION_FLAG = "isNewGoalsReminder";

    static readonly (int Days, KTRRequestCodes Code)[] reminders =
    [
        (1, KTRRequestCodes.NewGoals), (2, KTRRequestCodes.RetentionTwoDays), (3, KTRRequestCodes.RetentionThreeDays),
        (7, KTRRequestCodes.RetentionSevenDays), (30, KTRRequestCodes.RetentionThirtyDays),
    ];

    readonly KTRDailyGoalsNotificationPrompt notificationPrompt = new();

    public bool goalNotificationsEnabled { get; private set; }

    /// <summary>A good moment to ask for them: all three goals have just been reached.</summary>
    public void OfferReminders(Action done)
    {
        if (!notificationPrompt.AttemptToShow(done)) done();
    }

    public void SetGoalNotificationsEnabled(bool enabled)
    {
        goalNotificationsEnabled = enabled;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD,
            enabled ? KTRAnalyticsKeys.SETTING_GOALS_NOTIFICATION_ON : KTRAnalyticsKeys.SETTING_GOALS_NOTIFICATION_OFF);
        KTRNotificationManager.instance.RefreshLocalNotifications();
    }

    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule() => goalNotificationsEnabled
        ? Array.ConvertAll(reminders, static reminder => GetNotificationForDay(reminder.Days, reminder.Code))
        : [];

    static KTRNotification GetNotificationForDay(int days, KTRRequestCodes code)
    {
        var title = KTRLocalization.GetSeveral("KTR.DAILY_CHALLENGE_NOTIFICATION_TITLE").SelectRandom();
        var body = KTRLocalization.GetSeveral($"KTR.GOAL_NOTIFICATION_D{days}_BODY").SelectRandom();
        return new(code, NOTIFICATION_CHANNEL_ID_NEW_GOALS, title!, string.Format(body!, KTRLocalization.Get(LocKey.Game.APP_TITLE)),
            KTRDateTime.Today.AddDays(days).AddHours(notificationHour))
        {
            userInfo = { [NOTIFICATION_FLAG] = true, [IdKey] = (int)code, [IntervalKey] = days },
        };
    }
}
