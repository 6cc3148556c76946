using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Progression;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    /// <summary>From a win until the next deal.</summary>
    public KTRGameWonResult? gameWonResult { get; private set; }

    public override bool IsWaitingOnAnimationForGameWon() => gameWonPendingCardAnim.Exists();

    protected override void OnGameWon()
    {
        // The end of a replay is the replayer's.
        if (IsGameBeingReplayed())
        {
            gameWonPendingCardAnim = null;
            return;
        }
        playfield.RemoveCardHighlighting();
        if (KTRDailyStreakManager.IsFeatureAvailable() && !KTRDailyStreakManager.instance.ShouldAvoidLoggingStreakForCurrentDeal())
            KTRDailyStreakManager.instance.LogDailyWinStreak(KTRDateTime.Now, awardRewards: true, refreshNotifications: true);
        base.OnGameWon();
        if (stats.numGamesEverWon == 1) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAMES_WON_1);
        if (stats.numGamesEverWon == 100) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAMES_WON_100);
        QueueWinningSequences(gameWonResult!);
    }

    protected override void HandleDataForGameWon()
    {
        base.HandleDataForGameWon();
        gameWonPendingCardAnim = null;
        gameWonResult = stats.UpdateGameWonStatistics(logicState,
            CalcFinalScore(CalculateGameScore(), logicState.movesMade, (int)gameplayTime, (GildrunPlayfield.Layouts)logicState.currDeal!.layoutId));
        dailyChallengeResults = default;
        if (currDeal is { type: KTRDealBase.Type.Daily } daily)
        {
            Days.UpdateWinningDealLeaderboards(daily, gameWonResult);
            dailyChallengeResults = Days.OnGameWon(daily, gameWonResult);
            if (!daily.isDealReplay)
                KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.DailyChallengeCompleted, Days.archives.totalChallengesCompleted);
        }
        if (KTRProgressionManager.IsProgressionEnabled()) gameWonResult.expResult = KTRProgressionManager.instance.AddExpForGameWon(dailyChallengeResults);
        KTRGoalsManager.instance.GameWon();
        KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.GamesWon, stats.numGamesEverWon);
    }

    protected override void HandleUIForGameWon()
    {
        // The last moves may have reached a goal or cleared a row. The words of praise need the place.
        Hud.toastManager.DismissCurrentToast(forceEarlyDismissal: true);
        Hud.message.End();
        hintManager.ClearHintsAndGlows();
        UpdateClusterElements();
        playfield.runsLabel.Text = "";
        SetEndGameToolBarState();
        ShowScoreAndMoves(gameWonResult!.score, gameWonResult.moves);
    }

    protected override Dictionary<string, string> GameWonAnalyticsParameters()
    {
        var parameters = base.GameWonAnalyticsParameters();
        KTRGoalsManager.instance.AddGoalsParameters(parameters);
        parameters["totalDailyChallengeJeweledCrowns"] = Days.archives.GetNumberOfJeweledCrowns().ToString(CultureInfo.InvariantCulture);
        if (KTRDailyStreakManager.IsFeatureAvailable()) KTRDailyStreakManager.instance.AddGameWonParameters(parameters);
        if (!KTRProgressionManager.IsProgressionEnabled()) return parameters;

        foreach (var (key, value) in KTRProgressionManager.instance.GetProgressionEventInformation()) parameters.TryAdd(key, value);
        return parameters;
    }
}
