/*
 * Opens the leaderboards from the game's header, the results, the calendar and for the player's
 * own games, and leads from a leaderboard to the solution of its deal. The three ways to a deal's
 * leaderboard end in ShowLeaderboardForWinningDeal, which decides whether there is one to show.
 * The calendar may first have to fetch the deal, so its answer can come later. A view is filled
 * before it is shown. The subheader texts are static and need no open view.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;

namespace Gildrun.Screens;

// How others have played a deal.
public sealed partial class UIManager
{
    void OnHeaderLeaderboardButtonPressed()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TOOLBAR_WINNING);
        ShowLeaderboardForWinningDeal(Logic.currDeal, showSMHTWButton: true);
    }

    public void OnResultsLeaderboardButtonPressed()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CONGRATS_WINNING);
        // Logic.currDeal may be null here; ShowLeaderboardForWinningDeal then does nothing.
        ShowLeaderboardForWinningDeal(Logic.currDeal, showSMHTWButton: false);
    }

    /// <summary>For the day that is chosen in the calendar.</summary>
    public void OnDailyChallengesMenuLeaderboardPressed()
    {
        var day = dailyChallengesMenu!.selectedDay;
        // If the daily deal of the chosen day is the current one, it is used without a request,
        // and the button for the solution is offered. A deal fetched for another day is shown
        // without that button.
        if (Logic.currDeal is { type: KTRDealBase.Type.Daily } current && current.date == day)
        {
            ShowLeaderboardForWinningDeal(current, showSMHTWButton: true);
            return;
        }
        Days.GetChallengeForDay(day, WaitFor<Deal?>(deal =>
        {
            // The player may have left the calendar.
            if (!IsShowingUI<KTRDailyChallengesController>()) return;

            // A null deal means that none was obtained, and the player is told that the network is
            // not available.
            if (deal is null) ShowNetworkNotAvailableMessageBox();
            else ShowLeaderboardForWinningDeal(deal, showSMHTWButton: false);
        }));
    }

    /// <summary>Only deals from a server have leaderboards.</summary>
    public void ShowLeaderboardForWinningDeal(Deal? deal, bool showSMHTWButton)
    {
        // Comparing with true also covers a null deal, for which the call yields null. The second
        // condition keeps a repeated press from opening another leaderboard over the first.
        if (deal?.CanViewLeaderboard() != true || IsShowingUI<KTRLeaderboardController>()) return;

        var leaderboard = InstantiateMultiLayoutUI<KTRLeaderboardController>();
        leaderboard.PopulateWithWinningDeal(deal);
        leaderboard.ShowSMHTWButton(showSMHTWButton);
        ShowView(leaderboard);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.LEADERBOARD, KTRAnalyticsKeys.LEADERBOARD_PARAM_KEY, "winning");
    }

    /// <summary>The player's own best games, of a kind that was registered.</summary>
    public void ShowLocalLeaderboard(int type)
    {
        var leaderboard = InstantiateMultiLayoutUI<KTRLocalLeaderboardController>();
        leaderboard.PopulateWithLocalLeaderboard(type);
        ShowView(leaderboard);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.PERSONAL_LEADERBOARD);
    }

    /// <summary>Leaves the leaderboard, and the calendar below it, to show how the deal is won.</summary>
    public void OnSMHTWButtonPressed(KTRLeaderboardController leaderboard, Deal deal)
    {
        // The replay needs a game in its normal state, so this is checked before anything is
        // closed; otherwise the leaderboard stays open.
        if (Logic.gameState != KTRGameLogic.State.Normal)
        {
            KTRLogger.LogError("Attempting to press Show Me How to Win button while a game is being dealt.");
            return;
        }
        // Each step waits for the one before: the leaderboard closes, then the calendar if it is
        // showing, and then the replay begins.
        DismissView(leaderboard, onComplete: () =>
        {
            if (GetShowingUI<KTRDailyChallengesController>() is { } calendar) DismissView(calendar, onComplete: Replay);
            else Replay();
        });

        void Replay() => Logic.ReplaySolutionForDeal(deal);
    }

    /// <summary>
    /// Daily deals are named by their date, all others by their game number.
    /// </summary>
    public static string GetLeaderboardSubHeader(Deal deal) => deal.type == KTRDealBase.Type.Daily
        ? GetLeaderboardSubHeaderForDailyChallengeDate(deal.date)
        : KTRLocalization.Get(LocKey.KTR.DEAL_NUMBER, deal.gameId);

    public static string GetLeaderboardSubHeaderForDailyChallengeDate(DateTime date) =>
        KTRLocalization.Get(LocKey.KTR.DEAL_DATE, KTRUtil.GetCultureAppropriateDateTimeString(date));
}
