using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Events;
using Gildrun.Progression;

namespace Gildrun.Game;

// What the features add to the reports of a game, and what of them belongs to the player's account.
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
        Puzzles.AddPuzzleDealParameters(parameters, puzzleResult);
        parameters["totalDailyChallengeJeweledCrowns"] = Days.archives.GetNumberOfJeweledCrowns().ToString(CultureInfo.InvariantCulture);
        if (KTRDailyStreakManager.IsFeatureAvailable()) Streak.AddGameWonParameters(parameters);
        foreach (var played in Events) played.AddGameWonParameters(parameters);
        if (KTRProgressionManager.IsProgressionEnabled()) AddProgressionParameters(parameters);
        return parameters;
    }

    public override void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        base.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        Goals.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        winningAnimations.MergeNewDataFromCloud(newDataFromCloud);
        GameManager.instance.unlockableRewards.MergeNewDataFromCloud(newDataFromCloud);
        GameManager.instance.themeEventPrompts.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        Days.MergeNewDataFromCloud(newDataFromCloud);
        Streak.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        KTREventsHubManager.instance.OrNull()?.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        if (KTRWeeklyEventsManager.IsFeatureAvailable()) KTRWeeklyEventsManager.instance.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
    }

    public override void ResetPlayerAccountData()
    {
        base.ResetPlayerAccountData();
        Goals.ResetPlayerAccountData();
        winningAnimations.ResetPlayerAccountData();
        GameManager.instance.themeEventPrompts.ResetPlayerAccountData();
        Days.ResetPlayerAccountData();
        Streak.ResetPlayerAccountData();
        KTREventsHubManager.instance.OrNull()?.ResetPlayerAccountData();
        foreach (var played in Events) played.ResetPlayerAccountData();
    }
}
