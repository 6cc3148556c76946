/*
 * Gathers in one snapshot what a survey demands and what is true of the player, for
 * KTRSurveyPrompter to judge. Read takes the survey from the ad parameters and the rest from the
 * game, its tests and the device, and decides nothing itself. It builds a new KTRSurveyData at
 * each call, so the time and the state of the network are those of the moment.
 */
using System.Text;
using Gildrun.Core;

namespace Gildrun.Ads;

/// <summary>Reads what the parameters say of a survey, and what the game knows of its player.</summary>
static class KTRAdParamsSurveyDataProvider
{
    const char FirebaseValueDelimiter = '{';

    public static KTRSurveyData Read()
    {
        var (adverts, game) = (KTRAdManager.instance, KTRGameManagerBase.instance);
        // Compared below with the names of the enum, whatever their case. A name that fits no
        // platform drops out without an error.
        var platforms = adverts.GetAdParamArray("surveyPlatforms");
        return new()
        {
            surveyUrl = FillIn(adverts.GetAdParamString("surveyUrl", "")),
            surveyVersion = adverts.GetAdParamInt("surveyVersion", 1),
            minDaysBetweenPrompts = adverts.GetAdParamInt("surveyMinDays", 3),
            maxSurveyPrompts = adverts.GetAdParamInt("surveyMaxPrompts", 2),
            validAppVersions = adverts.GetAdParamArray("surveyAppVersions"),
            validPlatforms = [.. Enum.GetValues<DevicePlatform>().Where(platform => platforms.Contains(platform.ToString(), StringComparer.OrdinalIgnoreCase))],
            isSurveyForExistingUsersOnly = adverts.GetAdParamBool("surveyExistingUsersOnly", false),
            requiredABTestName = adverts.GetAdParamString("surveyABTestName", ""),
            requiredABTestBucketId = adverts.GetAdParamInt("surveyABTestBucketId", -1),
            requiredFirebaseBucketGroup = adverts.GetAdParamString("surveyFirebaseBucketGroup", ""),
            requiredFirebaseTestNames = Split("surveyFirebaseTestNames"),
            firebaseOverrideUrls = [.. Split("surveyFirebaseOverrideUrls").Select(FillIn)],
            currentAppVersion = KTRUtil.versionFull,
            isExistingUser = game.isExistingUser,
            activeABTests = KTRABTestManager.instance.GetActiveABTests().Where(static test => test.isUserInTest)
                .ToDictionary(static test => test.testName, static test => test.GetBucket()?.id ?? -1),
            firebaseABTests = game.firebaseRemoteConfig.GetFirebaseABTests(),
            isEnglish = Device.Culture.TwoLetterISOLanguageName == "en",
            isInternetAccessible = KTRUtil.IsInternetAvailable(),
            currentTime = KTRDateTime.Now,
            currentVersionInstallTime = game.currVersionInstallDateTime,
        };

        // "a{{c" gives three entries with an empty one in the middle. That place must stay,
        // because test names and override addresses are matched by position.
        string[] Split(string key) => adverts.GetAdParamString(key, "").Split(FirebaseValueDelimiter);
    }

    /// <summary>
    /// The helper changes the builder in place, so the text is copied in and out again.
    /// KTRSurveyPrompter tells one survey from the next by the filled-in address.
    /// </summary>
    static string FillIn(string url)
    {
        var address = new StringBuilder(url);
        KTRUtil.ReplaceStringBuilderDataParameters(address);
        return address.ToString();
    }
}
