/*
 * Decides whether to invite the player to a survey, shows the invitation and remembers what came
 * of it. AttemptToShowSurveyPrompt gets a fresh KTRSurveyData, has CanShowSurvey compare it with
 * the kept state, and counts the prompt once it is shown. ShowSurveyPrompt neither checks nor
 * counts, but its yes button sets currSurveyTaken, which stops further invitations until the
 * address or the version changes.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>Invites the player to a survey on the web, where a server asks for one: a few times at most, and never once it was taken.</summary>
public sealed class KTRSurveyPrompter(Func<KTRSurveyData> dataProvider) : KTRISaveable
{
    string lastSurveyUrl = "";
    int lastSurveyVersion;
    /// <summary>
    /// Not reset for a new survey, so the minimum of days also lies between prompts for different
    /// surveys.
    /// </summary>
    DateTime lastSurveyPromptTime;
    int currSurveyTimesPrompted;
    bool currSurveyTaken;

    public KTRSurveyPrompter() : this(KTRAdParamsSurveyDataProvider.Read) { }

    public bool AttemptToShowSurveyPrompt()
    {
        var survey = dataProvider();
        // An empty address ends it here, before CanShowSurvey can take it for a new survey and
        // reset the counts.
        if (survey.surveyUrl.Length == 0 || !CanShowSurvey(survey, out var overrideUrl)) return false;

        ShowSurveyPrompt(overrideUrl.Length > 0 ? overrideUrl : survey.surveyUrl);
        currSurveyTimesPrompted++;
        lastSurveyPromptTime = survey.currentTime;
        return true;
    }

    public void ShowSurveyPrompt(string url)
    {
        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.SURVEY_PROMPT_TITLE)
            .SetMainText(LocKey.KTR.SURVEY_PROMPT_TEXT)
            .SetImage(MessageBoxImages.Survey)
            .SetCancelAction(static () => Report("SurveyNo"))
            .SetButton1(LocKey.KTR.NO_THANKS, static () => Report("SurveyNo"))
            .SetButton2(LocKey.KTR.TAKE_SURVEY, () =>
            {
                Report("SurveyYes");
                // The press counts as taking the survey; nothing here learns whether it was
                // finished.
                currSurveyTaken = true;
                App.OpenLink(url);
            })
            .Show();
        Report("SurveyPrompt");
    }

    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));
    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));

    /// <summary>
    /// Loading and saving share this one list, so their keys cannot drift apart. Each result is
    /// assigned back, which is how a load reaches the fields.
    /// </summary>
    void Keep(KeptValues kept)
    {
        lastSurveyUrl = kept.Keep("LastSurveyUrl", lastSurveyUrl);
        lastSurveyVersion = kept.Keep("LastSurveyVersion", lastSurveyVersion);
        lastSurveyPromptTime = kept.Keep("LastSurveyPromptTime", lastSurveyPromptTime);
        currSurveyTimesPrompted = kept.Keep("CurrSurveyTimesPrompted", currSurveyTimesPrompted);
        currSurveyTaken = kept.Keep("CurrSurveyTaken", currSurveyTaken);
    }

    bool CanShowSurvey(KTRSurveyData survey, out string overrideUrl)
    {
        overrideUrl = "";
        // Stands before TakeNewSurvey, so an attempt without a network leaves the kept state as it
        // was.
        if (!survey.isInternetAccessible) return false;

        TakeNewSurvey(survey);
        // The wait runs from the later of the two. With a minimum of 3 days, a prompt on day 9 and
        // an update on day 10, the next prompt can come on day 13 at the same hour, as TotalDays
        // counts fractions.
        var lastTime = survey.currentVersionInstallTime > lastSurveyPromptTime ? survey.currentVersionInstallTime : lastSurveyPromptTime;
        return !currSurveyTaken
            && survey.isEnglish
            && currSurveyTimesPrompted < survey.maxSurveyPrompts
            && (survey.currentTime - lastTime).TotalDays >= survey.minDaysBetweenPrompts
            && (survey.validAppVersions.Count == 0 || survey.validAppVersions.Contains(survey.currentAppVersion))
            && (survey.validPlatforms.Count == 0 || survey.validPlatforms.Contains(KTRUtil.GetCompiledPlatform()))
            && (survey.isExistingUser || !survey.isSurveyForExistingUsersOnly)
            && HasMatchingInHouseABTest(survey)
            && HasMatchingFirebaseABTest(survey, out overrideUrl);
    }

    // Also when it is not for this player: what was counted belongs to the former one.
    void TakeNewSurvey(KTRSurveyData survey)
    {
        // A change of either part makes it a new survey, so a higher version at the same address
        // invites again even those who took it.
        if ((survey.surveyUrl, survey.surveyVersion) == (lastSurveyUrl, lastSurveyVersion)) return;

        (lastSurveyUrl, lastSurveyVersion) = (survey.surveyUrl, survey.surveyVersion);
        (currSurveyTimesPrompted, currSurveyTaken) = (0, false);
    }

    /// <summary>
    /// No name lets everybody through. With a name the player must be in that test, even when the
    /// bucket is -1 and any will do.
    /// </summary>
    static bool HasMatchingInHouseABTest(KTRSurveyData survey) =>
        survey.requiredABTestName.Length == 0
        || survey.activeABTests.TryGetValue(survey.requiredABTestName, out var bucket)
            && (survey.requiredABTestBucketId == -1 || survey.requiredABTestBucketId == bucket);

    /// <summary>The player's group may have an address of its own.</summary>
    static bool HasMatchingFirebaseABTest(KTRSurveyData survey, out string overrideUrl)
    {
        overrideUrl = "";
        if (survey.requiredFirebaseBucketGroup.Length == 0) return true;
        if (!survey.firebaseABTests.TryGetValue(survey.requiredFirebaseBucketGroup, out var group)) return false;

        // The place of the group among the names picks the address. With names a and b and a
        // single address, group b matches at 1, finds no address there and leaves overrideUrl
        // empty, so the survey's common address is used.
        for (var i = 0; i < survey.requiredFirebaseTestNames.Count; i++)
        {
            if (survey.requiredFirebaseTestNames[i] != group) continue;

            overrideUrl = survey.firebaseOverrideUrls.ElementAtOrDefault(i) ?? "";
            return true;
        }
        return false;
    }

    static void Report(string eventName) => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, eventName);
}
