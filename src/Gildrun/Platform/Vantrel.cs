using System.Globalization;

namespace Gildrun.Platform;

/// <summary>
/// Stands in for the library that would show adverts. It has none, but brings the parameters that came with it: those of the
/// program's own file, and over them those of a file in the data folder.
/// </summary>
public class Vantrel
{
    readonly RemoteConfiguration parameters = new("parameters");

    public Vantrel()
    {
        parameters.Fetch();
        Signal(() => adParamsReady?.Invoke());
    }

    public event Action? adParamsReady;

    /// <summary>An accepted advert has been closed.</summary>
    public event Action? adDismissed;

    /// <summary>A video has ended, and whether its reward is earned. Comes before <see cref="adDismissed"/>.</summary>
    public event Action<bool>? adRewarded;

    public event Action? adBannerReady;

    /// <summary>What there is to report of an advert that was shown, as JSON.</summary>
    public event Action<string>? logAdData;

    public virtual string getAdparamString(string key, string defaultValue) => parameters.Values.GetValueOrDefault(key, defaultValue);
    public bool getAdparamBool(string key, bool defaultValue) => bool.TryParse(getAdparamString(key, ""), out var value) ? value : defaultValue;
    public int getAdparamInt(string key, int defaultValue) =>
        int.TryParse(getAdparamString(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>Whether an advert will cover the whole screen, in a moment and until it is dismissed.</summary>
    public virtual bool displayAd() => false;

    /// <summary>The same for a video that the player watches for a reward.</summary>
    public virtual bool displayRewardedAd() => false;
    public virtual bool isAdDisplaying() => false;

    /// <summary>Who the last advert came from.</summary>
    public virtual string getLastDisplayAdNetworkName() => "";

    /// <summary>Which adverts wait to be shown; for reports.</summary>
    public virtual string getCachedAdInfo() => "";

    /// <summary>Whether room must be kept for banners.</summary>
    public virtual bool hasBanners => false;

    /// <summary>Lays a banner over the game, as soon as there is one. <see cref="adBannerReady"/> tells when.</summary>
    public virtual void showBanner(BannerAdPosition position) { }
    public virtual void clearBanner() { }

    /// <summary>Asks for an advert that the game is going to draw, and returns it once it is there.</summary>
    public virtual void requestNativeAd() { }
    public virtual NativeAd? displayNativeAd() => null;
    public virtual void nativeDisplayFinished() { }
    public virtual void nativeAdClick() { }
    public virtual void nativeAdPrivacyClick() { }

    /// <summary>What the player has told of themselves, if the library has asked.</summary>
    public virtual string getGender() => "";
    public virtual string getAgeRange() => "";
    public virtual void allowDemographicAds() { }

    protected void FireAdDismissed() => Signal(() => adDismissed?.Invoke());
    protected void FireAdRewarded(bool isEarned) => Signal(() => adRewarded?.Invoke(isEarned));
    protected void FireAdBannerReady() => Signal(() => adBannerReady?.Invoke());
    protected void FireLogAdData(string json) => Signal(() => logAdData?.Invoke(json));

    /// <summary>On the main thread, and never inside the call that is its reason: the caller begins to listen afterwards.</summary>
    static void Signal(Action signal) => MainThread.Post(signal);
}
