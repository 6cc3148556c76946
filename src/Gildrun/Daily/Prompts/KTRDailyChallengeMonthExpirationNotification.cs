/*
 * Warns that last month's challenges are closing and offers to play one of them. AttemptToShow
 * checks the conditions in ShouldShow, marks this run as done and has Show note the time and build
 * the box. Its second button leads to PlayLatest, which deals a day of the previous month. Only
 * lastDayShown is saved; hasShown starts afresh with each run.
 */
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>Tells in the last week of a month that the challenges of the month before are about to close.</summary>
public sealed class KTRDailyChallengeMonthExpirationNotification : KTRISaveable
{
    const int MINIMUM_COMPLETED_CHALLENGES_FOR_WARNING = 5;
    const int LastDays = 7;
    const int DaysBetweenWarnings = 10;
    const string LAST_DAY_SHOWN_KEY = "DAILY_CHALLENGE_EXPIRATION_NOTIFICATION_LAST_SHOWN";

    DateTime lastDayShown;

    /// <summary>In this run of the program.</summary>
    public bool hasShown { get; private set; }

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    public bool AttemptToShow()
    {
        if (!ShouldShow(Days.now)) return false;

        hasShown = true;
        Show();
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetDateTime(LAST_DAY_SHOWN_KEY, lastDayShown);
    public void LoadMyData(KTRIStorageReader reader) => lastDayShown = reader.GetDateTime(LAST_DAY_SHOWN_KEY, default);

    /// <summary>
    /// In a month of 30 days the window opens on the 23rd, as 30 - 23 = 7. It spans eight days,
    /// less than the ten between warnings, so a restart does not bring a second warning in the same
    /// window.
    /// </summary>
    bool ShouldShow(DateTime now) =>
        !hasShown && !GameManager.instance.isFreshInstall
        && Days.archives.totalChallengesCompleted >= MINIMUM_COMPLETED_CHALLENGES_FOR_WARNING
        && DateTime.DaysInMonth(now.Year, now.Month) - now.Day <= LastDays
        && !UIManager.instance.IsShowingUI<KTRIPopup>()
        && (now - lastDayShown).TotalDays >= DaysBetweenWarnings
        // Who began later misses nothing.
        && Days.archives.GetNumEarnedCrownsForMonth(now.AddMonths(-1), jeweledOnly: false) > 0
        && Days.archives.GetCurrentTrophyForMonth(now.AddMonths(-1)) != KTRDailyChallengeTrophyType.Gold;

    void Show()
    {
        lastDayShown = KTRDateTime.Now;
        // Keeps the question about reminders from following within a day of this warning.
        Days.notificationPrompt.ForbidPromptUntilDate(KTRDateTime.Now.AddDays(1));
        // In March the text names February and April; in January, December and February.
        var month = Days.now;
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.DAILY_CHALLENGES_EXPIRATION_HEADER)
            .SetMainText(KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGES_EXPIRATION_MESSAGE, NameOf(month.AddMonths(-1)), NameOf(month.AddMonths(1))))
            .SetImage(MessageBoxImages.Warning)
            .SetButton1(LocKey.KTR.DAILY_CHALLENGES_EXPIRATION_DISMISS_BUTTON)
            .SetButton2(LocKey.KTR.DAILY_CHALLENGES_EXPIRATION_AFFIRM_BUTTON, PlayLatest)
            .Show();
    }

    static void PlayLatest()
    {
        // Looked up when the button is pressed, not when the box is built. With no day left to
        // play, nothing is dealt.
        if (Days.archives.GetNextAvailableDailyChallengeDateInMonth(Days.now.AddMonths(-1)) is not { } day) return;

        // Entry point and deal are set inside the action, so neither changes unless the expedition
        // manager runs it.
        ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(() =>
        {
            GameManager.instance.gameLogic.SetLastKnownEntryPoint("DailyChallengePrompt");
            GameManager.instance.gameLogic.DealDailyChallenge(day);
        });
    }

    static string NameOf(DateTime month) => KTRLocalization.GetMonthName(month.Month, titleCase: false);
}
