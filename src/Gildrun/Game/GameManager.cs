/*
 * Drives the managers of the game through start, frames, focus, pause, resume, saving and
 * deletion. DoFirstUpdate starts them in order and ends with accounts, prompts and the start
 * report; DoUpdate then moves them on in each frame. Many steps ask gameLogic whether a game is in
 * progress before they touch timer, hints or menu. KeptParts and Restores are ordered tables that
 * the base class extends and this class completes. Managers that may be absent are reached through
 * OrNull or behind a feature check.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Trial;
using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>The root of this game. Its managers are driven from here alone, each list in the order in which they need one another.</summary>
public sealed partial class GameManager : KTRGameManagerBase
{
    public GildrunPlayfield playfield = null!;
    /// <summary>
    /// The null! only quiets the compiler. This must be assigned before KeptParts is read or
    /// DoFirstUpdate runs, as both dereference it at once.
    /// </summary>
    public GameLogic gameLogic = null!;

    /// <summary>Those that the scene has.</summary>
    public IPlayedEvent[] events = [];

    /// <summary>Rests while a deal is prepared, until the player begins.</summary>
    public KTRPerformanceReporter performanceReporter { get; } = new();

    /// <summary>
    /// Takes part in three places: its state is among KeptParts, HandleAdParamsReady tells it when
    /// the ad parameters are there, and DoUpdate gives it each frame.
    /// </summary>
    readonly BadAdWatch badAdWatch = new();

    /// <summary>
    /// Hides the base property to give the same object its full type. The cast throws if the base
    /// holds another kind of manager.
    /// </summary>
    public new static GameManager instance => (GameManager)KTRGameManagerBase.instance;

    public GildrunUserSettings gameSettings { get; } = new();

    public KTRPlayerProfile playerProfile { get; } = new();

    public KTRNickname nicknameManager { get; } = new();
    public KTRLocalLeaderboardsManager localLeaderboards { get; } = new();
    public KTRLeaderboardTabs leaderboardTabs { get; } = new();

    public KTRDailyChallengesIntroPrompter dailyChallengesIntroPrompter { get; } = new();
    public KTRDailyChallengeMonthExpirationNotification dailyChallengeMonthExpirationNotification { get; } = new();

    public KTRSurveyPrompter surveyPrompter { get; } = new();

    public KTRVisualCustomizationUnlockableRewards unlockableRewards { get; } = new();

    /// <summary>
    /// The same object as gameSettings, so that the base class and this one never work on two sets
    /// of settings.
    /// </summary>
    public override KTRUserSettings baseSettings => gameSettings;

    /// <summary>
    /// Runs both when focus is lost and when the app pauses, so one absence can call it twice with
    /// no resume between. It must stay harmless when repeated.
    /// </summary>
    public void PauseGameplayTimer() => gameLogic.PauseGameplayTimerIfNeeded();

    /// <summary>A window has gone. After the last one the game goes on.</summary>
    public void OnBlockingViewDismissed()
    {
        // Whatever the player has changed there.
        SaveSoon();
        // With two windows stacked, closing the upper one saves and stops here; closing the lower
        // one saves again and goes on.
        if (KTRUIManager.instance.WillAnyViewBeShowing()) return;

        // Asked before the check for a running game, so that the button can glow over an empty
        // table. Hints and timer below need a game.
        if (gameLogic.ShouldGlowPlayButton()) UIManager.instance.StartPlayButtonGlow();
        if (!gameLogic.IsGameInProgress()) return;

        gameLogic.CheckForUsefulMoves();
        gameLogic.hintManager.ScheduleAutoHints();
        gameLogic.AdjustGameplayTimerForResumedFocus();
    }

    /// <summary>A new manager with a state is one more line here.</summary>
    protected internal override IEnumerable<KTRISaveable?> KeptParts =>
    [
        .. base.KeptParts,
        KTRABTestManager.instance,
        KTRAnalyticsManager.instance,
        KTRAdManager.instance,
        badAdWatch,
        // Before the looks that the player has chosen.
        unlockableRewards,
        KTRSponsoredAdManager.instance.OrNull(),
        KTRDynamicContentManager.instance,
        KTRCrossPromoManager.instance,
        KTRTamskCrossPromoManager.instance.OrNull(),
        gameLogic,
        gameLogic.tapsToSkip,
        KTRPlayerIDManager.instance,
        nicknameManager,
        localLeaderboards,
        leaderboardTabs,
        KTRDailyChallengesManager.instance,
        dailyChallengesIntroPrompter,
        dailyChallengeMonthExpirationNotification,
        KTRProgressionManager.instance,
        playerProfile,
        KTRPuzzleManager.instance,
        KTRGoalsManager.instance,
        KTRDailyStreakManager.instance,
        KTRNotificationManager.instance,
        KTRUserDataRightsManager.instance,
        KTRMultiplayerManager.instance.OrNull(),
        .. events,
        ExpeditionManager.instance,
        KTREventsHubManager.instance.OrNull(),
        KTRTimedEventLibraryManager.instance,
        surveyPrompter,
        .. Prompts,
        KTRAuthenticationManager.instance.OrNull(),
        KTRCloudSaveManager.instance.OrNull(),
        KTRSponsorshipManager.instance.OrNull(),
        KTRInternalAdDisplayManager.instance.OrNull(),
    ];

    /// <summary>A feature whose progress support can give back is one more line here.</summary>
    protected override IEnumerable<(string Key, Restore Restore)> Restores =>
    [
        .. base.Restores,
        ("prgrst", KTRProgressionManager.instance.AttemptRestoreFromUrl),
        ("bert", ExpeditionManager.instance.AttemptCoinRestore),
        ("sert", ExpeditionManager.instance.AttemptLevelRestore),
        ("pzlr", KTRPuzzleManager.instance.AttemptPuzzleRestoreFromUrl),
        ("kert", KTRDailyStreakManager.instance.AttemptRestoreStreakFromUrl),
        ("dccr", static (days, hash) => KTRDailyChallengesCrownRestore.RestoreCrowns(KTRDailyChallengesManager.instance.archives, days, hash)),
        ("lrst", gameLogic.winningAnimations.AttemptWinningAnimPackRestoreFromUrl),
        ("urwd", unlockableRewards.AttemptRewardRestoreAFromUrl),
        ("brst", static (badges, hash) => KTRWeeklyEventsManager.instance.OrNull()?.AttemptBadgeCollectionRestoreFromUrl(badges, hash)),
    ];

    /// <summary>
    /// Without the hub the answer is false, and its instance is not touched.
    /// </summary>
    protected override bool AttemptMultiRestore(IReadOnlyDictionary<string, string> argParamters) =>
        KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.HandleMultiRestoreParameters(argParamters);

    public override void DeleteGameData(bool argAllowSaving)
    {
        // The kept files are deleted last, so that whatever the steps before still write there
        // goes with them. A new step that may write belongs above KeptFiles.Delete.
        KTRNotificationManager.instance.CancelAllLocalNotifications();
        base.DeleteGameData(argAllowSaving);
        KTRAuthenticationManager.instance.OrNull()?.ResetAccountData();
        if (KTRCloudSaveManager.IsFeatureAvailable()) KTRCloudSaveManager.instance.DeleteAllCachedAndSubmittedDataOnDisk();
        KeptFiles.Delete();
    }

    /// <summary>
    /// Passes each call straight on; whether anything was scheduled is not checked here.
    /// </summary>
    public override void AuthenticateUserIfScheduled() => KTRUserDataRightsManager.instance.UserAuthenticatedFromSocialManager();

    protected override void DoFirstUpdate()
    {
        // Each manager may lean on those above it, so a new line goes below what it needs. The
        // thread manager starts even before the base class, and tests are initialized before the
        // ads, the views and the game.
        KTRThreadManager.instance.DoFirstUpdate();
        base.DoFirstUpdate();
        KTRABTestManager.instance.DoFirstUpdate();
        KTRABTestManager.instance.InitializeTests(isFreshInstall);
        KTRTimerManager.instance.DoFirstUpdate();
        KTRTweenManager.instance.DoFirstUpdate();
        KTRAdManager.instance.InitializeAds();
        KTRAdManager.instance.DoFirstUpdate();
        KTRAnalyticsManager.instance.DoFirstUpdate();
        KTRUIManager.instance.DoFirstUpdate();
        KTRTouchInputManager.instance.DoFirstUpdate();
        gameLogic.DoFirstUpdate();
        KTRAudioManager.instance.DoFirstUpdate();
        KTRMusicManager.instance.OrNull()?.DoFirstUpdate();
        KTRProgressionManager.instance.DoFirstUpdate();
        // Handed over only after the progression manager's own first update, which therefore
        // cannot count on a profile set here.
        KTRProgressionManager.instance.progressionProfile = playerProfile;
        KTRPuzzleManager.instance.DoFirstUpdate();
        foreach (var played in events) played.DoFirstUpdate();
        KTREventsHubManager.instance.OrNull()?.DoFirstUpdate();
        KTRGoalsManager.instance.DoFirstUpdate();
        KTRDailyStreakManager.instance.DoFirstUpdate();
        KTRTimedEventLibraryManager.instance.DoFirstUpdate();
        KTRNotificationManager.instance.DoFirstUpdate();
        KTRDailyChallengesManager.instance.DoFirstUpdate();
        KTRPlayableWinningDealsManager.instance.OrNull()?.DoFirstUpdate();
        KTRDynamicContentManager.instance.DoFirstUpdate();
        KTRCrossPromoManager.instance.DoFirstUpdate();
        KTRSponsoredAdManager.instance.OrNull()?.DoFirstUpdate();
        KTRInternalAdDisplayManager.instance.OrNull()?.DoFirstUpdate();
        KTRMultiplayerManager.instance.OrNull()?.DoFirstUpdate();
        KTRFrameRateLimiter.SetFrameRate(DEFAULT_TARGET_FRAME_RATE);
        // A cloud merge writes into gameLogic, goals, puzzles, streak and daily challenges, so the
        // accounts start only once these have had their first update.
        StartAccounts();
        PreparePrompts();
        // Reads the statistics of gameLogic and sends through analytics, so it needs both to have
        // started.
        ReportStart();
    }

    protected override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        KTRAuthenticationManager.instance.OrNull()?.DoUpdate(timeVals);
        KTRThreadManager.instance.DoUpdate(timeVals);
        // Timers, tweens and touches move on before gameLogic and the views, which so work with
        // the values of this frame and not of the last.
        KTRTimerManager.instance.DoUpdate(timeVals);
        KTRTweenManager.instance.DoUpdate(timeVals);
        // Comes after the tweens because GildrunAnalyticsManager holds its queue back while
        // certain tweens are active. One that ends in this frame can free the queue in the same
        // frame.
        KTRAnalyticsManager.instance.DoUpdate(timeVals);
        KTRTouchInputManager.instance.DoUpdate(timeVals);
        gameLogic.DoUpdate(timeVals);
        KTRUIManager.instance.DoUpdate(timeVals);
        KTRAudioManager.instance.DoUpdate(timeVals);
        KTRMusicManager.instance.OrNull()?.DoUpdate(timeVals);
        KTRGoalsManager.instance.DoUpdate(timeVals);
        foreach (var played in events) played.DoUpdate(timeVals);
        ExpeditionManager.instance.DoUpdate(timeVals);
        KTREventsHubManager.instance.OrNull()?.DoUpdate(timeVals);
        KTRTimedEventLibraryManager.instance.DoUpdate(timeVals);
        KTRDailyStreakManager.instance.DoUpdate(timeVals);
        KTRNotificationManager.instance.DoUpdate(timeVals);
        KTRServerTimeManager.instance.DoUpdate(timeVals);
        KTRDynamicContentManager.instance.DoUpdate(timeVals);
        KTRCrossPromoManager.instance.DoUpdate(timeVals);
        UpdateFrameRateLimiter(timeVals);
        performanceReporter.CountFrame(timeVals);
        // Asked after gameLogic has had its update, so a game that ended in this frame no longer
        // counts as in progress.
        badAdWatch.CountFrame(timeVals, gameLogic.IsGameInProgress());
    }

    protected override void LoadFirebaseRemoteConfigValue()
    {
        // The base class loads first, and only then are the views given firebaseRemoteConfig.
        base.LoadFirebaseRemoteConfigValue();
        UIManager.instance.LoadFirebaseRemoteConfigData(firebaseRemoteConfig);
    }

    protected override void OnAndroidBackButtonPressed()
    {
        // The press only begins a hold. Whether it becomes one undo or a chain is settled by the
        // time of the release.
        if (gameSettings.backButtonUndo) gameLogic.StartHoldUndoBehavior();
    }

    protected override void OnAndroidBackButtonReleased()
    {
        if (!gameSettings.backButtonUndo) return;

        // After a short tap no chain is running, so the release undoes one move. After a long hold
        // the chain has already undone moves, and one more would go too far. The question must
        // come before StopHoldUndoBehavior, which ends the hold.
        if (!gameLogic.IsPerformingChainUndo()) gameLogic.PerformUndo();
        gameLogic.StopHoldUndoBehavior();
    }

    /// <summary>
    /// The views are offered the press first; the ad manager is asked only if none of them took it.
    /// </summary>
    protected override bool DoViewsTakeBackButton() => KTRUIManager.instance.OnAndroidBackButtonPressed() || KTRAdManager.instance.ShouldIgnoreInputBelowAd();

    protected override void OnFirstUpdateFinished()
    {
        base.OnFirstUpdateFinished();
        TrialScreens.ShowWanted();
        // The argument counts as soon as it is present, whatever its value. With a trial day it
        // goes along to the daily challenge; without one the solution of the present deal is
        // replayed, unless TrialDeal.IsSolvable holds.
        var isWatched = App.Arguments["watch"] is not null;
        if (TrialDeal.Day is { } day) gameLogic.BeginWithDailyChallenge(day, isWatched);
        else if (isWatched && !TrialDeal.IsSolvable) gameLogic.ReplaySolutionForCurentDeal();
    }

    // After a finished game nothing lies on the table.
    protected override void TryShowPlayMenuOnStartUp()
    {
        // A wanted trial match or a deal from the server also keeps the menu away, even while the
        // table is still empty.
        if (!gameLogic.IsGameInProgress() && !TrialMatchManager.IsWanted && !TrialDeal.IsFromServer) UIManager.instance.ShowPlayMenu();
    }

    /// <summary>Time in another window, or behind a locked screen, is not played.</summary>
    public override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        // A return to the app can adjust the timer twice, here and in OnResume, so a second
        // adjustment must add no time.
        if (focused) gameLogic.AdjustGameplayTimerForResumedFocus();
        else PauseGameplayTimer();
    }

    protected override void HandleAdParamsReady()
    {
        base.HandleAdParamsReady();
        termsOfServicePrompt.OnAdParamsReady();
        // DoUpdate counts frames from the start, whether or not the ad parameters have come, so
        // the reporter has to accept CountFrame before this call.
        performanceReporter.Initialize();
        badAdWatch.OnAdParamsReady();
    }

    protected override void OnResume()
    {
        base.OnResume();
        performanceReporter.Resume();
        KTRServerTimeManager.instance.OnResume();
        KTRNotificationManager.instance.OnAppResume();
        KTRCrossPromoManager.instance.OnResume();
        gameLogic.AdjustGameplayTimerForResumedFocus();
        gameLogic.OnResume();
        // The login is checked before cloud saving resumes, so that the latter meets the account
        // as it now stands.
        KTRAuthenticationManager.instance.OrNull()?.CheckPendingLoginState();
        if (KTRCloudSaveManager.IsFeatureAvailable()) KTRCloudSaveManager.instance.OnAppResume();
    }

    protected override void HandlePause()
    {
        // gameLogic hears of the pause before the base class does, while OnResume tells the base
        // class first. Keep a new step on the matching side.
        gameLogic.OnPause();
        base.HandlePause();
        performanceReporter.Pause();
        KTRNotificationManager.instance.OnAppPause();
        // No frames move the views while the app is paused, so one on its way out is brought to
        // its end now.
        KTRUIManager.instance.FinishCurrOutTweener();
        PauseGameplayTimer();
    }

    /// <summary>
    /// Saving has to wait while gameLogic is not at rest. A new action that leaves the game half
    /// changed must show in IsAtRest, or that half state could be written.
    /// </summary>
    protected override bool CanSaveNow() => gameLogic.IsAtRest;
    protected override void PrepareToSave() => gameLogic.FinishBeforeSaving();
}
