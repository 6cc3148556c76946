/*
 * Decides on which days the player is asked for a rating, and shows the prompt. Days are counted
 * from the start of a cycle, and the saved date and number of prompts keep one listed day from
 * prompting twice. A new cycle begins once enough days have passed since the last prompt. Show
 * uses the system's review where it is supported and the message box otherwise.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Asks after some days of play for a rating, a few times, and again only after a year.</summary>
public sealed partial class KTRAppRater : Prompt
{
    int daysBetweenPrompts = 3, daysBetweenCycles = 365;
    int[] promptDaysList = [3, 7, 14];

    DateTime startDateTime, lastPromptShownDateTime;
    int numPromptsShown;
    bool dontShowAgain, rated;

    /// <param name="argPromptDaysList">Days since the cycle began, upwards. Those before a -1 never come.</param>
    public void SetupWithListOfPromptDays(int argDaysBetweenPrompts, int argDaysBetweenCycles, params int[] argPromptDaysList) =>
        (daysBetweenPrompts, daysBetweenCycles, promptDaysList) = (argDaysBetweenPrompts, argDaysBetweenCycles, argPromptDaysList);

    /// <summary>A game is won; soon the player may be asked.</summary>
    public void PrepareRaterIfNeeded()
    {
        // Requested ahead, so that the answer may be there by the time the prompt is shown.
        if (ShouldShow()) PreloadReviewIfNeeded();
    }

    public override bool ShouldShow()
    {
        if (Contacts.GamePage is null && !IsReviewSupported) return false;

        var now = KTRDateTime.Now;
        // The question can change the state: a new cycle may begin here, and it clears the flags
        // tested below.
        CheckForNewCycle(now);
        return !rated && !dontShowAgain && IsDayOfPrompt(now);
    }

    public override void Show()
    {
        (lastPromptShownDateTime, numPromptsShown) = (KTRDateTime.Now, numPromptsShown + 1);
        Report(KTRAnalyticsKeys.RATE_MESSAGE_SHOWN);
        // The prompt is counted and reported by now. A review that falls back to the message box
        // does not pass through Show again, so it counts once.
        if (IsReviewSupported) ShowReview();
        else ShowMessageBox();
    }

    protected override void KeepMyData(KeptValues kept)
    {
        startDateTime = kept.Keep("AppRater_StartDate", startDateTime, KTRDateTime.Now);
        numPromptsShown = kept.Keep("AppRater_NumPromptsShown", numPromptsShown);
        lastPromptShownDateTime = kept.Keep("AppRater_LastPromptShownDate", lastPromptShownDateTime);
        dontShowAgain = kept.Keep("AppRater_DontShowAgain", dontShowAgain);
        rated = kept.Keep("AppRater_Rated", rated);
    }

    void CheckForNewCycle(DateTime now)
    {
        // Counted from the last prompt, not from the start of the cycle. Without any prompt the
        // cycle goes on.
        if (lastPromptShownDateTime == default || (now - lastPromptShownDateTime).TotalDays < daysBetweenCycles) return;

        (startDateTime, lastPromptShownDateTime, numPromptsShown) = (now, default, 0);
        // Players who rated or declined for good can be asked again in the new cycle.
        dontShowAgain = rated = false;
    }

    /// <summary>The last day of the list that has come decides, unless it had its prompt.</summary>
    bool IsDayOfPrompt(DateTime now)
    {
        // With 3, 7 and 14, day 8 gives 7. Before day 3 nothing matches and FindLast returns 0. A
        // -1 matches on any day, so it hides what stands before it until a later entry has come.
        var last = Array.FindLast(promptDaysList, day => (now - startDateTime).Days >= day);
        if (last <= 0) return false;

        // The first prompt needs no distance from another. After one on day 5, the entry for day 7
        // is due, but three days must pass, so the player is asked on day 8.
        return numPromptsShown == 0
            || (lastPromptShownDateTime - startDateTime).Days < last && (now - lastPromptShownDateTime).Days >= daysBetweenPrompts;
    }

    void ShowMessageBox()
    {
        var box = UIManager.instance.CreateMessageBox();
        box.SetTitle(LocKey.KTR.RATE_PROMPT_TITLE)
            .SetMainText(LocKey.Game.APP_RATER_DESC)
            .SetImage(MessageBoxImages.ThumbsUp)
            .SetCheckBox(LocKey.KTR.RATE_PROMPT_DONT_SHOW_AGAIN, isChecked: false)
            .SetButton1(LocKey.KTR.MAYBE_LATER, Decline)
            .SetButton2(LocKey.KTR.RATE_PROMPT_YES_BUTTON, Rate)
            .SetCancelAction(Decline)
            .Show();

        // Serves both the first button and cancelling. Without the tick, the later days of the
        // list still count.
        void Decline()
        {
            dontShowAgain = box.IsChecked;
            Report(dontShowAgain ? KTRAnalyticsKeys.NO_RATE : KTRAnalyticsKeys.REMIND);
        }
    }

    void Rate()
    {
        // Set on the press of the button, before the store page opens; it ends the prompts for
        // this cycle.
        rated = true;
        Report(KTRAnalyticsKeys.RATED);
        KTRGameManagerBase.LaunchAppStorePage();
    }
}
