/*
 * Builds the reports sent for a new deal, a finished game and a won one. Each override takes the
 * dictionary its base method has filled, lets the features write their own entries into that same
 * object, and hands it back. Expedition, streak and progression entries join only when their
 * condition holds, so a reader of a report can't count on those keys.
 */
using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Progression;

namespace Gildrun.Game;

// What the features add to the reports of a game.
public sealed partial class GameLogic
{
    protected override Dictionary<string, string> NewDealAnalyticsParameters(KTRDealBase deal)
    {
        var parameters = base.NewDealAnalyticsParameters(deal);
        Goals.AddGoalsParameters(parameters);
        Puzzles.AddPuzzleDealParameters(parameters);
        foreach (var played in Events) played.AddNewDealParameters(parameters);
        if (IsExpeditionDeal()) Expedition.AddLevelParameters(parameters);
        return parameters;
    }

    protected override Dictionary<string, string> GameEndAnalyticsParameters()
    {
        var parameters = base.GameEndAnalyticsParameters();
        AddTableParameters(parameters);
        if (IsExpeditionDeal()) AddLevelEndParameters(parameters);
        if (KTRDailyStreakManager.IsFeatureAvailable()) Streak.AddGameEndParameters(parameters);
        return parameters;
    }

    protected override Dictionary<string, string> GameWonAnalyticsParameters()
    {
        var parameters = base.GameWonAnalyticsParameters();
        Goals.AddGoalsParameters(parameters);
        // AwardWin stores puzzleResult, so this report tells of the piece just won only when it is
        // built after that call.
        Puzzles.AddPuzzleDealParameters(parameters, puzzleResult);
        // The invariant culture keeps the number's text the same whatever language the player
        // uses.
        parameters["totalDailyChallengeJeweledCrowns"] = Days.archives.GetNumberOfJeweledCrowns().ToString(CultureInfo.InvariantCulture);
        if (KTRDailyStreakManager.IsFeatureAvailable()) Streak.AddGameWonParameters(parameters);
        foreach (var played in Events) played.AddGameWonParameters(parameters);
        if (KTRProgressionManager.IsProgressionEnabled()) AddProgressionParameters(parameters);
        return parameters;
    }
}
