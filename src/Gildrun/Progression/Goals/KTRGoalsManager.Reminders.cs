/*
 * Brings players back to the goals by local notifications. OfferReminders leads to the prompt, and
 * SetGoalNotificationsEnabled keeps the choice and has the notification manager refresh. The list
 * for the manager comes from GetLocalNotificationsToSchedule, which is empty while the choice is
 * off.
 */
using Gildrun.Engagement;
using static Gildrun.Engagement.KTRNotificationManager;

namespace Gildrun.Progression;

// For players who have not come back to the goals.
public sealed partial class KTRGoalsManager : KTRINotificationProvider
{
    const string NOTIFICATION_FLAG = "isNewGoalsReminder";

    static readonly EveningReminders reminders = new(
        NOTIFICATION_CHANNEL_ID_NEW_GOALS, NOTIFICATION_FLAG, "KTR.DAILY_CHALLENGE_NOTIFICATION_TITLE", static days => $"KTR.GOAL_NOTIFICATION_D{days}_BODY",
        KTRRequestCodes.NewGoals, KTRRequestCodes.RetentionTwoDays, KTRRequestCodes.RetentionThreeDays,
        KTRRequestCodes.RetentionSevenDays, KTRRequestCodes.RetentionThirtyDays);

    readonly KTRDailyGoalsNotificationPrompt notificationPrompt = new();

    public bool goalNotificationsEnabled { get; private set; }

    /// <summary>A good moment to ask for them: all three goals have just been reached.</summary>
    public void OfferReminders(Action done)
    {
        // If the question is not taken up, the prompt will not run done, so it is called here and
        // the caller is not left waiting.
        if (!Logic.AskDuringCelebration(() => notificationPrompt.AttemptToShow(done))) done();
    }

    public void SetGoalNotificationsEnabled(bool enabled)
    {
        // Must be set before the refresh below, since the list of notifications depends on it.
        goalNotificationsEnabled = enabled;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD,
            enabled ? KTRAnalyticsKeys.SETTING_GOALS_NOTIFICATION_ON : KTRAnalyticsKeys.SETTING_GOALS_NOTIFICATION_OFF);
        KTRNotificationManager.instance.RefreshLocalNotifications();
    }

    /// <summary>
    /// Today counts as open while a goal is not awarded: true with two of three awarded, false with
    /// all three or with no goals yet.
    /// </summary>
    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule() =>
        goalNotificationsEnabled ? reminders.GetForEachDay(isTodayOpen: Goals.Any(static goal => !goal.isAwarded)) : [];
}
