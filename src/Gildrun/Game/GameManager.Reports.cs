/*
 * Builds the analytics reports about the player: a start report, a settings report, and the
 * columns that go with other events. DoFirstUpdate calls ReportStart as its last step, and
 * DoDailyEvents sends the settings on a later day. PopulatePlayerData only fills a dictionary that
 * GildrunAnalyticsManager hands to it as the last step of its own, so a key set here replaces one
 * set there.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;

namespace Gildrun.Game;

// What the game tells of its player.
public sealed partial class GameManager
{
    protected override void DoDailyEvents(KTRTimeSpan sinceInstall, KTRTimeSpan sinceLastRun, KTRTimeSpan sinceInstallAndLastRun)
    {
        base.DoDailyEvents(sinceInstall, sinceLastRun, sinceInstallAndLastRun);
        // A fresh install is left out, and so is a second start with a span of 0 days.
        if (!isFreshInstall && sinceLastRun.spanBetweenDates.Days >= 1) ReportSettings();
    }

    void ReportStart()
    {
        // Read once, so that both start events name the same connection even if it changes in
        // between.
        var connection = KTRAnalyticsManager.GetConnectionType();
        LogEvent(KTRAnalyticsKeys.START, new Dictionary<string, string>
        {
            ["Games"] = gameLogic.stats.numGamesEverStarted.ToString(CultureInfo.InvariantCulture),
            [KTRAnalyticsKeys.CONNECTION_TYPE] = connection,
        }, AnalyticsServices.FlurryAndTD);
        LogEvent(KTRAnalyticsKeys.START_REGION, new Dictionary<string, string>
        {
            ["Region"] = KTRUtil.GetCountryCode(),
            [KTRAnalyticsKeys.CONNECTION_TYPE] = connection,
        }, AnalyticsServices.Flurry);
    }

    /// <summary>
    /// The stock runs go out as the option's value, not its index, so reordering
    /// STOCK_PILE_RUN_OPTIONS does not change what a report means. An index outside that table
    /// throws.
    /// </summary>
    void ReportSettings() => LogEvent(KTRAnalyticsKeys.USER_SETTINGS_1, new Dictionary<string, string>
    {
        ["sounds"] = OnOrOff(gameSettings.isAudioEnabled),
        ["autoHints"] = OnOrOff(gameSettings.isAutoHintsEnabled),
        ["reduceAnimations"] = OnOrOff(gameSettings.isReducedAnimationsEnabled),
        ["rightHanded"] = OnOrOff(IsRightHandMode()),
        ["clearAll"] = OnOrOff(gameSettings.hardModeOption),
        ["stockRuns"] = GameLogic.STOCK_PILE_RUN_OPTIONS[gameLogic.stockPileRunOptionIndex].ToString(CultureInfo.InvariantCulture),
        ["setting_match_bottom_card"] = OnOrOff(gameSettings.houseRulesCoveredCards),
    }, AnalyticsServices.FlurryAndTD);

    /// <summary>Adds what only this game knows.</summary>
    public void PopulatePlayerData(IDictionary<string, object> data)
    {
        data["setting_hints"] = gameSettings.isAutoHintsEnabled;
        data["setting_sounds"] = gameSettings.isAudioEnabled;
        data["ads_shown_today"] = KTRAdManager.instance.adsShownToday;
        data["ads_shown_this_session"] = KTRAdManager.instance.adsShownInSession;
        data["setting_setting_match_bottom_card"] = gameSettings.houseRulesCoveredCards;
        data["parameter_badge_num_showed_toolbar"] = UIManager.GetAmountShouldShowOnGoalsBadge().ToString(CultureInfo.InvariantCulture);
        data["parameter_accum_num_tap_skip"] = gameLogic.tapsToSkip.GetDailyTapToSkips();
        gameLogic.stats.AddPlayerStatsToDictionary(data);
        // Progression and streak add their columns only while the feature is available; the check
        // must come before the instance is touched.
        if (KTRProgressionManager.IsProgressionEnabled()) KTRProgressionManager.instance.PopulatePlayerData(data);
        if (KTRDailyStreakManager.IsFeatureAvailable()) KTRDailyStreakManager.instance.PopulatePlayerData(data);
        KTRDailyChallengesManager.instance.PopulatePlayerData(data);
        KTRPuzzleManager.instance.PopulatePlayerData(data);
        ExpeditionManager.instance.PopulatePlayerData(data);
        KTRAuthenticationManager.instance.OrNull()?.PopulatePlayerData(data);
        foreach (var played in events) played.PopulatePlayerData(data);
        KTRTimedEventLibraryManager.instance.PopulatePlayerData(data);
        // What follows describes the deal on the table. A column that must be sent without one
        // belongs above this line.
        if (gameLogic.currDeal is not { } deal) return;

        // An event may have a game of its own before the cards.
        data.TryAdd("parameter_gamemode", deal.GetShuffleTypeString());
        data["parameter_game_type"] = gameLogic.logicState.isCurrGameReplay ? "Replay" : "NewGame";
        // Only a daily deal has a calendar date to report; for other types both columns are
        // absent, not empty.
        if (deal.type != KTRDealBase.Type.Daily) return;

        data["parameter_is_future_dc"] = deal.date >= KTRDailyChallengesManager.instance.lastDailyChallengeDealtAtTime;
        // The invariant short pattern puts the month before the day in each locale.
        data["parameter_DC_calendar_date"] = deal.date.ToString("d", CultureInfo.InvariantCulture);
    }

    static string OnOrOff(bool isOn) => isOn ? "On" : "Off";
}
