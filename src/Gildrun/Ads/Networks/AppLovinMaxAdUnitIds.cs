/*
 * Holds the switches and ids for a network that mediates adverts, settable only while the record
 * is created. It has no logic of its own; KTRAdManager carries one in appLovinMaxAdUnitConfig, or
 * null.
 */
namespace Gildrun.Ads;

/// <summary>What a network that mediates adverts is told: which kinds to use, and under which ids. A first answer, then a backup.</summary>
public sealed record AppLovinMaxAdUnitIds
{
    /// <summary>
    /// The default of a struct would hold null in both strings; the properties below start from
    /// empty ones instead.
    /// </summary>
    public readonly record struct AppLovinAdUnit(string adUnitName, string adUnitID);

    public bool useInterstitialBackup { get; init; } = true;
    public AppLovinAdUnit interstitialBackup { get; init; } = new("", "");
    public bool shouldReloadInterstitialBackup { get; init; }
    /// <summary>
    /// Off unless set, unlike useRewardedAds and useBannerAds.
    /// </summary>
    public bool useInterstitialAds { get; init; }
    /// <summary>
    /// Records compare a list by reference, so two configs with equal units in separate lists are
    /// not equal.
    /// </summary>
    public IReadOnlyList<AppLovinAdUnit> interstitialWaterfallAdUnits { get; init; } = [];

    public bool useRewardedBackup { get; init; } = true;
    public AppLovinAdUnit rewardedBackup { get; init; } = new("", "");
    public bool shouldReloadRewardedBackup { get; init; }
    public bool useRewardedAds { get; init; } = true;
    public IReadOnlyList<AppLovinAdUnit> rewardedWaterfallAdUnits { get; init; } = [];

    public bool useBannerAds { get; init; } = true;
    public AppLovinAdUnit banner { get; init; } = new("", "");

    public bool useAmazonAds { get; init; } = true;
    public string amazonPublishingAppID { get; init; } = "";
    public string amazonPublishing728X90BannerSlotID { get; init; } = "";
    public string amazonPublishing320X50BannerSlotID { get; init; } = "";
    public string amazonPublishingStaticInterstitialSlotID { get; init; } = "";
    public string amazonPublishingVideoInterstitialSlotID { get; init; } = "";
    public string amazonPublishingRewardedVideoSlotID { get; init; } = "";

    public AppLovinMaxEventsConfig? appLovinMaxEventsConfig { get; init; }
}
