/*
 * Decides by example who is asked to take part in a survey, and how often. The prompter fetches
 * its data through a function that reads the field survey, so a test changes the conditions by
 * assigning that field and then tries again. Offer tries on a list of days, and Answer presses a
 * button of the box that has opened. A prompt that was shown has to be answered before the next
 * attempt, or its box stays open.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Tests.Ads;

public sealed class SurveyTests : IDisposable
{
    static readonly DateTime installed = new(2026, 12, 1);

    // In the group "green" of a remote test, and in bucket 2 of one of our own.
    static readonly KTRSurveyData usual = new()
    {
        surveyUrl = "https://example.com/a", currentVersionInstallTime = installed, currentTime = installed.AddDays(3), currentAppVersion = "2.0",
        activeABTests = new Dictionary<string, int> { ["own"] = 2 }, firebaseABTests = new Dictionary<string, string> { ["remote"] = "green" },
    };

    /// <summary>
    /// Each entry changes the usual data in one respect, so a wrong result points to one rule.
    /// Three days after installation is enough and 2.9 is not. Versions must match as a whole: "2"
    /// does not stand for "2.0". A required test without a bucket accepts bucket 2. The group
    /// "green" is second in its list and so gets the second of the override addresses.
    /// </summary>
    static readonly Dictionary<string, KTRSurveyData> surveys = new()
    {
        ["usual"] = usual,
        ["none"] = usual with { surveyUrl = "" },
        ["offline"] = usual with { isInternetAccessible = false },
        ["too early"] = usual with { currentTime = installed.AddDays(2.9) },
        ["for readers of English"] = usual with { isEnglish = false },
        ["for another version"] = usual with { validAppVersions = ["1.0", "2"] },
        ["for this version"] = usual with { validAppVersions = ["1.0", "2.0"] },
        ["for another system"] = usual with { validPlatforms = [DevicePlatform.iOS] },
        ["for old players"] = usual with { isSurveyForExistingUsersOnly = true },
        ["for any bucket"] = usual with { requiredABTestName = "own" },
        ["for another bucket"] = usual with { requiredABTestName = "own", requiredABTestBucketId = 1 },
        ["for another test"] = usual with { requiredABTestName = "other" },
        ["for another group"] = usual with { requiredFirebaseBucketGroup = "remote", requiredFirebaseTestNames = ["blue"] },
        ["for this group"] = usual with
        {
            requiredFirebaseBucketGroup = "remote",
            requiredFirebaseTestNames = ["blue", "green"],
            firebaseOverrideUrls = ["https://example.com/b", "https://example.com/g"],
        },
    };

    readonly GameStage stage = new(arguments: ["--deal", "12"]);
    /// <summary>
    /// Replaced by changed copies and not altered in place, so the shared entries above stay as
    /// they are for the other tests.
    /// </summary>
    KTRSurveyData survey = usual;
    readonly KTRSurveyPrompter prompter;

    public SurveyTests() => prompter = new(() => survey);

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("usual", "https://example.com/a")]
    [InlineData("none", null)]
    [InlineData("offline", null)]
    [InlineData("too early", null)]
    [InlineData("for readers of English", null)]
    [InlineData("for another version", null)]
    [InlineData("for this version", "https://example.com/a")]
    [InlineData("for another system", null)]
    [InlineData("for old players", null)]
    [InlineData("for any bucket", "https://example.com/a")]
    [InlineData("for another bucket", null)]
    [InlineData("for another test", null)]
    [InlineData("for another group", null)]
    [InlineData("for this group", "https://example.com/g")]
    public void Only_those_are_asked_for_whom_it_is_meant(string name, string? expected)
    {
        survey = surveys[name];
        Assert.Equal(expected is not null, prompter.AttemptToShowSurveyPrompt());
        // Without a prompt there is no box to answer, and Answer would fail on it.
        if (expected is null) return;

        Answer(yes: true);
        Assert.Equal(expected, stage.Host.OpenedLink?.AbsoluteUri);
    }

    [Fact]
    public void A_survey_is_offered_twice_at_most_and_not_once_it_was_taken()
    {
        // Day 3 is the first offer, which is refused. Day 5.9 is only 2.9 days later and too soon,
        // day 6 brings the second offer, and by day 12 both are used up.
        Assert.Equal([true, false, true, false], Offer(3, 5.9, 6, 12));

        // Another one begins anew, also after a restart.
        var store = new KTRDictionaryStorage();
        // Day 30 would be late enough, so the refusal there shows that the count of offers came
        // back from the store.
        prompter.SaveMyData(store);
        prompter.LoadMyData(store);
        Assert.Equal([false], Offer(30));
        survey = survey with { surveyVersion = 2 };
        Assert.Equal([true], Offer(30));
        // This survey was offered only once, so the refusal on day 60 comes from the answer and
        // not from the limit of two.
        Answer(yes: true);
        Assert.Equal([false], Offer(60));
    }

    /// <summary>
    /// The days are tried in the order given, and each result depends on those before it. Version 1
    /// is refused at once, while the box of a later version stays open for the caller to answer.
    /// </summary>
    bool[] Offer(params double[] days) => [.. days.Select(day =>
    {
        survey = survey with { currentTime = installed.AddDays(day) };
        var isShown = prompter.AttemptToShowSurveyPrompt();
        if (isShown && survey.surveyVersion == 1) Answer(yes: false);
        return isShown;
    })];

    /// <summary>
    /// The box gets half a second to open and another to close. Its button2 means yes and its
    /// button1 no.
    /// </summary>
    void Answer(bool yes)
    {
        stage.RunFor(0.5f);
        var box = KTRUIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement;
        (yes ? box.button2 : box.button1).Clicked.Invoke();
        stage.RunFor(0.5f);
    }
}
