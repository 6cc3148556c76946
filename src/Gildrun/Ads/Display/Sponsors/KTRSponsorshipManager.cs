/*
 * Picks at most one sponsor for each attempt, shows its card and remembers its ID.
 * AttemptToShowSponsorshipPrompt checks the player and the device, then takes the first config in
 * list order that passes its own parameters, and ShowSponsorshipPrompt opens the card and reports
 * the view and the clicks. Storage holds one flag for each entry of sponsorshipPromptConfigs, so
 * that list has to be filled before LoadMyData, or no flag is read.
 */
using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>Shows sponsors to players who know the game, in the time for which the parameters ask. Each comes once.</summary>
public sealed class KTRSponsorshipManager : KTRSingletonManagerBehaviour<KTRSponsorshipManager>
{
    const string SHOWN_KEY = "SponsorshipPromptShown_";
    const string DateFormat = "MM/dd/yyyy";
    const int WinsToKnowTheGame = 5;

    /// <summary>The first that may be shown is.</summary>
    public IReadOnlyList<KTRSponsorshipPromptConfig> sponsorshipPromptConfigs = [];

    readonly HashSet<string> shownPrompts = [];

    static KTRAdManager Parameters => KTRAdManager.instance;

    public static bool IsFeatureAvailable() => instance.Exists();

    public bool AttemptToShowSponsorshipPrompt(KTRStatistics player)
    {
        // FirstOrDefault stops at the first match, so later configs are not examined and roll no
        // dice. When none fits, or the list is empty, it gives null and the answer is false.
        if (!CanShowAnySponsorshipPrompt(player) || sponsorshipPromptConfigs.FirstOrDefault(CanSponsorshipPromptBeShown) is not { } config) return false;

        ShowSponsorshipPrompt(config);
        return true;
    }

    public void ShowSponsorshipPrompt(KTRSponsorshipPromptConfig config)
    {
        var prompt = KTRUIManager.instance.InstantiateMultiLayoutUI<AdCardController>();
        prompt.Configure(config.card);
        prompt.gone = () => ReportClick("Close");
        prompt.acted = () =>
        {
            // Cleared before Dismiss, so that leaving by the button is not reported as "Close"
            // too.
            prompt.gone = null;
            prompt.Dismiss();
            ReportClick("CallToAction");
            App.OpenLink(config.CTAButtonURL);
        };
        KTRUIManager.instance.ShowView(prompt);
        // Marked as soon as it is shown, whatever the player does next. The mark lasts beyond this
        // run only once SaveMyData has written it.
        shownPrompts.Add(config.ID);
        Report("SponsorshipPopupShown", config);

        void ReportClick(string button) => Report("SponsorshipPopupClicked", config, ("parameter_sponsorship_click_option", button));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        shownPrompts.Clear();
        foreach (var config in sponsorshipPromptConfigs)
            if (reader.GetBool(SHOWN_KEY + config.ID, false)) shownPrompts.Add(config.ID);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var config in sponsorshipPromptConfigs) writer.SetBool(SHOWN_KEY + config.ID, shownPrompts.Contains(config.ID));
    }

    static bool CanShowAnySponsorshipPrompt(KTRStatistics player) =>
        !KTRGameManagerBase.instance.isFreshInstall
        && KTRUtil.IsInternetAvailable()
        && KTRUtil.IsCountryUS(useLocaleOnly: true, defaultReturn: false)
        && player.numGamesEverWon >= WinsToKnowTheGame;

    /// <summary>
    /// Both dates mean midnight: with a start on the 1st and an end on the 3rd, the sponsor may
    /// come on the 1st and the 2nd. The roll stands last and is not remembered, so a sponsor that
    /// loses it gets another at the next attempt.
    /// </summary>
    bool CanSponsorshipPromptBeShown(KTRSponsorshipPromptConfig config) =>
        !shownPrompts.Contains(config.ID)
        && Parameters.GetAdParamBool($"SponsorshipPromptEnabled_{config.ID}", false)
        && KTRDateTime.Now > ReadDate($"SponsorshipPromptStartDate_{config.ID}", DateTime.MaxValue)
        && KTRDateTime.Now < ReadDate($"SponsorshipPromptEndDate_{config.ID}", DateTime.MinValue)
        && Dice.Next(0, 100) < Parameters.GetAdParamInt($"SponsorshipPromptChance_{config.ID}", 100);

    /// <summary>The beginning of a day. Without a date it is never time.</summary>
    static DateTime ReadDate(string key, DateTime never)
    {
        var text = Parameters.GetAdParamString(key, "");
        if (DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;

        // A missing date is passed over in silence, a badly written one is logged. Both return the
        // caller's never, MaxValue for a start and MinValue for an end, so that either comparison
        // fails.
        if (text.Length > 0) KTRLogger.LogErrorFormat("The date string is not in the expected format: MM/DD/YYYY. dateString: {0}", text);
        return never;
    }

    static void Report(string eventName, KTRSponsorshipPromptConfig config, params ReadOnlySpan<(string, string)> more)
    {
        var parameters = new Dictionary<string, string>
        {
            ["parameter_sponsorship_id"] = config.ID,
            ["parameter_sponsorship_name"] = config.sponsorshipName,
        };
        foreach (var (key, value) in more) parameters[key] = value;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, eventName, parameters);
    }
}
