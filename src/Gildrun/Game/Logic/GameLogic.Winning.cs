/*
 * Ends a won game. While gameWonPendingCardAnim exists the win is pending, which blocks draws and
 * undo; OnGameWon then settles it. Replays only clear that field, with no statistics or awards.
 * For a player's own win, HandleDataForGameWon must fill gameWonResult before HandleUIForGameWon
 * and the winning sequences read it.
 */
using Gildrun.CardGame;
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
            // Without this the table would count as waiting for ever, as
            // IsWaitingOnAnimationForGameWon looks at nothing else.
            gameWonPendingCardAnim = null;
            return;
        }
        playfield.RemoveCardHighlighting();
        if (multiplayerReplayer is not null)
        {
            gameWonPendingCardAnim = null;
            multiplayerReplayer.HandleMatchEnd();
            return;
        }
        TellOfWin();
        base.OnGameWon();
        if (stats.numGamesEverWon == 1) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAMES_WON_1);
        if (stats.numGamesEverWon == 100) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAMES_WON_100);
        SolvableDeals.OrNull()?.FillCache();
        QueueWinningSequences(gameWonResult!);
    }

    protected override void HandleDataForGameWon()
    {
        base.HandleDataForGameWon();
        gameWonPendingCardAnim = null;
        // Needs currDeal for its layout. The fraction of the time is cut off before the bonus is
        // reckoned: 65.9 counts as 65, halfway from 10 to 120, and so earns 12,500 of 25,000.
        gameWonResult = stats.UpdateGameWonStatistics(logicState,
            CalcFinalScore(CalculateGameScore(), logicState.movesMade, (int)gameplayTime, (GildrunPlayfield.Layouts)logicState.currDeal!.layoutId));
        AwardWin(gameWonResult);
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

    static void AddProgressionParameters(Dictionary<string, string> parameters)
    {
        // TryAdd lets a value that the caller has already set under the same key stand.
        foreach (var (key, value) in KTRProgressionManager.instance.GetProgressionEventInformation()) parameters.TryAdd(key, value);
    }
}
