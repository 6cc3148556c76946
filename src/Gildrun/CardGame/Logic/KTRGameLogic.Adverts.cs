/*
 * Decides whether an advert comes before a deal, and sees that the deal is logged and then resumed
 * on either path. DealGame calls ResumeDealAfterAd last, when the entry point and the type of the
 * former deal are already set, since the report reads both.
 */
using Gildrun.Ads;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.CardGame;

// Between two deals an advert may come. The cards wait until it has gone.
public abstract partial class KTRGameLogic
{
    public bool dontShowNextInterstitialAd { get; private set; }

    /// <summary>Spares the player the advert before the next deal, once.</summary>
    public void SetDontShowNextInterstitial() => dontShowNextInterstitialAd = true;

    protected virtual bool ShouldShowAdForDeal(KTRDealBase deal)
    {
        // Asking uses up the wish to skip, even if no advert was due or the deal is a replay; so
        // ask once per deal.
        if (!dontShowNextInterstitialAd) return KTRAdManager.instance.ShouldShowInterstitial() && !IsGameBeingReplayed();

        dontShowNextInterstitialAd = false;
        KTRAdManager.instance.SetAdStatus("Skip Next Intersitial");
        return false;
    }

    void ResumeDealAfterAd(KTRDealBase deal)
    {
        // HandleStarted logs, so ResumeDeal follows it without logging; GoOn does both. Swapping
        // them would report a deal twice or not at all.
        if (ShouldShowAdForDeal(deal)) KTRAdManager.instance.DisplayAd(HandleStarted, ResumeDeal, GoOn);
        else GoOn();

        void HandleStarted()
        {
            LogAnalyticsForNewDeal(deal);
            if (!KTRAdManager.instance.isShowingSponsorAd) KTRUIManager.instance.DismissAllViewsImmediately();
        }

        void GoOn()
        {
            LogAnalyticsForNewDeal(deal);
            ResumeDeal();
        }
    }

    void LogAnalyticsForNewDeal(KTRDealBase deal)
    {
        // A replay leaves here, before the advert status is taken.
        if (IsGameBeingReplayed()) return;

        var parameters = NewDealAnalyticsParameters(deal);
        KTRAdManager.instance.TakeAdStatus(parameters);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.GAME_DEALT, parameters);
        ReportWhatFollowsDailyDeal(deal);
    }
}
