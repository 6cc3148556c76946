/*
 * Plays the next film of the rotation and turns its course into three events: displayed, rewarded
 * and dismissed. AttemptToDisplayRewardedVideo sets all callbacks before the view is shown, and
 * HandleVideoDismissed reports the outcome when it has gone. LogKTRAdEvent also serves the picture
 * adverts, which pass their own tier and advertiser.
 */
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Ads;

// Films of our own, for a reward.
public sealed partial class KTRInternalAdDisplayManager
{
    public event Action? OnRewardedVideoDisplayed;

    /// <summary>The film was seen to its end. It goes right after.</summary>
    public event Action? OnRewardedVideoRewarded;
    public event Action? OnRewardedVideoDismissed;

    /// <summary>True when a film is about to begin.</summary>
    public bool AttemptToDisplayRewardedVideo()
    {
        // The switch is tested first, so a disabled call uses up no turn. With three films and an
        // index of 2, the third is taken and the index goes back to 0.
        if (!areInternalRewardedVideosEnabled || Next(internalAdsConfigs.videoAds, ref nextRewardedVideoIndex) is not { } ad) return false;

        var video = Hud.InstantiateMultiLayoutUI<KTRInternalRewardedVideoController>(Hud.overlayCanvas.Object);
        video.videoClickUrl = ad.clickurl;
        video.delOnVideoStartedCallback = () =>
        {
            Adverts.StopAdLoadingScreenAndTimers();
            OnRewardedVideoDisplayed?.Invoke();
        };
        // Both flags are read when the view goes, not here, where they are still false.
        video.gone = () => HandleVideoDismissed(video.hasFinished, video.hasClickedAd);
        video.SetRewardedVideoFilePath(ad.creative);
        Hud.ShowView(video);
        return true;
    }

    void HandleVideoDismissed(bool hasFinished, bool wasClicked)
    {
        // A film that failed or went early gives only the dismissed event. After a full one the
        // reward comes first, so listeners to the dismissal can already know of it.
        if (hasFinished)
        {
            LogKTRAdEvent("Rewarded", "BACKUP - REWARDED", wasClicked, "");
            OnRewardedVideoRewarded?.Invoke();
        }
        OnRewardedVideoDismissed?.Invoke();
    }

    void LogKTRAdEvent(string eventName, string tier, bool wasClicked, string advertiser) =>
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, eventName, new Dictionary<string, string>
        {
            ["parameter_price"] = "",
            ["parameter_source"] = "Internal",
            ["parameter_network"] = "Internal",
            ["parameter_placementid"] = "",
            ["parameter_adid"] = "",
            ["parameter_netavail"] = KTRUtil.IsInternetAvailable() ? "Y" : "N",
            ["parameter_clicked"] = wasClicked ? "Y" : "N",
            ["parameter_pricefloor"] = "",
            ["parameter_bidder"] = "",
            ["parameter_slot"] = numHouseAdsAndDemographicAdsShownThisSession.ToString(),
            ["parameter_advertiser"] = advertiser,
            ["parameter_tier"] = tier,
            ["parameter_amazonbid"] = "",
            ["parameter_price_precision"] = "",
            ["parameter_country"] = KTRUtil.GetCountryCode(),
        });
}
