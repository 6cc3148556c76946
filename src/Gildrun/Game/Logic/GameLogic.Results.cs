using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Game;

// A won game is compared with the best ones, and leads to the next.
public sealed partial class GameLogic
{
    const string NextDealEntryPoint = "NextDeal";

    /// <summary>Shows the results of a won game.</summary>
    public void ShowCongrats(KTRGameWonResult result)
    {
        var results = Hud.ShowResultsUI();
        results.SetupButtonOne(LocKey.KTR.MENU, OnResultsScreenMenuButtonPressed);
        if (currDeal is { type: KTRDealBase.Type.Daily }) results.SetupButtonTwo(LocKey.KTR.NEXT_DEAL, OnResultScreenDailyNextButtonPressed);
        else results.SetupButtonTwo(LocKey.KTR.NEW_DEAL, OnResultScreenNewDealButtonPressed);
        ConfigureResultsScreen(result, results);
        Hud.ShowHUD(true);
    }

    void ConfigureResultsScreen(KTRGameWonResult result, KTRResultsController results)
    {
        var message = KTRLocalization.Get(GetGameWonMessage(result));
        if (result.newPersonalBest) results.SetSubHeaderText(message);
        else results.SetInfoText(message);
        results.InsertTableEntries(new(KTRLocalization.Get(LocKey.KTR.YOU), KTRLocalization.Get(LocKey.KTR.YOUR_BEST),
        [
            Row(LocKey.KTR.SCORE, result.score, stats.GetBestScoreForCurrentMode(), result.newBestScore, static score => score.ToDelimitedString()),
            Row(LocKey.KTR.TIME, result.time, stats.GetBestTimeForCurrentMode(), result.newBestTime, KTRUtil.GetUserFriendlyTimeString),
            Row(LocKey.KTR.MOVES, result.moves, stats.GetBestMovesForCurrentMode(), result.newBestMoves, static moves => moves.ToDelimitedString()),
        ]));

        static KTRResultDataRow Row(LocKey.KTR title, int value, int best, bool isNewBest, Func<int, string> write) => new(
            KTRLocalization.Get(title), new KTRResultsTweenedValue(value, number => write((int)number)), new KTRResultsStaticValue(write(best)),
            newPersonalRecord: isNewBest);
    }

    static LocKey.KTR GetGameWonMessage(KTRGameWonResult result) => (result.newBestScore, result.newBestTime, result.newBestMoves) switch
    {
        (false, false, false) => LocKey.KTR.YOU_WON,
        (false, false, true) => LocKey.KTR.CONGRATS_NEW_BEST_MOVES,
        (false, true, false) => LocKey.KTR.CONGRATS_NEW_BEST_TIME,
        (false, true, true) => LocKey.KTR.CONGRATS_NEW_BEST_TIME_MOVES,
        (true, false, false) => LocKey.KTR.CONGRATS_NEW_BEST_SCORE,
        (true, false, true) => LocKey.KTR.CONGRATS_NEW_BEST_SCORE_MOVES,
        (true, true, false) => LocKey.KTR.CONGRATS_NEW_BEST_SCORE_TIME,
        (true, true, true) => LocKey.KTR.CONGRATS_NEW_BEST,
    };

    static void OnResultsScreenMenuButtonPressed() => Hud.DismissResultsUI(static () => Hud.ShowPlayMenu());

    void OnResultScreenDailyNextButtonPressed()
    {
        Hud.DismissResultsUI();
        SetLastKnownEntryPoint(NextDealEntryPoint);
        DealNextGame();
    }

    void OnResultScreenNewDealButtonPressed()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CONGRATS_NEW_DEAL, "Type", currDeal!.type.ToString());
        OnResultScreenDailyNextButtonPressed();
    }
}
