using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Ads;

// Videos that the player watches for a reward.
public partial class KTRAdManager
{
    // A button that is pressed twice asks once.
    const float SecondsBetweenRequests = 1;

    double lastTimeRVRequested = double.NegativeInfinity;
    bool? isRewardEarned;

    public int rvsWatchedInCurrentSession { get; private set; }
    public int rvsWatchedInCurrentGame { get; private set; }

    public bool AreRewardedVideoAdsEnabled() => AreAdsEnabled();
    public void ResetRvsWatchedInGame() => rvsWatchedInCurrentGame = 0;

    /// <summary>
    /// Shows a video. Then comes exactly one of three: the reward, the news that the player closed it early, or that there was
    /// none. Whoever has nothing to say to the last two leaves that to a message.
    /// </summary>
    public bool DisplayRewardedVideo(Action? argOnAdShowStarted = null, Action? argOnAdRewarded = null, Action? argOnAdSkipped = null,
        Action? argOnNoAdShown = null, KTRRewardedAdEventParams? adEventParams = null)
    {
        if (Clock.RealTime - lastTimeRVRequested < SecondsBetweenRequests) return false;

        lastTimeRVRequested = Clock.RealTime;
        Report(KTRAnalyticsKeys.RV_REQUESTED);
        return DisplayAd(Display, Start, Finish, () => Fail("No video"));

        bool Display()
        {
            isRewardEarned = null;
            return adLibrary?.displayRewardedAd() == true;
        }

        void Start()
        {
            argOnAdShowStarted.InvokeNullCheck();
            Report(KTRAnalyticsKeys.RV_STARTED);
        }

        void Finish()
        {
            if (isRewardEarned is not { } isEarned)
            {
                Fail("Timeout");
                return;
            }
            if (isEarned) Reward();
            else Skip();
            Report(KTRAnalyticsKeys.RV_COMPLETED);
        }

        void Reward()
        {
            lastTimeRVRewarded = KTRDateTime.UtcNow;
            argOnAdRewarded.InvokeNullCheck();
            // The reward may be a new game, which it counts for.
            rvsWatchedInCurrentGame++;
            rvsWatchedInCurrentSession++;
            HandleRewarded();
            Report(KTRAnalyticsKeys.RV_REWARDED);
        }

        void Skip()
        {
            (argOnAdSkipped ?? (() => ShowNoSkippingAdMessage())).InvokeNullCheck();
            Report(KTRAnalyticsKeys.RV_SKIPPED);
        }

        void Fail(string reason)
        {
            (argOnNoAdShown ?? (() => ShowAdNotAvailableMessage())).InvokeNullCheck();
            Report(KTRAnalyticsKeys.RV_FAILED, reason);
        }

        void Report(string eventName, string? failure = null) => ReportVideo(eventName, adEventParams, failure);
    }

    public void ShowAdNotAvailableMessage(Action? onConfirm = null) =>
        ShowMessage(LocKey.KTR.REWARDED_AD_NOT_AVAILABLE_TITLE, LocKey.KTR.REWARDED_AD_NOT_AVAILABLE_BODY, onConfirm);

    public void ShowNoSkippingAdMessage(Action? onConfirm = null) =>
        ShowMessage(LocKey.KTR.REWARDED_AD_SKIPPED_TITLE, LocKey.KTR.REWARDED_AD_SKIPPED_BODY, onConfirm);

    /// <summary>A feature offers no more videos for now.</summary>
    public void LogAdCapHitEvent() => ReportVideo(KTRAnalyticsKeys.V4VC_CAP_HIT, offer: null);

    /// <summary>A game counts its player's videos and saves.</summary>
    protected virtual void HandleRewarded() { }

    /// <summary>Adds which level the player was in when a video was offered.</summary>
    protected virtual void DescribeLevel(Dictionary<string, object?> parameters) { }

    /// <summary>Adds which event that level belongs to.</summary>
    protected virtual void DescribeEvent(Dictionary<string, object?> parameters) { }

    void ReportVideo(string eventName, KTRRewardedAdEventParams? offer, string? failure = null)
    {
        var parameters = offer?.ToDictionary() ?? [];
        parameters[KTRAnalyticsKeys.CONNECTION_TYPE] = KTRAnalyticsManager.GetConnectionType();
        if (failure is not null) parameters["Failed_Reason"] = failure;
        parameters["RV_Watched"] = rvsWatchedInCurrentGame;
        DescribeLevel(parameters);
        KTRAnalyticsManager.instance.LogEventWithTypedParameters(AnalyticsServices.Flurry, eventName, parameters);
        parameters["rv_watched_current_session"] = rvsWatchedInCurrentSession;
        DescribeEvent(parameters);
        KTRAnalyticsManager.instance.LogEventWithTypedParameters(AnalyticsServices.TreasureData, eventName, parameters);
    }

    /// <summary>Whoever waits for the player to have read it goes on in any case.</summary>
    static void ShowMessage(LocKey.KTR title, LocKey.KTR text, Action? onConfirm) => KTRUIManager.instance.CreateMessageBox()
        .SetTitle(title)
        .SetMainText(text)
        .SetButton2(LocKey.KTR.CLOSE, onConfirm)
        .SetCancelAction(onConfirm)
        .Show();
}
