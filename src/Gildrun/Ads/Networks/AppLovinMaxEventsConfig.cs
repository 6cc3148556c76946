namespace Gildrun.Ads;

/// <summary>What is reported of each kind of advert.</summary>
public sealed record AppLovinMaxEventsConfig(AppLovinMaxEvents interstitialEventFlags, AppLovinMaxEvents rewardedEventFlags, AppLovinMaxEvents bannerEventFlags)
{
    /// <summary>From texts of zeros and ones, one digit for each event. What is missing is taken from the other configuration, if there is one.</summary>
    public static AppLovinMaxEventsConfig Create(string? interstitial, string? rewarded, string? banner, AppLovinMaxEventsConfig? fallback = null)
    {
        return new(Read(interstitial, fallback?.interstitialEventFlags), Read(rewarded, fallback?.rewardedEventFlags), Read(banner, fallback?.bannerEventFlags));

        static AppLovinMaxEvents Read(string? digits, AppLovinMaxEvents? other) =>
            digits is null ? other ?? AppLovinMaxEvents.None : (AppLovinMaxEvents)Convert.ToInt32(digits, 2);
    }
}
