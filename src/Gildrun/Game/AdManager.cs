/*
 * Fits the shared advert handling to this game. It switches off interstitials and banners during
 * time earned by a daily streak, counts and saves after a rewarded video, and adds details of the
 * current deal to what is reported. The base class calls these overrides; they read the game's
 * state through GameManager and keep none of their own.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Platform;

namespace Gildrun.Game;

/// <summary>The ad manager of this game, which has no adverts but for trial.</summary>
public class AdManager : KTRAdManager
{
    // What is told of a level during which a video is watched.
    static readonly string[] levelColumns =
        ["parameter_current_event", "parameter_current_event_type", "parameter_objective_event_deal_number", "parameter_is_objective_event_tutorial_deal"];

    protected override Vantrel CreateLibrary() => new CardAdverts();

    /// <summary>A streak can earn some time without them.</summary>
    public override bool AreInterstitialAdsEnabled() => !KTRDailyStreakManager.IsTimeWithoutAds() && base.AreInterstitialAdsEnabled();

    public override bool AreBannerAdsEnabled() => !KTRDailyStreakManager.IsTimeWithoutAds() && base.AreBannerAdsEnabled();

    protected override void HandleRewarded()
    {
        var logic = GameManager.instance.gameLogic;
        logic.stats.CountRewardedVideo();
        // A save at once would cut short what the reward has set in motion on the table.
        if (logic.IsAtRest) GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
        else GameManager.instance.SaveSoon();
    }

    /// <summary>
    /// A deal counts as under way only after its first move; a fresh one with movesMade at 0 does
    /// not.
    /// </summary>
    protected override bool IsInMidGame => GameManager.instance.gameLogic is var logic && logic.IsGameInProgress() && logic.logicState.movesMade > 0;

    protected override void DescribeLevel(Dictionary<string, object?> parameters)
    {
        // AddLevelParameters fills a dictionary of strings, so its values are copied over,
        // replacing any under the same name.
        var level = new Dictionary<string, string>();
        ExpeditionManager.instance.AddLevelParameters(level);
        foreach (var (column, value) in level) parameters[column] = value;
    }

    protected override void DescribeEvent(Dictionary<string, object?> parameters)
    {
        if (Journey.Of(GameManager.instance.gameLogic.currDeal) is null) return;

        // Every event writes into one dictionary, but only the names in levelColumns are passed
        // on, and those that no event supplied are left out.
        var known = new Dictionary<string, object>();
        foreach (var played in GameManager.instance.events) played.PopulatePlayerData(known);
        foreach (var column in levelColumns)
            if (known.TryGetValue(column, out var value)) parameters[column] = value;
    }

    protected override void LogAdData(string eventName, Dictionary<string, string> parameters)
    {
        // Added before the base call, so that the entry point is part of what it receives.
        if (eventName == "Ad") parameters["interstitial_entry_point"] = GetEntryPoint(GameManager.instance.gameLogic.currDeal);
        base.LogAdData(eventName, parameters);
    }

    /// <summary>
    /// The expedition flag is tested first because such deals also carry an ordinary type, as
    /// CreateExpeditionDeal uses Random. No deal at all gives "Random" too.
    /// </summary>
    static string GetEntryPoint(Deal? deal) => deal switch
    {
        { isExpeditionDeal: true } => "ExpeditionNext",
        { type: KTRDealBase.Type.Daily } => "Daily",
        { type: KTRDealBase.Type.HolidayEvent } => "ObjectiveEvent",
        _ => "Random",
    };
}
