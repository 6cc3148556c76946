using System.Globalization;
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Game;

// The deal of a day comes from a server: the player may have to wait for it, or go without.
public sealed partial class GameLogic
{
    const string FutureDaysPopup = "DailyChallengeFutureDays";
    const string FutureDayEntryPoint = "ResultsPlayFutureDC";

    /// <summary>What the last win has brought.</summary>
    public KTRDailyChallengeResults dailyChallengeResults { get; private set; }

    public void DealDailyChallenge(DateTime challengeDay) => LoadChallengeForDay(challengeDay, DealLoadedChallenge);

    /// <summary>For those who try the game. Whoever watches sees how the deal is won.</summary>
    public void BeginWithDailyChallenge(DateTime day, bool isWatched) => LoadChallengeForDay(day, isWatched ? ReplaySolutionForDeal : DealLoadedChallenge);

    /// <summary>For a day to come, which costs a video.</summary>
    public void DealDailyChallengeAfterRV(DateTime day, string rvEntryPoint) => LoadChallengeForDay(day, deal =>
        KTRAdManager.instance.DisplayRewardedVideo(argOnAdRewarded: () =>
        {
            Hud.CloseRVFutureDayPopUp();
            SetDontShowNextInterstitial();
            DealLoadedChallenge(deal);
        }, adEventParams: new(rvEntryPoint, "FutureDC_1", 1)));

    /// <summary>The next open day after that of the present deal, or another deal when all are won.</summary>
    void DealNextDailyChallenge()
    {
        var next = Days.archives.GetNextAvailableDailyChallengeDate(currDeal!.date, Days.now);
        if (Days.archives.HasChallengeBeenCompleted(next) || Days.ShouldShowRVForDate(next)) DealNewWinningGame();
        else DealDailyChallenge(next);
    }

    /// <summary>A date, "Today", or nothing for the next open day.</summary>
    void DealDailyChallengeForDescription(string info)
    {
        if (DateTime.TryParse(info, CultureInfo.InvariantCulture, out var day))
        {
            DealDailyChallenge(day);
            return;
        }
        if (info == "Today") Hud.DealCurrentDailyChallenge();
        else DealDailyChallenge(Days.archives.GetNextAvailableDailyChallengeDate(Days.now, Days.now));
    }

    void LoadChallengeForDay(DateTime day, Action<Deal> onLoaded) => Days.GetChallengeForDay(day, Hud.WaitFor<Deal?>(deal =>
    {
        if (deal is not null) onLoaded(deal);
        else Hud.ShowDailyChallengeNetworkNotAvailableMessageBox(DealNewRandomGame);
    }));

    // A player who has tried the deal before knows its cards.
    void DealLoadedChallenge(Deal deal) =>
        DealGame(deal, isReplay: Days.archives.GetNumTimesDealAttempted(deal.date, useDealTypeFromCurrentDeal: false) > 0);

    KTRDailyChallengeResults WinDay(Deal daily, KTRGameWonResult result)
    {
        var won = Days.OnGameWon(daily, result);
        if (!daily.isDealReplay)
            KTRAnalyticsManager.instance.conversionAnalytics.LogEvent(KTRConversionEventType.DailyChallengeCompleted, Days.archives.totalChallengesCompleted);
        return won;
    }

    void OfferFutureDays() => Hud.ShowDailyChallengeFutureDaysMessageBox(
        () =>
        {
            KTRAnalyticsManager.instance.FirePopupClickedEvent(FutureDaysPopup, "Classic");
            DealNewWinningGame();
        },
        () =>
        {
            KTRAnalyticsManager.instance.FirePopupClickedEvent(FutureDaysPopup, "Future");
            KTRCoreAudioHooks.instance.uiButtonRV.Play();
            SetLastKnownEntryPoint(FutureDayEntryPoint);
            var next = Days.archives.GetNextAvailableDailyChallengeDate(currDeal!.date, Days.now);
            if (Days.ShouldShowRVForDate(next))
            {
                DealDailyChallengeAfterRV(next, FutureDayEntryPoint);
                return;
            }
            Hud.CloseRVFutureDayPopUp();
            DealDailyChallenge(next);
        });
}
