using Gildrun.Ads;
using Gildrun.Game;
using Gildrun.Platform;

namespace Gildrun.Screens;

// Where there are banners, one stands below the buttons of the table, as long as no window lies over it.
public sealed partial class UIManager
{
    bool hasBannerSpace;

    /// <summary>Shown until a banner comes.</summary>
    public KTRInternalBannerAdDefinition? ownBanner { get; set; }

    static KTRAdManager Adverts => KTRAdManager.instance;

    static bool ArePlayfieldBannerAdsAvailable =>
        Adverts.AreBannerAdsEnabled() && GameManager.instance.playfieldBannerAdEnabledByAdParams && !Logic.IsGameBeingReplayed();

    /// <summary>To be called when a banner may have become possible, or impossible.</summary>
    public void TryToShowPlayfieldBannerAd()
    {
        UpdatePlayfieldBannerAdSpace();
        if (hasBannerSpace && !WillAnyViewBeShowing() && !Logic.IsDoingWinningSequence()) Adverts.ShowBannerAd(BannerAdPosition.BottomCenter);
    }

    void ListenToBanners()
    {
        Adverts.RegisterOnAdParamsReadyCB(TryToShowPlayfieldBannerAd);
        Adverts.onBannerAdReady.Subscribe(UpdatePlayfieldBannerAdSpace);
        OnViewDismissed.Subscribe(TryToShowPlayfieldBannerAd);
    }

    void UpdatePlayfieldBannerAdSpace()
    {
        var (had, height) = (hasBannerSpace, toolBar.GetHeight());
        hasBannerSpace = ArePlayfieldBannerAdsAvailable;
        if (!had && !hasBannerSpace) return;

        toolBar.ShowBannerSpace(hasBannerSpace, Adverts.hasReceivedBannerAd ? null : ownBanner);
        if (toolBar.GetHeight() == height) return;

        eventsPlayfieldButton.OrNull()?.FollowToolbar();
        // The cards take what is left.
        needsToTriggerSizeChange = true;
    }
}
