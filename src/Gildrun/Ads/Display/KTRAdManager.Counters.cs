/*
 * Counts adverts by session, day and lifetime, and holds back interstitials for a while after a
 * reward. DisplayAd calls CountAd for each advert it accepts, and for interstitials
 * CountInterstitial follows through the start callback. A refusal during the cooldown leaves its
 * reason in adStatus until TakeAdStatus hands it on and clears it. LoadMyData and SaveMyData use
 * the same keys, so a change to one needs the other.
 */
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Ads;

// How many adverts the player has seen, and when the next one may come.
public partial class KTRAdManager
{
    const string LAST_DAY_KEY = "ADMANAGER_lastDayAdShown";
    const string SHOWN_TODAY_KEY = "ADMANAGER_adsShownToday";
    const string SHOWN_LIFETIME_KEY = "ADMANAGER_adsShownLifetime";
    const string INTERSTITIALS_KEY = "ADMANAGER_interstitialAdsShownLifetime";
    const string PAID_KEY = "ADMANAGER_paidInterstitialAndRVAdsShownLifetime";
    const string PAID_ARE_COUNTED_KEY = "ADMANAGER_paidInterstitialAdsMigrationComplete";
    const string DEMO_ADS_KEY = "ADMANAGER_demo_ads_enabled";
    const string MIN_TIME_KEY = "minAdTimeAfterRV";
    const string LAST_REWARD_KEY = "lastTimeRewarded";
    const string VIDEOS_IN_GAME_KEY = "RvsWatchedInCurrentGame";

    /// <summary>
    /// Compared exactly, capitals included, with the network name from the library: any name not
    /// listed here counts as paid.
    /// </summary>
    static readonly string[] unpaidNetworks = ["Internal", "InternalVideo", "Internal Demo"];

    DateTime lastDayAdsShown;
    DateTime lastTimeRVRewarded;
    int minAdTimeAfterRV = 30;
    /// <summary>
    /// Taken from Clock.RealTime rather than the date and not saved; IsStale measures from it how
    /// long a promised advert has been awaited.
    /// </summary>
    double lastTimeAdShown;
    string? adStatus;

    public int adsShownInSession { get; private set; }
    public int adsShownToday { get; private set; }
    public int adsShownLifetime { get; private set; }
    public int interstitialAdsShownLifetime { get; private set; }
    public int paidInterstitialAndRVAdsShownLifetime { get; private set; }

    /// <summary>Why the deal that begins has no advert; reported with it.</summary>
    public void SetAdStatus(string errorInfo) => adStatus = errorInfo;

    /// <summary>Adds what was set for this deal. The next one begins without.</summary>
    public void TakeAdStatus(Dictionary<string, string> parameters)
    {
        if (adStatus is null) return;

        parameters[KTRAnalyticsKeys.AD_STATUS] = "Suppress";
        parameters[KTRAnalyticsKeys.AD_ERROR_INFO] = adStatus;
        adStatus = null;
    }

    /// <summary>
    /// Rounds to the nearest second, so 29.6 counts as 30 and already satisfies a limit of 30.
    /// Before any reward the start is DateTime.MinValue, which gives billions of seconds and so no
    /// cooldown.
    /// </summary>
    public long SecondsSinceLastReward() => (long)Math.Round((KTRDateTime.UtcNow - lastTimeRVRewarded).TotalSeconds);

    /// <summary>A player who has just watched a video for a reward is spared the next advert.</summary>
    public bool ShouldShowInterstitial()
    {
        // Sets no status: only the cooldown below gives a reason to report.
        if (!AreInterstitialAdsEnabled()) return false;

        var seconds = SecondsSinceLastReward();
        if (seconds >= minAdTimeAfterRV) return true;

        SetAdStatus($"Rewarded Cooldown: {seconds}");
        return false;
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        lastDayAdsShown = KTRDateTime.Today;
        // The saved count holds only if it was saved for today: 5 from yesterday become 0. Without
        // a saved date, MinValue can't match either.
        adsShownToday = reader.GetDateTime(LAST_DAY_KEY, DateTime.MinValue).Date == lastDayAdsShown ? reader.GetInt(SHOWN_TODAY_KEY, 0) : 0;
        adsShownLifetime = reader.GetInt(SHOWN_LIFETIME_KEY, 0);
        // Once all adverts were of one kind.
        var areCounted = reader.GetBool(PAID_ARE_COUNTED_KEY, false);
        // Needs adsShownLifetime to be read already. Without the flag, a saved total of 40 becomes
        // 40 interstitials and 40 paid adverts.
        interstitialAdsShownLifetime = areCounted ? reader.GetInt(INTERSTITIALS_KEY, 0) : adsShownLifetime;
        paidInterstitialAndRVAdsShownLifetime = areCounted ? reader.GetInt(PAID_KEY, 0) : adsShownLifetime;
        // Whoever played before this was asked has never agreed.
        EnableDemographicAds(reader.GetBool(DEMO_ADS_KEY, KTRGameManagerBase.instance.isFreshInstall));
        // The current value is the default, so a missing key leaves the limit as it is.
        minAdTimeAfterRV = reader.GetInt(MIN_TIME_KEY, minAdTimeAfterRV);
        lastTimeRVRewarded = reader.GetDateTime(LAST_REWARD_KEY, DateTime.MinValue);
        rvsWatchedInCurrentGame = reader.GetInt(VIDEOS_IN_GAME_KEY, 0);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(LAST_DAY_KEY, lastDayAdsShown);
        writer.SetInt(SHOWN_TODAY_KEY, adsShownToday);
        writer.SetInt(SHOWN_LIFETIME_KEY, adsShownLifetime);
        writer.SetInt(INTERSTITIALS_KEY, interstitialAdsShownLifetime);
        writer.SetInt(PAID_KEY, paidInterstitialAndRVAdsShownLifetime);
        // Makes the next load read both counts from their own keys; otherwise it would replace
        // them with the lifetime total again.
        writer.SetBool(PAID_ARE_COUNTED_KEY, true);
        writer.SetBool(DEMO_ADS_KEY, demoAdsEnabled);
        writer.SetInt(MIN_TIME_KEY, minAdTimeAfterRV);
        writer.SetDateTime(LAST_REWARD_KEY, lastTimeRVRewarded);
        writer.SetInt(VIDEOS_IN_GAME_KEY, rvsWatchedInCurrentGame);
    }

    void CountAd()
    {
        lastTimeAdShown = Clock.RealTime;
        // A session can run past midnight, so the day is checked at each advert. The reset comes
        // before the increment, which makes the first advert of a new day number 1.
        if (lastDayAdsShown != KTRDateTime.Today) (lastDayAdsShown, adsShownToday) = (KTRDateTime.Today, 0);
        adsShownInSession++;
        adsShownToday++;
        adsShownLifetime++;
    }

    /// <summary>Videos for a reward are all our own: nobody pays for them.</summary>
    void CountInterstitial()
    {
        var milestones = KTRAnalyticsManager.instance.conversionAnalytics;
        // Raised before it is passed on, so the first impression is reported as 1.
        milestones.LogEvent(KTRConversionEventType.InterstitialImpression, ++interstitialAdsShownLifetime);
        // The game's own views count as interstitials but not as paid. They are tested first
        // because they don't come from the library, whose last network name says nothing about
        // them.
        if (isShowingSponsorAd || unpaidNetworks.Contains(adLibrary!.getLastDisplayAdNetworkName())) return;

        milestones.LogEvent(KTRConversionEventType.PaidInterstitialAndRVImpression, ++paidInterstitialAndRVAdsShownLifetime);
    }
}
