using Gildrun.Core;

namespace Gildrun.Ads;

/// <summary>Shows something of a partner's or our own where the library has no advert. This game has none.</summary>
public abstract class KTRSponsoredAdManager : KTRSingletonManagerBehaviour<KTRSponsoredAdManager>
{
    public bool sponsoredAdsEnabled;
    public bool sponsoredHouseAdsEnabled;

    /// <summary>Calls back once: when what was shown is closed, or at once when there was nothing to show.</summary>
    public abstract void ShowSponsoredAd(Action onAdDismissed);
}
