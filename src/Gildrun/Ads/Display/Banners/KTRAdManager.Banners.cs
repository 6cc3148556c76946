using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Ui;

namespace Gildrun.Ads;

// Banners lie over the game, on strips that its views keep free for them.
public partial class KTRAdManager
{
    // In dots of a screen with the usual density.
    const int BANNER_AD_HEIGHT_PHONE = 50;
    const int BANNER_AD_HEIGHT_TABLET = 90;

    public readonly KTREvent onBannerAdReady = new();

    public bool hasReceivedBannerAd { get; private set; }

    public virtual bool AreBannerAdsEnabled() => adLibrary?.hasBanners == true;

    public static int GetBannerAdHeight() => KTRUIManager.isTablet ? BANNER_AD_HEIGHT_TABLET : BANNER_AD_HEIGHT_PHONE;

    public void ShowBannerAd(BannerAdPosition argPosition)
    {
        if (AreBannerAdsEnabled() && KTRUtil.IsInternetAvailable()) adLibrary!.showBanner(argPosition);
    }

    public void DismissBannerAd()
    {
        hasReceivedBannerAd = false;
        adLibrary?.clearBanner();
    }

    void TakeBanner()
    {
        hasReceivedBannerAd = true;
        onBannerAdReady.Trigger();
    }
}
