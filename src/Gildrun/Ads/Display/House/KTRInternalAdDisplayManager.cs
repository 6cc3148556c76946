using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>
/// Shows adverts of our own, where a game wants any: pictures, now and then a question about the player, and films for a
/// reward. They take turns, also over several runs.
/// </summary>
public sealed partial class KTRInternalAdDisplayManager : KTRSingletonManagerBehaviour<KTRInternalAdDisplayManager>
{
    const string NEXT_HOUSE_AD_KEY = "NextHouseAdIndex";
    const string NEXT_VIDEO_KEY = "KTRInternalAdDisplayManager_NextRewardedVideoIndex";
    const string AGE_QUESTIONS_KEY = "AgeDemographicAdsShown";
    const string GENDER_QUESTIONS_KEY = "GenderDemographicAdsShown";

    public KTRInternalAdsConfigs internalAdsConfigs = new([], []);

    int nextHouseAdIndex, nextRewardedVideoIndex;
    int ageDemographicAdsShown, genderDemographicAdsShown;
    int numHouseAdsAndDemographicAdsShownThisSession;

    public bool areInternalHouseAndDemographicAdsEnabled { get; private set; } = true;
    public bool areInternalRewardedVideosEnabled { get; private set; } = true;

    static KTRAdManager Adverts => KTRAdManager.instance;
    static KTRUIManager UI => KTRUIManager.instance;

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

    public override void LoadMyData(KTRIStorageReader reader)
    {
        nextHouseAdIndex = reader.GetInt(NEXT_HOUSE_AD_KEY, 0);
        nextRewardedVideoIndex = reader.GetInt(NEXT_VIDEO_KEY, 0);
        ageDemographicAdsShown = reader.GetInt(AGE_QUESTIONS_KEY, 0);
        genderDemographicAdsShown = reader.GetInt(GENDER_QUESTIONS_KEY, 0);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(NEXT_HOUSE_AD_KEY, nextHouseAdIndex);
        writer.SetInt(NEXT_VIDEO_KEY, nextRewardedVideoIndex);
        writer.SetInt(AGE_QUESTIONS_KEY, ageDemographicAdsShown);
        writer.SetInt(GENDER_QUESTIONS_KEY, genderDemographicAdsShown);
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
