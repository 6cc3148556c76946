using System.Net;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;

namespace Gildrun.Daily;

/// <summary>Deals that can be won, each known by its number. For each layout one is fetched before it is asked for.</summary>
public sealed class KTRPlayableWinningDealsManager : KTRWinningDealsManagerBase<KTRPlayableWinningDealsManager>
{
    const int MAX_REQUEST_RETRIES = 5;
    const float REQUEST_RETRY_DELAY_SECS = 0.1f;

    const int AnyDeal = 0;
    const int MostRandom = 1000;

    public KTRPlatformStrings randomDealsReportURL = new();

    readonly Dictionary<int, Deal> winningDealsCache = [];

    protected override int RequestTimeout => 10;

    static int CurrentLayout => GameManager.instance.playfield.currLayoutId;

    public override void DoFirstUpdate() => FillCache();

    public void FillCache() => FillCache(CurrentLayout, retries: 0);

    internal bool HasCachedWinningDeals() => winningDealsCache.ContainsKey(CurrentLayout);

    /// <summary>Takes the deal that waits for the present layout; null when there is none.</summary>
    public Deal? DequeueWinningDeal()
    {
        if (winningDealsCache.Remove(CurrentLayout, out var deal)) deal.isFromCache = true;
        return deal;
    }

    /// <summary>Hands over the deal, or null when there is none to be had; at once when it is here already.</summary>
    public void GetWinningDealForGameID(int gameId, Action<Deal?> callback)
    {
        if (winningDealsCache.TryGetValue(CurrentLayout, out var cached) && cached.gameId == gameId)
        {
            cached.isFromCache = true;
            callback(cached);
            return;
        }
        RequestWinningDeal(gameId, CurrentLayout, response => callback(IsAnswer(response) ? ReadDeal(response, KTRDealBase.Type.Winning) : null));
    }

    /// <summary>Tells the server how a random deal was won, so that it knows one more that can be.</summary>
    public void ReportNewDealOrSolution(GildrunGameLogicState game, KTRGameWonResult result)
    {
        if (game.currDeal is not { type: KTRDealBase.Type.Random } deal) return;

        var player = GameManager.instance.nicknameManager;
        Ask(randomDealsReportURL, new()
        {
            ["s"] = game.GetEncodedMoves(),
            ["l"] = deal.layoutId,
            ["j"] = 0,
            ["v"] = 0,
            ["g"] = result.score,
            ["t"] = result.time,
            ["m"] = result.moves,
            ["d"] = deal.GetEncodedDealOrder(),
            ["a"] = player.HasValidNickname() ? player.nicknameUuid : ".",
            ["c"] = KTRUtil.GetCountryCode(),
            ["u"] = game.undosUsed,
            ["h"] = game.hintsUsed,
        }, onResponse: null);
    }

    void FillCache(int layout, int retries)
    {
        if (winningDealsCache.ContainsKey(layout)) return;

        RequestWinningDeal(AnyDeal, layout, response =>
        {
            if (!IsAnswer(response))
            {
                if (retries < MAX_REQUEST_RETRIES)
                    KTRTimerManager.instance.StartCountdownTimer(REQUEST_RETRY_DELAY_SECS, _ => FillCache(layout, retries + 1));
            }
            // A server that has none for this layout may send another, and would do so for ever.
            else if (ReadDeal(response, KTRDealBase.Type.Winning) is { } deal && deal.layoutId == layout) winningDealsCache.TryAdd(layout, deal);
        });
    }

    void RequestWinningDeal(int gameId, int layout, Action<KTRRESTResponse> onResponse) => Ask(winningDealsRequestURL, new()
    {
        ["g"] = gameId,
        ["l"] = layout,
        // So that nothing on the way answers with the last one.
        ["z"] = Dice.Next(0, MostRandom),
        ["v"] = 0,
        ["j"] = 0,
        ["statRows"] = 100,
        ["statTabs"] = 3,
        ["p"] = "a",
    }, onResponse);

    static bool IsAnswer(KTRRESTResponse response) => response is { responseStatus: KTRResponseStatus.Completed, statusCode: HttpStatusCode.OK };
}
