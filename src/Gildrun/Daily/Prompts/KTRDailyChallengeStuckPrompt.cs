/*
 * Decides when to offer the winning moves of the deal in play, shows the box and remembers what
 * limits the next offer. A trigger goes through ShouldShow, then Show, and only then are the marks
 * of this showing set. The box's first button ends the free run of offers after a hint, and from
 * then on the kept times decide; the second button replays the solution.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>Offers to show how the deal of a day is won.</summary>
public sealed class KTRDailyChallengeStuckPrompt : KTRISaveable
{
    /// <summary>What says that the player does not get on.</summary>
    public enum Trigger
    {
        Replay = 1,
        Hint = 2,
        /// <summary>One hint after another had nothing to show.</summary>
        HintOverride = 3,
    }

    const int MAX_TIMES_SHOWN_IN_TIMESPAN = 3;
    const int TIMESPAN_DAYS = 30;
    const int MIN_HOURS_BETWEEN_PROMPTS = 24;

    // The latest first.
    readonly DateTime[] shownForHintTimes = new DateTime[MAX_TIMES_SHOWN_IN_TIMESPAN];
    bool hasShownForReplays;
    bool hasBeenDismissed;

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    public bool AttemptToShow(Trigger trigger)
    {
        if (!ShouldShow(trigger)) return false;

        Show();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.DAILY_STUCK_PROMPT);
        Days.hasShownStuckPromptThisDeal = true;
        // Once true it stays true, so a replay brings up the box a single time; the other triggers
        // leave it as it was.
        hasShownForReplays |= trigger == Trigger.Replay;
        if (trigger != Trigger.Hint) return true;

        // Moves the times one place back and drops the oldest: [c, b, a] becomes [c, c, b], then
        // [now, c, b]. Array.Copy copes with the overlap.
        Array.Copy(shownForHintTimes, 0, shownForHintTimes, 1, MAX_TIMES_SHOWN_IN_TIMESPAN - 1);
        shownForHintTimes[0] = KTRDateTime.Now;
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    /// <summary>
    /// Serves saving and loading alike, so both use the same keys.
    /// </summary>
    void Keep(KeptValues kept)
    {
        hasShownForReplays = kept.Keep("HasShownForReplays", hasShownForReplays);
        hasBeenDismissed = kept.Keep("HasBeenDismissed", hasBeenDismissed);
        for (var i = 0; i < shownForHintTimes.Length; i++) shownForHintTimes[i] = kept.Keep($"LastTimeShown{i}", shownForHintTimes[i]);
    }

    bool ShouldShow(Trigger trigger) => !Days.hasShownStuckPromptThisDeal && GameManager.instance.gameLogic.currDeal?.CanViewShowMeHowToWin() == true
        && trigger switch
        {
            Trigger.Replay => !hasShownForReplays,
            Trigger.Hint => !hasBeenDismissed || IsLongEnoughAgo(),
            _ => true,
        };

    /// <summary>
    /// Asked only after a dismissal. The latest showing must be 24 hours old and the third latest
    /// 30 days: after showings on days 1, 5 and 10, the next can come on day 31. A place not yet
    /// filled holds the year 1 and passes.
    /// </summary>
    bool IsLongEnoughAgo() =>
        KTRDateTime.Now - shownForHintTimes[0] >= TimeSpan.FromHours(MIN_HOURS_BETWEEN_PROMPTS) &&
        KTRDateTime.Now - shownForHintTimes[^1] >= TimeSpan.FromDays(TIMESPAN_DAYS);

    void Show() => KTRUIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.DAILY_CHALLENGE_STUCK_PROMPT_TITLE)
        .SetMainText(LocKey.KTR.DAILY_CHALLENGE_STUCK_PROMPT_TEXT)
        .SetImage(MessageBoxImages.Sad)
        .SetButton1(LocKey.KTR.DAILY_CHALLENGE_STUCK_PROMPT_NO, KeepTrying)
        .SetButton2(LocKey.KTR.DAILY_CHALLENGE_STUCK_PROMPT_YES, ShowHow)
        .Show();

    void KeepTrying()
    {
        hasBeenDismissed = true;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.DAILY_STUCK_PROMPT_REPLAY);
    }

    static void ShowHow()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.DAILY_STUCK_PROMPT_SHOW_HOW);
        GameManager.instance.gameLogic.ReplaySolutionForCurentDeal();
    }
}
