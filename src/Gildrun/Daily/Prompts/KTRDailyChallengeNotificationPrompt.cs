using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>Asks whether the player wants to be reminded of new deals: three times at most, and a week apart.</summary>
public sealed class KTRDailyChallengeNotificationPrompt : KTRISaveable
{
    const int MIN_DAYS_BETWEEN_PROMPTS = 7;

    const string NumTimesDisplayedKey = "NumTimesDisplayed";
    const string LastTimeDisplayedKey = "LastTimeDisplayed";
    const string EarliestDisplayDateKey = "EarliestDisplayDate";

    static readonly string[] shownEvents =
        [KTRAnalyticsKeys.NOTIFICATION_PROMPT_1_DC, KTRAnalyticsKeys.NOTIFICATION_PROMPT_2_DC, KTRAnalyticsKeys.NOTIFICATION_PROMPT_3_DC];

    int numTimesDisplayed;
    DateTime lastTimeDisplayed;
    DateTime earliestDisplayDate;

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    public bool AttemptToShow()
    {
        if (!ShouldShow()) return false;

        var shownEvent = shownEvents[numTimesDisplayed++];
        lastTimeDisplayed = KTRDateTime.Now;
        KTRNotificationManager.instance.NoteOffer();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, shownEvent);
        KTRUIManager.instance.ShowMessageBox(KTRUIManager.instance.CreateMessageBox()
            .SetTitle(KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TITLE))
            .SetMainText(KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TEXT))
            .SetImage("Message Box Images/Img_Popup_Icon_ThumbsUp_")
            .SetButton1(KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_NO))
            .SetButton2(KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_YES), () => Accept(shownEvent), ButtonStyle.Blue));
        return true;
    }

    /// <summary>Something else was explained today, and one thing at a time is enough.</summary>
    public void ForbidPromptUntilDate(DateTime allowedDate)
    {
        if (earliestDisplayDate < allowedDate) earliestDisplayDate = allowedDate;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(NumTimesDisplayedKey, numTimesDisplayed);
        writer.SetDateTime(LastTimeDisplayedKey, lastTimeDisplayed);
        writer.SetDateTime(EarliestDisplayDateKey, earliestDisplayDate);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        numTimesDisplayed = Math.Max(0, reader.GetInt(NumTimesDisplayedKey, 0));
        lastTimeDisplayed = reader.GetDateTime(LastTimeDisplayedKey, default);
        earliestDisplayDate = reader.GetDateTime(EarliestDisplayDateKey, default);
    }

    bool ShouldShow() => !KTRNotificationManager.instance.wereRemindersOffered && numTimesDisplayed < shownEvents.Length
        && !Days.notificationsEnabled && KTRDateTime.Now >= earliestDisplayDate && KTRDateTime.Now - lastTimeDisplayed >= TimeSpan.FromDays(MIN_DAYS_BETWEEN_PROMPTS);

    static void Accept(string shownEvent)
    {
        Days.EnableNotifications();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, shownEvent + "Yes");
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TURNED_ON_DAILY_NOTIFICATIONS, "Activation Type", "Intro");
    }
}
