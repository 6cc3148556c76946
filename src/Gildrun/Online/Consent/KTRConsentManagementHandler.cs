using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Platform;

namespace Gildrun.Online;

/// <summary>
/// Lets a consent service ask European players before the game loads, where one is connected. Whatever goes wrong with it,
/// the game goes on.
/// </summary>
public sealed class KTRConsentManagementHandler : Component
{
    const float CONSENT_CHECK_TIMEOUT = 5;

    // The notice moves out of the picture first.
    const float PauseAfterNotice = 0.5f;

    /// <summary>Which table of the analytics server hears of the notice.</summary>
    public KTRPlatformSchemeStrings? treasureDataDatabaseConfig, treasureDataTableConfig;

    readonly Queue<Dictionary<string, string>> analyticEventQueue = new();
    Action? onConsentCheckComplete;

    /// <summary>The action runs exactly once, at once when there is nothing to ask.</summary>
    public void CheckConsentManagement(Action onComplete)
    {
        onConsentCheckComplete = onComplete;
        var isProtected = KTRUserDataRightsFlags.currentUserDataRightsDesignation == KTRUserDataRightsFlags.UserDataRightsDesignation.GDPR;
        if (isProtected && IConsentPlatform.Current is { } platform && Device.Reachability != Reachability.None) Run(Check(platform));
        else OnConsentCheckComplete();
    }

    /// <summary>Reports what the player did with the notice. Until the parameters are there, nobody knows who may hear it.</summary>
    public void HandleAdParamsReady()
    {
        while (analyticEventQueue.TryDequeue(out var parameters))
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.POPUP_CLICKED, parameters);
    }

    IEnumerator<Wait> Check(IConsentPlatform platform)
    {
        try
        {
            bool isReady = false, isClosed = false;
            platform.Start(() => MainThread.Post(() => isReady = true), () => MainThread.Post(OnConsentCheckComplete));
            for (var waited = 0f; !isReady && waited < CONSENT_CHECK_TIMEOUT; waited += Clock.Delta) yield return Wait.Frame;
            if (!isReady || !platform.MustAsk) yield break;

            platform.ShowNotice(() => MainThread.Post(LogNoticeShown), () => MainThread.Post(() => isClosed = true));
            yield return Wait.Until(() => isClosed);

            analyticEventQueue.Enqueue(new()
            {
                [KTRConsentNoticeAnalytics.KEY_EVENT_PARAMETER_POPUP_NAME] = KTRConsentNoticeAnalytics.KEY_EVENT_PARAMETER_POPUP_NAME_VALUE,
                ["parameter_popup_option"] = "Agree",
                ["parameter_didomi_accept"] = platform.Answers.All(static isYes => isYes) ? "All" : platform.Answers.Any(static isYes => isYes) ? "Partial" : "None",
            });
            yield return Wait.Seconds(PauseAfterNotice);
        }
        finally
        {
            // Also when the service throws, but not when the window is closed.
            if (!IsDestroyed) OnConsentCheckComplete();
        }
    }

    void OnConsentCheckComplete()
    {
        var completion = onConsentCheckComplete;
        onConsentCheckComplete = null;
        completion?.Invoke();
    }

    void LogNoticeShown() => KTRConsentNoticeAnalytics.LogEvent(
        treasureDataDatabaseConfig.OrNull()?.value, treasureDataTableConfig.OrNull()?.value, KTRAnalyticsKeys.POPUP_SHOWN, new Dictionary<string, string>
        {
            [KTRConsentNoticeAnalytics.KEY_EVENT_PARAMETER_POPUP_NAME] = KTRConsentNoticeAnalytics.KEY_EVENT_PARAMETER_POPUP_NAME_VALUE,
        });
}
