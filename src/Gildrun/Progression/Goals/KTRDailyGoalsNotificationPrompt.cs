/*
 * Offers to turn on goal reminders in a message box, at the times that ReminderOffers allows.
 * AttemptToShow checks, logs, shows the box and notes the offer; the answer comes later through
 * Accept or Decline. What is saved is the state of the offers, while the switch itself belongs to
 * KTRGoalsManager.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Asks whether the player wants to be reminded of goals.</summary>
public sealed class KTRDailyGoalsNotificationPrompt : KTRISaveable
{
    readonly ReminderOffers offers = new();

    /// <summary>False when this is not the time to ask. The callback then never comes.</summary>
    public bool AttemptToShow(Action onCloseCallback)
    {
        // Leaving here notes nothing, so a refused attempt does not count as an offer.
        if (KTRGoalsManager.instance.goalNotificationsEnabled || !offers.IsNextOneDue) return false;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_PROMPT_GOALS);
        Show(onCloseCallback);
        offers.Note();
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => offers.SaveMyData(writer);
    public void LoadMyData(KTRIStorageReader reader) => offers.LoadMyData(reader);

    /// <summary>
    /// Cancelling counts as a no and is logged like one. The caller's callback hangs on the
    /// dismissal and not on the answer.
    /// </summary>
    static void Show(Action onDismissed) => KTRUIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_TITLE)
        .SetMainText(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_TEXT)
        .SetImage(MessageBoxImages.ThumbsUp)
        .SetButton1(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_NO, Decline)
        .SetButton2(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_YES, Accept)
        .SetCancelAction(Decline)
        .SetOnDismissedAction(onDismissed)
        .Show();

    static void Decline() => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_PROMPT_NO_GOALS);

    static void Accept()
    {
        // From now on AttemptToShow returns false, for as long as the reminders stay on.
        KTRGoalsManager.instance.SetGoalNotificationsEnabled(true);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_PROMPT_YES_GOALS);
    }
}
