using Gildrun.Platform;

namespace Gildrun.Ads;

// Adverts that the game draws itself. The library hears what becomes of them.
public partial class KTRAdManager
{
    bool isNativeAdWanted;

    /// <summary>Needs the parameters of the library, so nobody may ask before that has started.</summary>
    public KTRNativeAdsOnDevice nativeAds => field ??= new();

    /// <summary>The library needs its parameters first.</summary>
    public void RequestNativeAd()
    {
        isNativeAdWanted = !adParamsReceived;
        if (!isNativeAdWanted) adLibrary!.requestNativeAd();
    }

    /// <summary>The advert that was asked for, once it is there.</summary>
    public NativeAd? RetrieveNativeAd() => adLibrary?.displayNativeAd();

    public void NativeAdClick() => adLibrary?.nativeAdClick();
    public void NativeAdPrivacyClick() => adLibrary?.nativeAdPrivacyClick();
    public void DismissNativeAD() => adLibrary?.nativeDisplayFinished();
}
