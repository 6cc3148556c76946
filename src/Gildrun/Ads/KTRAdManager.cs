using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Ads;

/// <summary>Stands between the game and the ad library. Features ask here, never there.</summary>
public partial class KTRAdManager : KTRSingletonManagerBehaviour<KTRAdManager>, IAppListener
{
    const float SecondsBetweenNetworkChecks = 2;

    /// <summary>For a library that mediates adverts of several networks. This one doesn't.</summary>
    public AppLovinMaxAdUnitIds? appLovinMaxAdUnitConfig { get; init; }

    Vantrel? adLibrary;
    DateTime timeAtInitializeStart;
    bool initializedWithoutInternet;
    KTRIntervalTimer? internetCheckIntervalTimer;

    /// <summary>By what servers know this copy of the game before they know the player.</summary>
    public string GetQVXID() => PlatformService.Default.InstallationId;

    /// <summary>Starts the library, once; again only if <paramref name="forceNewAdParams"/>.</summary>
    public void InitializeAds(bool forceNewAdParams = false)
    {
        if (adLibrary is not null && !forceNewAdParams) return;

        timeAtInitializeStart = KTRDateTime.Now;
        initializedWithoutInternet = !KTRUtil.IsInternetAvailable();
        adParamsReceived = false;
        var library = adLibrary = CreateLibrary();
        library.adParamsReady += () => TakeAdParams(library);
        library.adRewarded += isEarned => isRewardEarned = isEarned;
        library.adDismissed += OnAdNoLongerShowing;
        library.logAdData += OnLogAdData;
        library.adBannerReady += TakeBanner;
        EnableDemographicAds(demoAdsEnabled);
    }

    /// <summary>A library that was started without a network is started again with one.</summary>
    public void OnFocus(bool focused)
    {
        if (focused && initializedWithoutInternet) InitializeAdsWithInternetCheck();
    }

    protected virtual Vantrel CreateLibrary() => new();

    void InitializeAdsWithInternetCheck()
    {
        // The library that shows an advert is asked about it until its end.
        if (isShowingAd || !KTRUtil.IsInternetAvailable())
        {
            internetCheckIntervalTimer ??= KTRTimerManager.instance.StartIntervalTimer(SecondsBetweenNetworkChecks, _ => InitializeAdsWithInternetCheck());
            return;
        }
        internetCheckIntervalTimer?.Stop();
        internetCheckIntervalTimer = null;
        InitializeAds(forceNewAdParams: true);
    }
}
