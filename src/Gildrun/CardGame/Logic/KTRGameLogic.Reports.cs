using System.Globalization;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.CardGame;

// What is reported of each deal, at its beginning and at its end.
public abstract partial class KTRGameLogic
{
    // Of the deal before the present one.
    KTRDealBase.Type analyticsComparisonDealType;

    static Dictionary<string, string> GameDealtAnalyticsParameters(KTRDealBase deal)
    {
        var parameters = new Dictionary<string, string>
        {
            ["shuffle"] = deal.GetShuffleTypeString(),
            ["orientation"] = KTRUIManager.instance.GetCurrentDeviceAndOrientationString(),
            ["layout"] = deal.GetAnalyticsNameForLayout(),
            [KTRAnalyticsKeys.RANDOM_SEED] = deal.randomSeed.ToString(CultureInfo.InvariantCulture),
            ["gameid"] = deal.gameId.ToString(CultureInfo.InvariantCulture),
            ["deal_entry_point"] = deal.dealEntryPoint,
        };
        // Of the day on which it is played, not of the deal's own.
        if (deal.type == KTRDealBase.Type.Daily) parameters["DailyChallengeDate"] = KTRDateTime.Now.ToString("d", CultureInfo.InvariantCulture);
        return parameters;
    }

    /// <summary>Whether the deal of a day leads on to more.</summary>
    void ReportWhatFollowsDailyDeal(KTRDealBase deal)
    {
        var follows = analyticsComparisonDealType != KTRDealBase.Type.Daily ? null : deal.type switch
        {
            KTRDealBase.Type.Random => KTRAnalyticsKeys.RD_AFTER_DC,
            KTRDealBase.Type.Winning => KTRAnalyticsKeys.WD_AFTER_DC,
            KTRDealBase.Type.Daily => KTRAnalyticsKeys.DC_AFTER_DC,
            _ => null,
        };
        if (follows is not null) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, follows);
    }

    /// <summary>What also says how the player's other undertakings stand.</summary>
    protected virtual Dictionary<string, string> NewDealAnalyticsParameters(KTRDealBase deal) => GameDealtAnalyticsParameters(deal);

    /// <summary>What also says how the present deal was played.</summary>
    protected virtual Dictionary<string, string> GameEndAnalyticsParameters()
    {
        var state = logicStateBase;
        var parameters = GameDealtAnalyticsParameters(state.currDealBase!);
        parameters["Undos"] = state.undosUsed.ToString(CultureInfo.InvariantCulture);
        parameters["Hints"] = state.hintsUsed.ToString(CultureInfo.InvariantCulture);
        parameters["deal_time"] = ((int)gameplayTime).ToString(CultureInfo.InvariantCulture);
        parameters["parameter_moves"] = state.movesMade.ToString(CultureInfo.InvariantCulture);
        return parameters;
    }

    /// <summary>What also says how far the player has come.</summary>
    protected virtual Dictionary<string, string> GameWonAnalyticsParameters() => GameEndAnalyticsParameters();
}
