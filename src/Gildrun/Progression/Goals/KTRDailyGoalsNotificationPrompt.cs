using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Asks whether the player wants to be reminded of goals: three times at most, and a week apart.</summary>
public sealed class KTRDailyGoalsNotificationPrompt : KTRISaveable
{
    const int MAX_NUM_TIMES_SHOWN = 3;
    const int MIN_DAYS_BETWEEN_PROMPTS = 7;

    const string NumTimesDisplayedKey = "NumTimesDisplayed";
    const string LastTimeDisplayedKey = "LastTimeDisplayed";

    int numTimesDisplayed;
    DateTime lastTimeDisplayed;

    /// <summary>False when this is not the time to ask. The callback then never comes.</summary>
    public bool AttemptToShow(Action onCloseCallback)
    {
        if (!ShouldShow()) return false;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_PROMPT_GOALS);
        Show(onCloseCallback);
        KTRNotificationManager.instance.NoteOffer();
        (lastTimeDisplayed, numTimesDisplayed) = (KTRDateTime.Now, numTimesDisplayed + 1);
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(NumTimesDisplayedKey, numTimesDisplayed);
        writer.SetDateTime(LastTimeDisplayedKey, lastTimeDisplayed);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        numTimesDisplayed = reader.GetInt(NumTimesDisplayedKey, 0);
        lastTimeDisplayed = reader.GetDateTime(LastTimeDisplayedKey, DateTime.MinValue);
    }

    bool ShouldShow() => !KTRNotificationManager.instance.wereRemindersOffered && !KTRGoalsManager.instance.goalNotificationsEnabled
        && numTimesDisplayed < MAX_NUM_TIMES_SHOWN && KTRDateTime.Now - lastTimeDisplayed >= TimeSpan.FromDays(MIN_DAYS_BETWEEN_PROMPTS);

    static void Show(Action onDismissed) => KTRUIManager.instance.ShowMessageBox(KTRUIManager.instance.CreateMessageBox()
        .SetTitle(KTRLocalization.Get(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_TITLE))
        .SetMainText(KTRLocalization.Get(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_TEXT))
        .SetImage("Message Box Images/Img_Popup_Icon_ThumbsUp_")
        .SetButton1(KTRLocalization.Get(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_NO), Decline)
        .SetButton2(KTRLocalization.Get(LocKey.KTR.GOAL_NOTIFICATION_PROMPT_YES), Accept)
        .SetCancelAction(Decline)
        .SetOnDismissedAction(onDismissed));

    static void Decline() => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_PROMPT_NO_GOALS);

    static void Accept()
    {
        KTRGoalsManager.instance.SetGoalNotificationsEnabled(true);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_PROMPT_YES_GOALS);
    }
}
