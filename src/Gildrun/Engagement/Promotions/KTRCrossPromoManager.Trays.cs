/*
 * Reports what the player sees and clicks in the toolbar's tray and in the results, and decides
 * when the toolbar's tray deserves a badge. A place is known by its tag: GamesOf picks the set of
 * games from it, and that set gives the game. An impression or a click then goes to the game's
 * tracker and to the install checks, a click also to analytics and the store.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Ui;

namespace Gildrun.Engagement;

// Who has seen and clicked what in the trays.
public sealed partial class KTRCrossPromoManager
{
    const string RESULT_CROSS_PROMO_SPOT_TAG_CONTAINS = "result";
    const string MID_SESSION_TRAY_VARIATION_FEATURE_FLAG_NAME = "promotionordering";
    const float SecondsBetweenClicks = 3;
    const double DaysUntilBadge = 3;

    bool clickActionLock;

    /// <summary>
    /// The server turns this on through its address: the word only has to occur somewhere in it.
    /// </summary>
    bool midSessionTrayVariationFeatureEnabled => _cachedEndpointUrl.Contains(MID_SESSION_TRAY_VARIATION_FEATURE_FLAG_NAME);

    /// <summary>Whether the toolbar's tray has something new, for a player who knows this game by now.</summary>
    public bool ShouldBadgeCrossPromoTray() => toolbarGames is { HasAny: true, BadgeId: var id } && id != "" && id != lastUsedTrayBadgeId
        && (KTRDateTime.Now - GameManager.instance.freshInstallDateTime).TotalDays >= DaysUntilBadge;

    public void ClearCrossPromoBadge()
    {
        // After this the badge stays away until the server names another id. An empty id does not
        // wipe out the remembered one.
        if (toolbarGames.BadgeId != "") lastUsedTrayBadgeId = toolbarGames.BadgeId;
    }

    /// <summary>One game has another name in Japan.</summary>
    public string Localized(KTRCrossPromoData game, string text) =>
        KTRCrossPromoGameList.numberPuzzle is { } puzzle && game.AppId == puzzle.AndroidPackageName && sudokuUseNumberPlace && KTRUtil.IsCountryJapan()
            ? text.Replace(puzzle.Name, puzzle.NameInJapan) : text;

    /// <summary>
    /// For example, results-3 belongs to the results and tray-3 to the toolbar.
    /// </summary>
    public PromotedGames GamesOf(string tag) => IsForResults(tag) ? resultsGames : toolbarGames;

    /// <summary>Some servers want another order each time.</summary>
    public void OnTrayWillOpen(PromotedGames games)
    {
        if (!midSessionTrayVariationFeatureEnabled || !games.HasOrderings) return;

        // The order has to change before the places are assigned, and listeners hear of it only
        // when both are done.
        games.TakeNextOrdering();
        games.AssignAll();
        CrossPromoAdReady.Trigger();
    }

    public void TrayOpenImpression()
    {
        SendTracker(toolbarGames.OpenTracker);
        SendOrder(toolbarGames);
        ReportTray("CP_Tray_Impression", toolbarGames, new());
    }

    /// <param name="animation">How it came in.</param>
    public void ResultsTrayOpenImpression(string animation)
    {
        SendOrder(resultsGames);
        ReportTray("CP_Results_Tray_Impression", resultsGames, new() { ["cp_animation"] = animation });
    }

    /// <summary>The player could see this place.</summary>
    public void CrossPromoSpotImpression(string tag)
    {
        // A place without a game reports nothing.
        if (GamesOf(tag).At(tag) is not { Game: var game }) return;

        SendTracker(game.qvxImpressionTracker);
        // With a single game in the results, each impression moves on to the next one. The game
        // was read above, so the tracker and the install check still concern the one that was
        // seen.
        if (IsForResults(tag) && !resultsScreenTrayEnabled) resultsGames.First++;
        var name = NameOf(tag);
        attributionTracker.QueueInstallCheck(name + "_Impression", name + "_Install", game);
    }

    public void CrossPromoAdClick(string tag)
    {
        // Also drops clicks while an earlier one is being handled.
        if (clickActionLock || GamesOf(tag).At(tag) is not { Game: var game }) return;

        // Another program comes to the front; a second click was not meant.
        clickActionLock = true;
        // The lock opens after three seconds, or sooner if OnResume runs when the player comes
        // back.
        KTRTimerManager.instance.StartCountdownTimer(SecondsBetweenClicks, _ => clickActionLock = false);
        SendTracker(game.qvxClickTracker);
        KTRUtil.TriggerAttributionLink(game.kochavaAttribution);
        // Failing to open the game or its store page is shown to the player as a missing network;
        // the click is reported all the same.
        if (!game.OpenAppOrNavigateToStorePage()) KTRUIManager.instance.ShowNetworkNotAvailableMessageBox();
        var name = NameOf(tag);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name + "_Click", new Dictionary<string, string>
        {
            ["placementTag"] = tag,
            ["appName"] = game.analyticsAppName != "" ? game.analyticsAppName : game.titleText,
        });
        attributionTracker.QueueInstallCheck(name + "_Click", name + "_Install", game);
    }

    /// <summary>
    /// Depends on the tags that OnCreated makes: a toolbar tag must not contain this word.
    /// </summary>
    static bool IsForResults(string tag) => tag.Contains(RESULT_CROSS_PROMO_SPOT_TAG_CONTAINS);
    static string NameOf(string tag) => IsForResults(tag) ? "CP_Results_Tray" : "CP_Tray";

    static void ReportTray(string name, PromotedGames games, Dictionary<string, string> parameters)
    {
        // Adds one parameter for each filled place, such as tray-1 with the name of its game;
        // empty places are left out.
        foreach (var tag in games.Tags)
            if (games.At(tag) is { Game.analyticsAppName: var game }) parameters[tag] = game != "" ? game : "Unknown";
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, name, parameters);
    }

    static void SendOrder(PromotedGames games)
    {
        if (games.OrderTracker == "") return;

        // Empty places drop out: ids 4, none and 9 give 4,9.
        var ids = string.Join(',', games.Tags.Select(tag => games.At(tag)?.Game.id).OfType<int>());
        // The address may already have a query, in which case the ids are joined to it with an
        // ampersand.
        SendTracker($"{games.OrderTracker}{(games.OrderTracker.Contains('?') ? '&' : '?')}promotionIds={KTRUtil.EscapeLongDataString(ids)}");
    }

    /// <summary>Tells the server; its answer doesn't matter.</summary>
    public static void SendTracker(string url)
    {
        // Without a network the message is dropped, not kept for later.
        if (url == "" || !KTRUtil.IsInternetAvailable()) return;

        // Values are filled in at the moment of sending; a placeholder that is not listed here
        // goes out as it stands.
        var filled = url
            .Replace("[QVID]", KTRUtil.EscapeLongDataString(KTRAdManager.instance.GetQVXID()))
            .Replace("[appLanguage]", KTRUtil.EscapeLongDataString(Language.Code))
            .Replace("[deviceOsVersion]", KTRUtil.EscapeLongDataString(KTRUtil.GetDeviceOSVersion()))
            .Replace("[GAID]", KTRUtil.GetDeviceId());
        KTRNetworkingManager.ExecuteAsyncDrellwickRESTRequest(WebMethod.Get, filled, "", onResponse: null);
    }
}
