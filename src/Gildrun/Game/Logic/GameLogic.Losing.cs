using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Progression;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    protected override void OnGameLost()
    {
        base.OnGameLost();
        stats.UpdateGameLostStatistics(logicState);
    }

    protected override void HandleGameLeft(bool isReplayingSameDeal) => KTRGoalsManager.instance.GameLost(isReplayingSameDeal);

    protected override Dictionary<string, string> NewDealAnalyticsParameters(KTRDealBase deal)
    {
        var parameters = base.NewDealAnalyticsParameters(deal);
        KTRGoalsManager.instance.AddGoalsParameters(parameters);
        return parameters;
    }

    protected override Dictionary<string, string> GameEndAnalyticsParameters()
    {
        var parameters = base.GameEndAnalyticsParameters();
        parameters["Recycle_Used"] = logicState.recyclesUsed.ToString(CultureInfo.InvariantCulture);
        if (gameWonResult is not null) parameters["Debug_Win"] = wasDebugWin ? "true" : "false";
        else parameters["Cards_Left_On_Tableau"] = playfield.tableaus.Count(static tableau => !tableau.IsEmpty).ToString(CultureInfo.InvariantCulture);
        if (KTRDailyStreakManager.IsFeatureAvailable()) KTRDailyStreakManager.instance.AddGameEndParameters(parameters);
        return parameters;
    }
}
