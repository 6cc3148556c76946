/*
 * Decides, when asked, whether to offer reminders to a player who has won before but has them
 * switched off. A streak length from the list is tried first, and the general offer only when that
 * doesn't apply. Either is marked as seen before the popup opens, so closing it counts too.
 * Accepting goes through SetRemindersEnabled, after which the first check here turns further
 * offers away.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Daily;

// Offers reminders to players who have none: at some lengths of the streak, and once for any.
public sealed partial class KTRDailyStreakManager
{
    const string GenericPopupName = "GenericNotificationReminder";
    const string StreakPopupName = "StreakPopup";

    /// <summary>
    /// Each length needs a text whose key ends in that number: 7 looks for
    /// KTR.DAILY_STREAK_POP_UP_NOTIFICATION_STREAK_7 and is reported as StreakPopup7Days.
    /// </summary>
    static readonly int[] popupStreaks = [3, 7, 14, 30, 50, 100, 365];

    readonly HashSet<int> seenStreakPopUps = [];
    int lastPopupStreakShown = -1;
    bool seenGenericDailyStreakNotification;

    /// <summary>False when there was nothing to ask.</summary>
    public bool AttemptToShowDailyStreakNotification()
    {
        if (!HasEverWon || areRemindersEnabled || !KTRNotificationManager.instance.mayOfferReminders) return false;

        var streak = GetCurrentStreak();
        if (popupStreaks.Contains(streak) && !seenStreakPopUps.Contains(streak) && streak != lastPopupStreakShown + 1)
        {
            lastPopupStreakShown = streak;
            seenStreakPopUps.Add(streak);
            var offer = (LocKey.KTR)LocKey.Find($"KTR.DAILY_STREAK_POP_UP_NOTIFICATION_STREAK_{streak}");
            ShowPopup(KTRLocalization.Get(offer, streak), streak, $"{StreakPopupName}{streak}Days");
            return true;
        }
        // A length already offered falls through to here, so a second call at a streak of 7 can
        // still bring the general offer, if the result of a won game is there.
        if (seenGenericDailyStreakNotification || GameManager.instance.gameLogic.gameWonResult is null) return false;

        seenGenericDailyStreakNotification = true;
        ShowPopup(KTRLocalization.Get(LocKey.KTR.DAILY_STREAK_POP_UP_NOTIFICATION_STREAK_GENERIC), null, GenericPopupName);
        return true;
    }

    void ShowPopup(string text, int? streak, string name)
    {
        KTRNotificationManager.instance.NoteOffer();
        var analytics = KTRAnalyticsManager.instance;
        KTRCoreAudioHooks.instance.dailyStreakNotificationPopupShow.Play();
        analytics.FirePopupShownEvent(name);
        UIManager.instance.ShowStreakReminderPrompt(text, streak, onEnable: () =>
        {
            analytics.FirePopupClickedEvent(name, "Enable");
            KTRCoreAudioHooks.instance.dailyStreakNotificationEnablePressed.Play();
            SetRemindersEnabled(true);
        }, onClose: () =>
        {
            analytics.FirePopupClickedEvent(name, "Close");
            KTRCoreAudioHooks.instance.dailyStreakNotificationPopupClose.Play();
        });
    }
}
