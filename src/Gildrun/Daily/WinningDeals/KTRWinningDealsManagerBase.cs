using System.Net;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Trial;

namespace Gildrun.Daily;

/// <summary>Deals that come from a server, with a way to win them and the results of all who have played them.</summary>
public abstract class KTRWinningDealsManagerBase<T> : KTRSingletonManagerBehaviour<T>, KTRIWinningDealsManagerBase where T : KTRWinningDealsManagerBase<T>
{
    public KTRPlatformStrings baseURL = new();
    public KTRPlatformStrings winningDealsRequestURL = new();
    public KTRPlatformStrings winningDealsReportURL = new();

    bool isReportingNamelessWins;

    /// <summary>In seconds.</summary>
    protected abstract int RequestTimeout { get; }

    /// <summary>What the player has won without a name.</summary>
    private protected NamelessWins namelessWins { get; } = new();

    public void UpdateWinningDealLeaderboards(Deal deal, KTRGameWonResult result)
    {
        var player = GameManager.instance.nicknameManager;
        result.winningDealLeaderboardResults = deal.UpdateLeaderboards(result, player.GetPlayerAliases());
        // A win that was only arranged for trial is nobody's.
        if (TrialDeal.IsNearlyWon || !result.winningDealLeaderboardResults.newBestOnLeaderboards) return;

        if (player.HasValidNickname()) ReportWinningDealResults(deal.gameId, result);
        else namelessWins.Add(deal.gameId, result);
    }

    public void ReportNamelessWins()
    {
        if (isReportingNamelessWins || namelessWins.All is not [var win, ..] || !GameManager.instance.nicknameManager.HasValidNickname()) return;

        isReportingNamelessWins = true;
        ReportWinningDealResults(win.deal, win.Result, response =>
        {
            isReportingNamelessWins = false;
            // The server is away or in trouble. The next start tries again.
            if (response.statusCode is 0 or >= HttpStatusCode.InternalServerError) return;

            namelessWins.Remove(win);
            GameManager.instance.SaveSoon();
            ReportNamelessWins();
        });
    }

    // The signature is the last parameter.
    protected void Ask(KTRPlatformStrings path, Dictionary<string, object?> parameters, Action<KTRRESTResponse>? onResponse)
    {
        parameters["signature"] = KTRUtil.CalcServerSignatureFromDictionary(parameters);
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, baseURL.platformValue, path.platformValue, onResponse, parameters, RequestTimeout);
    }

    /// <summary>Null when there was no answer, or none that can be played.</summary>
    protected Deal? ReadDeal(KTRRESTResponse response, KTRDealBase.Type type, DateTime date = default)
    {
        if (response.responseStatus != KTRResponseStatus.Completed || KTRWinDealParser.ParseXml(response.content) is not { } parsed) return null;

        var deal = Deal.CreateWinningDeal(parsed, type, date);
        foreach (var win in namelessWins.All)
            if (win.deal == deal.gameId) deal.UpdateLeaderboards(win.Result, GameManager.instance.nicknameManager.GetPlayerAliases());
        return deal.IsValidDeal() && GameManager.instance.playfield.GetNumPlayfieldCardsForLayout(deal.layoutId) > 0 ? deal : null;
    }

    void ReportWinningDealResults(int deal, KTRGameWonResult result, Action<KTRRESTResponse>? onResponse = null) =>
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
        }, onResponse);
}
