/*
 * Offers daily reminders a limited number of times and turns them on if the player agrees.
 * AttemptToShow needs reminders to be off, the earliest date to be reached and the next offer to
 * be due. Other prompts push that date back through ForbidPromptUntilDate. Both the date and the
 * record of offers are saved.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>Asks whether the player wants to be reminded of new deals.</summary>
public sealed class KTRDailyChallengeNotificationPrompt : KTRISaveable
{
    const string EarliestDisplayDateKey = "EarliestDisplayDate";

    /// <summary>
    /// Indexed by the number of earlier displays, so the first uses entry 0. IsNextOneDue has to be
    /// false from a count of three on, and a further offer needs an entry here.
    /// </summary>
    static readonly string[] shownEvents =
        [KTRAnalyticsKeys.NOTIFICATION_PROMPT_1_DC, KTRAnalyticsKeys.NOTIFICATION_PROMPT_2_DC, KTRAnalyticsKeys.NOTIFICATION_PROMPT_3_DC];

    readonly ReminderOffers offers = new();
    DateTime earliestDisplayDate;

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    public bool AttemptToShow()
    {
        if (Days.notificationsEnabled || KTRDateTime.Now < earliestDisplayDate || !offers.IsNextOneDue) return false;

        // Read before Note records this display, and kept so that Accept logs the answer under the
        // same event.
        var shownEvent = shownEvents[offers.numTimesDisplayed];
        offers.Note();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, shownEvent);
        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TITLE)
            .SetMainText(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TEXT)
            .SetImage(MessageBoxImages.ThumbsUp)
            .SetButton1(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_NO)
            .SetButton2(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_YES, () => Accept(shownEvent), ButtonStyle.Blue)
            .Show();
        return true;
    }

    /// <summary>Something else was explained today, and one thing at a time is enough.</summary>
    public void ForbidPromptUntilDate(DateTime allowedDate)
    {
        // The date only moves later: barred until the 10th, a call with the 8th changes nothing.
        if (earliestDisplayDate < allowedDate) earliestDisplayDate = allowedDate;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        offers.SaveMyData(writer);
        writer.SetDateTime(EarliestDisplayDateKey, earliestDisplayDate);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        offers.LoadMyData(reader);
        earliestDisplayDate = reader.GetDateTime(EarliestDisplayDateKey, default);
    }

    /// <summary>
    /// A yes to the second display is logged as the second event's name with "Yes" added, so
    /// answers can be matched to displays.
    /// </summary>
    static void Accept(string shownEvent)
    {
        Days.EnableNotifications();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, shownEvent + "Yes");
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TURNED_ON_DAILY_NOTIFICATIONS, "Activation Type", "Intro");
    }
}
