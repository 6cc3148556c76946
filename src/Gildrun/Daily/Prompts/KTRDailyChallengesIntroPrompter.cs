/*
 * Invites players with at least three wins to the deal of the day, no more than once in seven
 * days, until they have played one. The attempt checks wins, archives and date, and tells its
 * caller whether the box came up. The date of the next showing is the one value that is saved.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>Tells players who win, but have never played the deal of a day, that there is one.</summary>
public sealed class KTRDailyChallengesIntroPrompter : KTRISaveable
{
    const int NORMAL_GAMES_WON_REQ = 3;
    const int DAYS_BETWEEN_PROMPTS = 7;
    const string NEXT_SHOW_DATE_TIME_KEY = "DailyChallengeIntro_StartDate";

    DateTime nextShowDateTime;

    public bool AttemptToShowDailyChallengeIntroPrompt()
    {
        var isDue = GameManager.instance.gameLogic.stats.numGamesEverWon >= NORMAL_GAMES_WON_REQ
            && !KTRDailyChallengesManager.instance.archives.hasPlayedAnyChallenges && KTRDateTime.UtcNow >= nextShowDateTime;
        if (isDue) Show();
        return isDue;
    }

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetDateTime(NEXT_SHOW_DATE_TIME_KEY, nextShowDateTime);
    /// <summary>
    /// With nothing stored the date is the year 1, which holds nobody back.
    /// </summary>
    public void LoadMyData(KTRIStorageReader reader) => nextShowDateTime = reader.GetDateTime(NEXT_SHOW_DATE_TIME_KEY, default);

    void Show()
    {
        // Set before the box opens, so the wait runs whatever the player answers: shown on the 1st
        // at noon, it can return from the 8th at noon UTC.
        nextShowDateTime = KTRDateTime.UtcNow.AddDays(DAYS_BETWEEN_PROMPTS);
        Report(KTRAnalyticsKeys.DAILY_PROMPT_FIRST_TIME);
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.DAILY_CHALLENGE_INTRO_TITLE)
            .SetMainText(LocKey.KTR.DAILY_CHALLENGE_INTRO_BODY)
            .SetImage(MessageBoxImages.DailyChallenges)
            .SetButton1(LocKey.KTR.DAILY_CHALLENGE_INTRO_NO, Decline)
            .SetButton2(LocKey.KTR.DAILY_CHALLENGE_INTRO_YES, Accept)
            .SetCancelAction(Decline)
            .Show();
    }

    /// <summary>
    /// Also the cancel action, so closing the box is reported as a refusal.
    /// </summary>
    static void Decline() => Report(KTRAnalyticsKeys.DAILY_PROMPT_FIRST_TIME_DISMISSED);

    static void Accept()
    {
        Report(KTRAnalyticsKeys.DAILY_PROMPT_FIRST_TIME_PLAYED);
        UIManager.instance.PlayDailyChallengeFromPrompt();
    }

    static void Report(string name) => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name);
}
