using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Asks after some days of play for a rating, a few times, and again only after a year.</summary>
public sealed partial class KTRAppRater : Prompt
{
    const string START_DATE_KEY = "AppRater_StartDate";
    const string NUM_PROMPTS_SHOWN_KEY = "AppRater_NumPromptsShown";
    const string LAST_PROMPT_SHOWN_DATE_KEY = "AppRater_LastPromptShownDate";
    const string DONT_SHOW_AGAIN_KEY = "AppRater_DontShowAgain";
    const string RATED_KEY = "AppRater_Rated";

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
        if (ShouldShow()) PreloadReviewIfNeeded();
    }

    public override bool ShouldShow()
    {
        if (Contacts.GamePage is null && !IsReviewSupported) return false;

        var now = KTRDateTime.Now;
        CheckForNewCycle(now);
        return !rated && !dontShowAgain && IsDayOfPrompt(now);
    }

    public override void Show()
    {
        (lastPromptShownDateTime, numPromptsShown) = (KTRDateTime.Now, numPromptsShown + 1);
        Report(KTRAnalyticsKeys.RATE_MESSAGE_SHOWN);
        if (IsReviewSupported) ShowReview();
        else ShowMessageBox();
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(START_DATE_KEY, startDateTime);
        writer.SetInt(NUM_PROMPTS_SHOWN_KEY, numPromptsShown);
        writer.SetDateTime(LAST_PROMPT_SHOWN_DATE_KEY, lastPromptShownDateTime);
        writer.SetBool(DONT_SHOW_AGAIN_KEY, dontShowAgain);
        writer.SetBool(RATED_KEY, rated);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        startDateTime = reader.GetDateTime(START_DATE_KEY, KTRDateTime.Now);
        numPromptsShown = reader.GetInt(NUM_PROMPTS_SHOWN_KEY, 0);
        lastPromptShownDateTime = reader.GetDateTime(LAST_PROMPT_SHOWN_DATE_KEY, default);
        dontShowAgain = reader.GetBool(DONT_SHOW_AGAIN_KEY, false);
        rated = reader.GetBool(RATED_KEY, false);
    }

    void CheckForNewCycle(DateTime now)
    {
        if (lastPromptShownDateTime == default || (now - lastPromptShownDateTime).TotalDays < daysBetweenCycles) return;

        (startDateTime, lastPromptShownDateTime, numPromptsShown) = (now, default, 0);
        dontShowAgain = rated = false;
    }

    /// <summary>The last day of the list that has come decides, unless it had its prompt.</summary>
    bool IsDayOfPrompt(DateTime now)
    {
        var last = Array.FindLast(promptDaysList, day => (now - startDateTime).Days >= day);
        if (last <= 0) return false;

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

        void Decline()
        {
            dontShowAgain = box.IsChecked;
            Report(dontShowAgain ? KTRAnalyticsKeys.NO_RATE : KTRAnalyticsKeys.REMIND);
        }
    }

    void Rate()
    {
        rated = true;
        Report(KTRAnalyticsKeys.RATED);
        KTRGameManagerBase.LaunchAppStorePage();
    }
}
