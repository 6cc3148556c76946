/*
 * Leads on from a won game: to the saga map for a journey deal, to the expedition's results for an
 * expedition deal, and otherwise to a results screen whose second button goes on to another deal.
 * ShowCongrats picks the route, then restores the header and the HUD whichever it was.
 * OnResultsScreenSkipped goes straight to the play menu instead. The handlers for the next deal
 * read currDeal when pressed, so it must still be the won deal then.
 */
using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Services;

namespace Gildrun.Game;

// A won game leads to the next one.
public sealed partial class GameLogic
{
    const string NextDealEntryPoint = "NextDeal";

    /// <summary>Shows the results of a won game, or where a won level leads.</summary>
    public void ShowCongrats(KTRGameWonResult result)
    {
        if (Journey.Of(currDeal) is { } journey) journey.ShowSagaMap(unlockNextLevel: true);
        else if (IsExpeditionDeal()) CheckForEndGamePromptsWhenRead(Expedition.ShowWonResults());
        else ShowResults(result);
        ShowDealBasedHeaderContent();
        Hud.ShowHUD(true);
    }

    void ShowResults(KTRGameWonResult result)
    {
        var results = Hud.ShowResultsUI();
        CheckForEndGamePromptsWhenRead(results);
        results.SetupButtonOne(LocKey.KTR.MENU, OnResultsScreenMenuButtonPressed);
        if (currDeal is { type: KTRDealBase.Type.Daily, date: var day })
        {
            results.SetupButtonTwo(LocKey.KTR.NEXT_DEAL, OnResultScreenDailyNextButtonPressed);
            results.SetCrown(Days.archives.GetStatusForDay(day));
        }
        else
        {
            results.SetupButtonTwo(LocKey.KTR.NEW_DEAL, OnResultScreenNewDealButtonPressed);
            ShowPuzzlePiece(results);
        }
        // Without leaderboard results there is nothing to count, and the button is not set up.
        if (result.winningDealLeaderboardResults is { } places)
            results.SetupLeaderboardButton(places.numRankedLeaderboards, Hud.OnResultsLeaderboardButtonPressed);
        ConfigureResultsScreen(result, results);
        AddToResults(results);
    }

    void OnResultsScreenSkipped()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.CONGRATS_NOT_SHOWN);
        Hud.ShowHUD(true);
        // With no results to read, the prompts hang on the play menu instead of the reading timer,
        // which asks only while a results view is on top.
        Hud.ShowPlayMenu(CheckForEndGamePrompts);
    }

    static void OnResultsScreenMenuButtonPressed()
    {
        Hud.DismissResultsUI();
        Hud.ShowPlayMenu();
    }

    void OnResultScreenDailyNextButtonPressed()
    {
        if (Days.ShouldShowFutureDCEndGamePopup(currDeal!)) OfferFutureDays();
        else GoToNextDeal();
    }

    void GoToNextDeal()
    {
        Hud.DismissResultsUI();
        SetLastKnownEntryPoint(NextDealEntryPoint);
        DealNextGame();
    }

    void OnResultScreenNewDealButtonPressed()
    {
        // Logged before going on, because the type must be that of the won deal and dealing
        // changes the game.
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CONGRATS_NEW_DEAL, "Type", currDeal!.type.ToString());
        GoToNextDeal();
    }
}
