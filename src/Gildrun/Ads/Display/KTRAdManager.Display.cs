using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Ads;

// The way of every advert that covers the screen, from the request to its end.
public partial class KTRAdManager
{
    int loadingScreenMaxDurationSeconds = 7;
    KTRCountdownTimer? hideLoadingScreenTimer;
    SceneObject? adLoadingScreen;
    Action? onAdFinishedDisplaying;

    public bool isShowingAd { get; private set; }

    /// <summary>What covers the screen is a view of the game's own.</summary>
    public bool isShowingSponsorAd { get; private set; }

    /// <summary>It was promised long ago, but nothing came.</summary>
    bool IsStale => isShowingAd && !isShowingSponsorAd && !adLibrary!.isAdDisplaying() &&
        Clock.RealTime - lastTimeAdShown > loadingScreenMaxDurationSeconds;

    public override void DoFirstUpdate() => RegisterOnAdParamsReadyCB(() =>
        loadingScreenMaxDurationSeconds = GetAdParamInt("AdLoadingScreen_MaxDuration", loadingScreenMaxDurationSeconds));

    /// <summary>Needs a library, which the first update starts.</summary>
    public bool AreAdsEnabled() => adLibrary is not null;
    public virtual bool AreInterstitialAdsEnabled() => AreAdsEnabled();

    /// <summary>
    /// Asks for an advert. Whoever waits for it hears exactly one thing: that it has finished, or, at once, that there is none.
    /// </summary>
    public bool DisplayAd(Action argOnAdShowStarted, Action argOnAdFinishedDisplaying, Action argOnNoAdShown)
    {
        var isOwnView = false;
        return DisplayAd(DisplayInterstitial, Start, Finish, argOnNoAdShown);

        void Start()
        {
            isOwnView = isShowingSponsorAd;
            CountInterstitial();
            argOnAdShowStarted();
        }

        void Finish()
        {
            argOnAdFinishedDisplaying();
            if (!isOwnView && IsInMidGame) ReportInterruption();
        }
    }

    /// <summary>Nothing below an advert is touched by accident. One that is overdue holds nobody back.</summary>
    public bool ShouldIgnoreInputBelowAd() => isShowingSponsorAd || isShowingAd && !IsStale;

    /// <summary>Whoever can touch the table sees no advert any more.</summary>
    public void OnTouchCheckCancelAdShowing()
    {
        if (!ShouldIgnoreInputBelowAd()) OnAdNoLongerShowing();
    }

    bool DisplayAd(Func<bool> adDisplayMethod, Action argOnAdShowStarted, Action argOnAdFinishedDisplaying, Action argOnNoAdShown)
    {
        // One that never came must not pass for the new one.
        if (IsStale) OnAdNoLongerShowing();
        if (isShowingAd || !(isShowingAd = adDisplayMethod()))
        {
            argOnNoAdShown();
            return false;
        }
        CountAd();
        // What is there at once needs no waiting for.
        if (!isShowingSponsorAd && !adLibrary!.isAdDisplaying()) StartAdLoadingScreenAndTimers();
        onAdFinishedDisplaying = argOnAdFinishedDisplaying;
        argOnAdShowStarted();
        return true;
    }

    /// <summary>The player has made moves, and was interrupted by an advert.</summary>
    protected virtual bool IsInMidGame => false;

    /// <summary>A game may have adverts of its own, for when the library has none.</summary>
    protected virtual bool CanShowCustomHouseAd() => false;
    protected virtual void ShowCustomHouseAd(Action onDismissed) => onDismissed();

    bool DisplayInterstitial() => AreInterstitialAdsEnabled()
        && (adLibrary!.displayAd() || CanShowCustomHouseAd() && DisplayOwnView(ShowCustomHouseAd) || DisplaySponsoredAd());

    bool DisplaySponsoredAd() =>
        KTRSponsoredAdManager.instance.OrNull() is { } sponsored && (sponsored.sponsoredAdsEnabled || sponsored.sponsoredHouseAdsEnabled)
        && DisplayOwnView(sponsored.ShowSponsoredAd);

    /// <summary>False when there was nothing to show.</summary>
    bool DisplayOwnView(Action<Action> show)
    {
        isShowingSponsorAd = true;
        show(() =>
        {
            isShowingSponsorAd = false;
            OnAdNoLongerShowing();
        });
        return isShowingSponsorAd;
    }

    void OnAdNoLongerShowing()
    {
        if (!isShowingAd) return;

        isShowingAd = false;
        StopAdLoadingScreenAndTimers();
        var finished = onAdFinishedDisplaying;
        onAdFinishedDisplaying = null;
        finished?.Invoke();
        // Links have waited, as they do for a view.
        KTRLinkManager.instance.OrNull()?.OnViewDismissed();
    }

    void ReportInterruption() => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.AD_AFTER_GAME_START, new Dictionary<string, string>
    {
        ["AdNet"] = adLibrary!.getLastDisplayAdNetworkName(),
        ["display_type"] = "Interstitial",
        [KTRAnalyticsKeys.CONNECTION_TYPE] = KTRAnalyticsManager.GetConnectionType(),
    });

    void StartAdLoadingScreenAndTimers()
    {
        adLoadingScreen = AdLoadingView.Add(KTRUIManager.instance.overlayCanvas.Object);
        hideLoadingScreenTimer = KTRTimerManager.instance.StartCountdownTimer(loadingScreenMaxDurationSeconds, _ => StopWaitingForAd());
    }

    /// <summary>An advert that is on the screen by now ends by itself.</summary>
    void StopWaitingForAd()
    {
        if (adLibrary!.isAdDisplaying()) StopAdLoadingScreenAndTimers();
        else OnAdNoLongerShowing();
    }

    public void StopAdLoadingScreenAndTimers()
    {
        hideLoadingScreenTimer?.Stop();
        adLoadingScreen.OrNull()?.Destroy();
    }
}
