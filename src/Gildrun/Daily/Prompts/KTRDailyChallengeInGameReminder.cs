/*
 * Shows a message box that offers today's challenge to players who have reminders on.
 * AttemptToShow asks ShouldShow, notes the day and then shows the box; its return value tells the
 * caller whether one came up. The noted day is saved, so the weekly pause outlasts a restart.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>
/// Says in the game what the evening's reminder would say, to players who are there before it. Those who come every day hear it
/// once a week.
/// </summary>
public sealed class KTRDailyChallengeInGameReminder : KTRISaveable
{
    const string LAST_DISPLAYED_DATE_KEY = "LastDisplayedDate";
    const int DaysBetweenReminders = 7;

    DateTime lastDisplayedDate;

    public bool AttemptToShow()
    {
        if (!ShouldShow()) return false;

        lastDisplayedDate = KTRDateTime.Today;
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.DAILY_CHALLENGE_IN_GAME_REMINDER_TITLE)
            .SetMainText(KTRLocalization.GetSeveral("KTR.DAILY_CHALLENGE_IN_GAME_REMINDER_TEXT").SelectRandom()!)
            .SetImage(MessageBoxImages.DailyChallenges)
            .SetButton1(LocKey.KTR.DAILY_CHALLENGE_IN_GAME_REMINDER_NO)
            .SetButton2(LocKey.KTR.DAILY_CHALLENGE_IN_GAME_REMINDER_YES, UIManager.instance.PlayDailyChallengeFromPrompt)
            .Show();
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetDateTime(LAST_DISPLAYED_DATE_KEY, lastDisplayedDate);
    public void LoadMyData(KTRIStorageReader reader) => lastDisplayedDate = reader.GetDateTime(LAST_DISPLAYED_DATE_KEY, default);

    bool ShouldShow()
    {
        var (days, today) = (KTRDailyChallengesManager.instance, KTRDateTime.Today);
        // Shown on the 1st, it can return on the 8th. The difference is taken without its sign, so
        // a noted day that lies ahead after the clock was set back blocks only while it is less
        // than seven days away. The zero date of a new player passes.
        return days.IsNotificationScheduledForDate(today) && (today - lastDisplayedDate).Duration() >= TimeSpan.FromDays(DaysBetweenReminders) && days.uiLastShown.Date != today
            && KTRDateTime.Now <= days.GetNotificationTimeForDate(today) && !days.archives.HasChallengeBeenCompleted(today);
    }
}
