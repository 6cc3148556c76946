using Gildrun.Ads;
using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Services;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    const int TexturePackerRetryFrames = 20;

    // What has failed for a second will hardly succeed in the next one.
    const int FailuresBeforeMessage = 60;

    bool hasSystemCheckBegun;
    bool hasTexturePackerCheckBeenCompleted;
    int numFailedInitializations;
    bool hasEverPerformedATTPromptStartupDelay;

    /// <summary>Seconds for which the loading screen waits for the server's parameters, in the very first run.</summary>
    protected virtual float loadingScreenAdParamsTimeout => 2;

    /// <summary>
    /// Loads the saved state and prepares what all managers need. A game's own first update goes on with its managers.
    /// It is repeated from its first step until it succeeds, so every step must bear being run twice.
    /// </summary>
    protected virtual void DoFirstUpdate()
    {
        LoadUserData();
        SetupFirebaseRemoteConfig();
        StartAnalytics();
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(DismissLoadingScreen);
        KTRTimerManager.instance.StartCountdownTimer(loadingScreenAdParamsTimeout, _ => DismissLoadingScreen());
        frameRateLimiter.DoFirstUpdate();
        installReferrer.DoFirstUpdate();
    }

    protected virtual void OnFirstUpdateFinished()
    {
        TakeLaunchLink();
        if (!ShouldWaitForAdParamsToDismissLoadingScreen()) DismissLoadingScreen();
        hasEverPerformedATTPromptStartupDelay = true;
        CheckForDailyEvents();
    }

    /// <summary>Once a day, with the times since the installation, since the last run, and between the two.</summary>
    protected virtual void DoDailyEvents(KTRTimeSpan sinceInstall, KTRTimeSpan sinceLastRun, KTRTimeSpan sinceInstallAndLastRun) =>
        KTRAnalyticsManager.instance.FireDailyAnalyticsEvents(sinceInstall);

    /// <summary>Only the first run waits: later ones know the parameters of the last.</summary>
    protected virtual bool ShouldWaitForAdParamsToDismissLoadingScreen() => !hasEverPerformedATTPromptStartupDelay;

    protected virtual void HandleAdParamsReady()
    {
        Preferences.Set("Hints", KTRAdManager.instance.GetAdParamString("Hints", ""));
        ReadSwitches();
        KTRAnalyticsManager.instance.OnAdParamsReady(KTRAdManager.instance.GetAdParamString);
    }

    /// <summary>By whatever comes first; once in a run.</summary>
    protected void DismissLoadingScreen()
    {
        if (_dismissLoadingScreen) return;

        _dismissLoadingScreen = true;
        HandleLoadingScreenDismissed();
    }

    protected virtual void HandleLoadingScreenDismissed()
    {
        var received = KTRAdManager.instance.adParamsReceived ? "True" : "False";
        LogEvent(KTRAnalyticsKeys.LOADING_SCREEN_DISMISSED, new Dictionary<string, string> { ["adParamsReceivedBeforeTimeOut"] = received });
        ShowBeforeStartupPrompts(AttemptToShowStartupPrompts);
    }

    /// <summary>The loading screen has gone. Where players sign in with the system, this would be the moment.</summary>
    public virtual void AuthenticateUserIfScheduled() { }

    /// <summary>Whether the machine can do what the game needs; the answer may take some frames.</summary>
    bool HasPassedSystemCheck()
    {
        if (hasTexturePackerCheckBeenCompleted) return true;
        if (hasSystemCheckBegun) return false;

        try
        {
            KTRTexturePacker.PerformTexturePackerFunctionalityCheck(this, TexturePackerRetryFrames, HandleTexturePackerChecked);
            hasSystemCheckBegun = true;
        }
        catch (Exception exception)
        {
            KTRLogger.LogException("DoSystemChecksFailed", "There was an exception in DoSystemChecks", exception, true);
        }
        return hasTexturePackerCheckBeenCompleted;
    }

    /// <summary>False in a frame in which the first update failed.</summary>
    bool TryFirstUpdate()
    {
        try
        {
            DoFirstUpdate();
        }
        catch (Exception exception)
        {
            if (numFailedInitializations++ == 0)
                KTRLogger.LogException("DoFirstUpdateFailed", "There was an exception in DoFirstUpdate", exception, true);
            if (numFailedInitializations == FailuresBeforeMessage) TellWhyNotStarted(exception);
            return false;
        }
        if (numFailedInitializations > 0)
        {
            KTRLogger.LogException("DoFirstUpdateRecovery",
                $"Do first update failed initially, but was able to recover after {numFailedInitializations} attempts",
                "KTRGameManagerBase.DoFirstUpdate()", true);
        }
        isInitialized = true;
        OnFirstUpdateFinished();
        return true;
    }

    static void TellWhyNotStarted(Exception reason) => KTRLoadingScreenController.instance.OrNull()?.ShowTrouble(
        reason is SaveOutOfReachException save
            ? KTRLocalization.Get(LocKey.Game.SAVE_OUT_OF_REACH, save.Path)
            : KTRLocalization.Get(LocKey.Game.START_FAILED, CrashReporter.FilePath));

    void HandleTexturePackerChecked(bool works, int tries, float seconds)
    {
        // The game starts in any case; without a packer cards are drawn one by one.
        hasTexturePackerCheckBeenCompleted = true;
        if (tries < 2) return;

        LogEvent("TexturePackerStartupFailed", new Dictionary<string, string>
        {
            ["parameter_texturePackerFailedCount"] = tries.ToString(),
            ["parameter_texturePackerFailedElapsedTime"] = seconds.ToString(),
        });
    }

    void CheckForDailyEvents()
    {
        var now = KTRDateTime.Now;
        DoDailyEvents(new(freshInstallDateTime, now), new(gameLastRanDateTime, now), new(freshInstallDateTime, gameLastRanDateTime));
    }
}
