/*
 * Handles the part of the rater that uses the system's own review dialog. A request is made ahead
 * of time, its answer is kept until a prompt is shown, and the launch uses that answer up. If the
 * prompt comes while the request still runs, the launch waits in onAnswered.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Screens;

// Some systems take ratings within the game. Whatever fails there ends in the usual box, so that no prompt is lost.
public sealed partial class KTRAppRater
{
    const string GOOGLE_PLAY_IN_APP_REVIEWS_DISABLE_ADPARAM = "DisableGPReviewSDK";
    static readonly TimeSpan shortestTimeBetweenRequests = TimeSpan.FromSeconds(30);

    DateTime requestTime;
    bool isRequestRunning, hasAnswer;
    string? requestError;
    Action? onAnswered;

    /// <summary>A desktop has none.</summary>
    public IReviewService? reviewService { get; init; }

    bool IsReviewSupported => reviewService is not null && !KTRAdManager.instance.GetAdParamBool(GOOGLE_PLAY_IN_APP_REVIEWS_DISABLE_ADPARAM, false);

    void PreloadReviewIfNeeded()
    {
        // The first request passes the time check, since requestTime starts at the earliest date
        // there is.
        if (!IsReviewSupported || hasAnswer || isRequestRunning || KTRDateTime.UtcNow - requestTime <= shortestTimeBetweenRequests) return;

        (requestTime, isRequestRunning) = (KTRDateTime.UtcNow, true);
        reviewService!.Request(error =>
        {
            (isRequestRunning, hasAnswer, requestError) = (false, true, error);
            var waiting = onAnswered;
            // Cleared before the call, so that the waiting launch runs once.
            onAnswered = null;
            waiting?.Invoke();
        });
    }

    void ShowReview()
    {
        PreloadReviewIfNeeded();
        // An answer already there is launched at once. If the last request began less than 30
        // seconds ago and its answer is used up, no new one starts, and LaunchReview turns to the
        // message box.
        if (isRequestRunning) onAnswered = LaunchReview;
        else LaunchReview();
    }

    void LaunchReview()
    {
        // An answer serves one prompt.
        var isReady = hasAnswer;
        // Used up even if the request failed, so the next prompt asks the service afresh.
        hasAnswer = false;
        if (!isReady) FallBack("Google In-App rater request missing!. Running fallback.");
        else if (requestError is not null) FallBack("Error requesting Google In-App Rater: {0}. Running fallback.", requestError);
        else
        {
            reviewService!.Launch(error =>
            {
                if (error is not null) FallBack("Unable to Launch Google In-App Rater: {0}. Running fallback.", error);
            });
        }
    }

    void FallBack(string complaint, params object[] details)
    {
        KTRLogger.LogErrorFormat(complaint, details);
        ShowMessageBox();
    }
}
