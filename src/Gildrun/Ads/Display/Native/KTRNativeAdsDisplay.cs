using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>A place within a screen for an advert that the game draws itself. Without one it takes no room.</summary>
public sealed class KTRNativeAdsDisplay : Component, IAppListener
{
    public Label adTitleText = null!, adText = null!;
    public KTRTMPButton callToActionButton = null!;
    public Button iconButton = null!, privacyButton = null!;
    public Picture iconImage = null!, privacyIcon = null!;

    /// <summary>The player follows the advert.</summary>
    public Action? clicked { get; set; }

    static KTRNativeAdsOnDevice Source => KTRAdManager.instance.nativeAds;

    /// <summary>Shows the advert, if it is time for one and there is one.</summary>
    public void Display()
    {
        var ad = Source.shouldDisplay ? Source.RetrieveNativeAd() : null;
        Object.Active = Source.displaying = ad is not null;
        if (ad is null) return;

        (iconImage.Texture, privacyIcon.Texture) = (Source.iconImage, Source.privacyImage);
        (adTitleText.Text, adText.Text, callToActionButton.label.Text) = (ad.titleText, ad.mainText, ad.callToAction);
        adText.Object.Active = ad.mainText != ad.titleText;
        if (Source.CountImpression()) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NATIVEAD_IMPRESSION);
    }

    /// <summary>To be called when its screen goes: who has followed the advert needs it no more.</summary>
    public void HideIfClicked()
    {
        if (!Source.nativeAdWasClicked) return;

        Source.DismissNativeAd();
        Object.Active = false;
    }

    public void OnFocus(bool focused)
    {
        if (focused) HideIfClicked();
    }

    protected override void OnCreated()
    {
        iconButton.Clicked.Add(NativeAdClicked);
        callToActionButton.Clicked.Add(NativeAdClicked);
        privacyButton.Clicked.Add(KTRAdManager.instance.NativeAdPrivacyClick);
    }

    void NativeAdClicked()
    {
        if (!KTRUtil.IsInternetAvailable())
        {
            KTRUIManager.instance.ShowNetworkNotAvailableMessageBox();
            return;
        }
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NATIVEAD_CLICK);
        clicked.InvokeNullCheck();
        Source.AdClicked();
    }
}
