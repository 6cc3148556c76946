using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>
/// Shows adverts of our own, where a game wants any: pictures, now and then a question about the player, and films for a
/// reward. They take turns, also over several runs.
/// </summary>
public sealed partial class KTRInternalAdDisplayManager : KTRSingletonManagerBehaviour<KTRInternalAdDisplayManager>
{
    public KTRInternalAdsConfigs internalAdsConfigs = new([], []);

    int nextHouseAdIndex, nextRewardedVideoIndex;
    int ageDemographicAdsShown, genderDemographicAdsShown;
    int numHouseAdsAndDemographicAdsShownThisSession;

    public bool areInternalHouseAndDemographicAdsEnabled { get; private set; } = true;
    public bool areInternalRewardedVideosEnabled { get; private set; } = true;

    static KTRAdManager Adverts => KTRAdManager.instance;
    static KTRUIManager Hud => KTRUIManager.instance;

    public override void DoFirstUpdate() => Adverts.RegisterOnAdParamsReadyCB(() =>
    {
        areInternalHouseAndDemographicAdsEnabled = Adverts.GetAdParamInt("internalads", 1) > 0;
        areInternalRewardedVideosEnabled = Adverts.GetAdParamInt("internalrewardedads", 1) > 0;
    });

    /// <summary>Shows a question or the next advert. The callback comes once: when that has gone, or at once when there is nothing.</summary>
    public void AttemptShowHouseAd(Action onAdDismissed)
    {
        if (!areInternalHouseAndDemographicAdsEnabled)
        {
            onAdDismissed();
            return;
        }
        if (AttemptShowDemographicAd(onAdDismissed)) return;
        if (Next(internalAdsConfigs.ads, ref nextHouseAdIndex) is not { } ad)
        {
            onAdDismissed();
            return;
        }
        numHouseAdsAndDemographicAdsShownThisSession++;
        ad.Show(wasClicked =>
        {
            onAdDismissed();
            LogKTRAdEvent("Ad", "Internal", wasClicked, ad.clickurl);
        });
    }

    public override void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));
    public override void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));

    void Keep(KeptValues kept)
    {
        nextHouseAdIndex = kept.Keep("NextHouseAdIndex", nextHouseAdIndex);
        nextRewardedVideoIndex = kept.Keep("KTRInternalAdDisplayManager_NextRewardedVideoIndex", nextRewardedVideoIndex);
        ageDemographicAdsShown = kept.Keep("AgeDemographicAdsShown", ageDemographicAdsShown);
        genderDemographicAdsShown = kept.Keep("GenderDemographicAdsShown", genderDemographicAdsShown);
    }

    // The list may have got shorter since the number was saved.
    static KTRInternalAd? Next(IReadOnlyList<KTRInternalAd> ads, ref int index)
    {
        if (ads.Count == 0) return null;

        var ad = ads[index % ads.Count];
        index = (index + 1) % ads.Count;
        return ad;
    }
}
