using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Ads;

/// <summary>The advert that the play menu shows after some deals, and the deals until the next one.</summary>
public sealed class KTRNativeAdsOnDevice
{
    const int DEFAULT_FREQUENCY = 3;
    const int DEFAULT_START_ON_DEAL = 1;
    const int DEFAULT_INIT_DELAY = 3;

    // Its menu may still be on its way out.
    const float TimeToLeave = 1;

    readonly int frequency = Adverts.GetAdParamInt("NativeAdsFrequency", DEFAULT_FREQUENCY);
    int gamesPlayed;
    NativeAd? ad;
    bool wasCounted;

    public KTRNativeAdsOnDevice() => gamesPlayed = frequency - Adverts.GetAdParamInt("NativeAdsStartOnDeal", DEFAULT_START_ON_DEAL) + 1;

    /// <summary>Whether the menu may ask for an advert now.</summary>
    public bool shouldDisplay => Adverts.AreAdsEnabled() && gamesPlayed >= frequency;

    /// <summary>Whether the player sees it now.</summary>
    public bool displaying { get; set; }
    public bool nativeAdWasClicked { get; private set; }

    public Texture? iconImage { get; private set; }
    public Texture? privacyImage { get; private set; }

    static KTRAdManager Adverts => KTRAdManager.instance;

    /// <summary>Asks for the first advert, a moment after the start.</summary>
    public void SetupNativeAd() =>
        KTRTimerManager.instance.StartCountdownTimer(Adverts.GetAdParamInt("NativeAdsInitDelay", DEFAULT_INIT_DELAY), static _ => Adverts.RequestNativeAd());

    /// <summary>A deal has begun. One after an advert is the first on the way to the next.</summary>
    public void CountDeal()
    {
        if (displaying)
        {
            gamesPlayed = 1;
            DismissNativeAd();
        }
        else gamesPlayed++;
    }

    /// <summary>The next deal does not count.</summary>
    public void SkipDeal() => gamesPlayed--;

    /// <summary>The advert to show: the same until it is dismissed, or none.</summary>
    public NativeAd? RetrieveNativeAd()
    {
        if (ad is not null || (ad = Adverts.RetrieveNativeAd()) is null) return ad;

        (wasCounted, iconImage, privacyImage) = (false, Read(ad.iconImage), Read(ad.privacyImage));
        return ad;
    }

    /// <summary>True the first time.</summary>
    public bool CountImpression() => !wasCounted && (wasCounted = true);

    public void AdClicked()
    {
        Adverts.NativeAdClick();
        (gamesPlayed, nativeAdWasClicked) = (-1, true);
    }

    public void DismissNativeAd()
    {
        Adverts.DismissNativeAD();
        var (icon, privacy) = (iconImage, privacyImage);
        KTRTimerManager.instance.StartCountdownTimer(TimeToLeave, _ =>
        {
            icon.OrNull()?.Destroy();
            privacy.OrNull()?.Destroy();
        });
        (ad, iconImage, privacyImage, displaying, nativeAdWasClicked) = (null, null, null, false, false);
        Adverts.RequestNativeAd();
    }

    static Texture? Read(byte[]? file) => file is null ? null : Texture.FromPhoto(file);
}
