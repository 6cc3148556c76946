using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Trial;

namespace Gildrun.Game;

// Random deals are collected with the moves of those who played them, so that good ones are found. Without an address nothing is sent.
public sealed partial class GameLogic
{
    const int ReportVersion = 0;
    const string ReportSalt = "spruce+gold";

    public KTRPlatformStrings baseURL = new();
    public KTRPlatformStrings dealCollectionURL = new();

    /// <summary>Somebody who may take covered cards plays another game.</summary>
    bool wereHouseRulesEnabled;

    /// <summary>Whoever begins one move before the end only tries the game.</summary>
    static bool wasDebugWin => TrialDeal.IsNearlyWon;

    protected override void SendDealCollectionReport(bool gameWon)
    {
        if (baseURL.platformValue is { Length: > 0 } server && MakeDealReport(gameWon) is { } report)
            KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, server, dealCollectionURL.platformValue, onResponse: null, report);
    }

    /// <summary>Null for a deal that is not collected.</summary>
    internal Dictionary<string, object?>? MakeDealReport(bool gameWon)
    {
        if (wasDebugWin || wereHouseRulesEnabled || currDeal is not { type: KTRDealBase.Type.Random } deal) return null;

        var report = new Dictionary<string, object?>
        {
            ["v"] = ReportVersion,
            ["s"] = deal.randomSeed,
            ["l"] = deal.layoutId,
            ["w"] = gameWon.ToString(),
            ["m"] = KTRMiniMoveData.ConvertListToJson(KTRMoveData.ToMiniMoveData(logicState.totalMovesDataStack.Reverse())!),
            ["d"] = deal.GetEncodedDealOrder(),
            ["r"] = logicState.stockPileRunsMade,
            ["x"] = deal.isExpeditionDeal.ToString(),
            ["p"] = (int)gameplayTime,
        };
        report["signature"] = KTRUtil.CalcServerSignatureFromDictionary(report, includeEncodedValues: false, ReportSalt);
        return report;
    }
}
