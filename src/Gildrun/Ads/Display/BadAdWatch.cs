/*
 * Compares the recent average frame time with a usual one and logs the cached advert when frames
 * have become much slower. OnAdParamsReady has to run first, as isOn is false until then.
 * CountFrame lets only comparable frames through to Measure, which fills a window, fixes the usual
 * time and then watches for a rise. The date of the last report is saved, so the daily limit
 * outlasts a restart.
 */
using System.Globalization;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>Reports adverts that slow the game while they wait, if the parameters ask for it; once a day at most.</summary>
public sealed class BadAdWatch : KTRISaveable
{
    const string LAST_BAD_AD_DATE_KEY = "Last_Bad_Ad_Date";
    const int NUM_FRAMES_TO_SKIP = 2;
    const int FramesPerSecond = 60;
    const int DefaultSeconds = 30;
    const float DefaultThreshold = 0.5f;

    bool isOn;
    int gracePeriod;
    int framesInWindow;
    float percentThreshold;

    int framesLeftToSkip;
    int framesCounted;
    float averageTime;
    float usualTime;
    DateTime lastBadAdDateTime;

    public void OnAdParamsReady()
    {
        var parameters = KTRAdManager.instance;
        isOn = parameters.GetAdParamBool("bad_ad_tracking", false);
        gracePeriod = parameters.GetAdParamInt("bad_ad_grace_period", DefaultSeconds);
        // The window is counted in frames: 30 seconds become 1800.
        framesInWindow = parameters.GetAdParamInt("bad_ad_rolling_window_time", DefaultSeconds) * FramesPerSecond;
        // The invariant culture reads a decimal point alike on every device; text that is no
        // number gives the default.
        percentThreshold = float.TryParse(parameters.GetAdParamString("bad_ad_percent_threshold", ""), CultureInfo.InvariantCulture, out var threshold)
            ? threshold : DefaultThreshold;
    }

    /// <summary>Only play at the full rate can be compared.</summary>
    public void CountFrame(KTRTimeVals times, bool isGameInProgress)
    {
        if (!isOn) return;
        if (!KTRFrameRateLimiter.Current.IsAtFullRate)
        {
            // Set again on each slow frame, so the first two frames that pass the checks after a
            // return to the full rate go unmeasured.
            framesLeftToSkip = NUM_FRAMES_TO_SKIP;
            return;
        }
        if (!isGameInProgress || Clock.RealTime <= gracePeriod || KTRAdManager.instance.isShowingAd
            || KTRUIManager.instance.IsViewDisplayed() || lastBadAdDateTime.Date == KTRDateTime.Today) return;

        if (framesLeftToSkip > 0) framesLeftToSkip--;
        else Measure(times.deltaRealTime);
    }

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetDateTime(LAST_BAD_AD_DATE_KEY, lastBadAdDateTime);
    public void LoadMyData(KTRIStorageReader reader) => lastBadAdDateTime = reader.GetDateTime(LAST_BAD_AD_DATE_KEY, default);

    void Measure(float seconds)
    {
        if (framesCounted < framesInWindow)
        {
            // A running mean: each frame weighs as much as those before it.
            averageTime += (seconds - averageTime) / ++framesCounted;
            return;
        }
        // From here on framesCounted stands still, and each frame moves the average by a fixed
        // part of its difference. The lower limit of 1 prevents a division by zero when the window
        // is 0.
        averageTime += (seconds - averageTime) / Math.Max(1, framesCounted);
        // The first average after a full window becomes the standard and stays so. With a
        // threshold of 0.5 and a usual 0.016 seconds, an average above 0.032 is reported.
        if (usualTime <= 0) usualTime = averageTime;
        else if (usualTime < averageTime * percentThreshold) Report();
    }

    void Report()
    {
        lastBadAdDateTime = KTRDateTime.Now;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.BAD_AD, "CachedAdInfo", KTRAdManager.instance.GetCachedAdInfo());
    }
}
