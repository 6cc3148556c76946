namespace Gildrun.Ads;

/// <summary>All adverts of our own, each kind in the order in which they take turns.</summary>
public sealed record KTRInternalAdsConfigs(IReadOnlyList<KTRInternalAd> ads, IReadOnlyList<KTRInternalAd> videoAds);
