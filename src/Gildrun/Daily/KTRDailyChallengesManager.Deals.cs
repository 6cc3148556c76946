using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Trial;

namespace Gildrun.Daily;

// The deals come from a server, which also hears how they were won. The one that is likely to be played next is here already.
public sealed partial class KTRDailyChallengesManager
{
    const int RequestTimeout = 5;

    public KTRPlatformStrings baseURL = new();
    public KTRPlatformStrings winningDealsRequestURL = new();
    public KTRPlatformStrings winningDealsReportURL = new();

    /// <summary>Where players ask for a name.</summary>
    public KTRPlatformStrings createAliasURL = new();

    Deal? cachedDeal;
    readonly NamelessWins namelessWins = new();

    /// <summary>Hands over the deal, or null when there is none to be had; at once when it is here already.</summary>
    public void GetChallengeForDay(DateTime date, Action<Deal?> callback)
    {
        if (CacheContainsDate(date))
        {
            cachedDeal!.isFromCache = true;
            callback(cachedDeal);
            return;
        }
        Ask(winningDealsRequestURL, new()
        {
            ["g"] = 0,
            ["v"] = 0,
            ["l"] = 8,
            ["statRows"] = 100,
            ["statTabs"] = 3,
            ["p"] = "android",
            ["c"] = date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
        }, response => callback(ReadDeal(response, date)));
    }

    public bool CacheContainsDate(DateTime date) => cachedDeal?.date == date.Date;

    /// <summary>Enters a won game on the boards of its deal, and reports it if it has reached a place there.</summary>
    public void UpdateWinningDealLeaderboards(Deal deal, KTRGameWonResult result)
    {
        var player = GameManager.instance.nicknameManager;
        result.winningDealLeaderboardResults = deal.UpdateLeaderboards(result, player.GetPlayerAliases());
        // A win that was only arranged for trial is nobody's.
        if (TrialDeal.IsNearlyWon || !result.winningDealLeaderboardResults.newBestOnLeaderboards) return;

        if (player.HasValidNickname()) ReportWinningDealResults(deal.gameId, result);
        else namelessWins.Add(deal.gameId, result);
    }

    /// <summary>To be called when the player has got a name.</summary>
    public void ReportNamelessWins()
    {
        foreach (var (deal, result) in namelessWins.All) ReportWinningDealResults(deal, result);
        namelessWins.Clear();
    }

    void FillCache()
    {
        if (cachedDeal is { date: var day } && cachedDeal.IsValidDeal()
            && archives.CheckIfDateIsPlayable(day) && !archives.HasChallengeBeenCompleted(day)) return;

        cachedDeal = null;
        if (archives.GetNextAvailableDailyChallengeDates(now, now, 1) is [var next]) GetChallengeForDay(next, deal => cachedDeal ??= deal);
    }

    void ReportWinningDealResults(int deal, KTRGameWonResult result) =>
        Ask(winningDealsReportURL, new()
        {
            ["h"] = result.hintsUsed,
            ["a"] = GameManager.instance.nicknameManager.nicknameUuid,
            ["s"] = result.score,
            ["ty"] = "dc",
            ["t"] = result.time,
            ["m"] = result.moves,
            ["u"] = result.undosUsed,
            ["f"] = result.wasReplay ? 0 : 1,
            ["v"] = 0,
            ["g"] = deal,
            ["p"] = "android",
        }, onResponse: null);

    // The signature is the last parameter.
    void Ask(KTRPlatformStrings path, Dictionary<string, object?> parameters, Action<KTRRESTResponse>? onResponse)
    {
        parameters["signature"] = KTRUtil.CalcServerSignatureFromDictionary(parameters);
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, baseURL.platformValue, path.platformValue, onResponse, parameters, RequestTimeout);
    }

    Deal? ReadDeal(KTRRESTResponse response, DateTime date)
    {
        if (response.responseStatus != KTRResponseStatus.Completed || KTRWinDealParser.ParseXml(response.content) is not { } parsed) return null;

        var deal = Deal.CreateWinningDeal(parsed, KTRDealBase.Type.Daily, date);
        foreach (var (won, result) in namelessWins.All)
            if (won == deal.gameId) deal.UpdateLeaderboards(result, GameManager.instance.nicknameManager.GetPlayerAliases());
        return deal.IsValidDeal() && GameManager.instance.playfield.GetNumPlayfieldCardsForLayout(deal.layoutId) > 0 ? deal : null;
    }
}
