using Gildrun.Core;

namespace Gildrun.Ads;

/// <summary>Shows something of a partner's or our own where the library has no advert. This game has none but for trial.</summary>
public abstract class KTRSponsoredAdManager : KTRSingletonManagerBehaviour<KTRSponsoredAdManager>
{
    public bool sponsoredAdsEnabled;
    public bool sponsoredHouseAdsEnabled;

    /// <summary>Calls back once: when what was shown is closed, or at once when there was nothing to show.</summary>
    public abstract void ShowSponsoredAd(Action onAdDismissed);

    /// <summary>Begins and ends campaigns as the date says; at each deal.</summary>
    public abstract void EvaluateCampaignActivity();

    /// <summary>The player looks at all backgrounds, and so at that of a campaign.</summary>
    public abstract void SetActiveCampaignRewardStatusSeen();
}
