using System.Globalization;
using System.Runtime;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Services;

/// <summary>Covers the start: brings up the main scene, waits until the game is ready and runs evenly, and fades.</summary>
public sealed class KTRLoadingScreenController : Component
{
    const int LOAD_SCENE_FRAME_DELAY = 2;
    const int ComparedFrames = 10;
    const int SettlingFrameRate = 1000;

    public static KTRLoadingScreenController instance { get; private set; } = null!;

    /// <summary>From the start of the main scene's load until the frames come evenly.</summary>
    public static bool isLoadingScreenVisible { get; private set => KTRAudioManager.IsWaiting = field = value; }

    public string sceneNameToLoad = "Main";

    /// <summary>Goes with all below it when the game is there.</summary>
    public SceneObject sceneRootObject = null!;
    public Group canvasGroup = null!;
    public KTRTextHintsLoader loadingScreenTips = null!;
    public ClipPlayer loadingAnimation = null!;
    public ConsentGate userDataRightsConsentHandler = null!;
    public KTRConsentManagementHandler consentManagementHandler = null!;
    public float fadeTime = 1;

    /// <summary>The largest difference between the last frames, in seconds, with which the game may be shown.</summary>
    public float frameAverageTolerance = 0.1f;
    public float maxFrameStabilizationWaitTime = 0.5f;

    readonly Queue<float> frameCollection = new(ComparedFrames + 1);

    protected override void OnCreated()
    {
        if (!instance.Exists()) instance = this;
    }

    /// <summary>Tells the player why there is no game, in the place of the tip.</summary>
    public void ShowTrouble(string message)
    {
        loadingAnimation.Stop();
        loadingScreenTips.textComponent.Text = message;
        loadingScreenTips.textComponent.Enabled = true;
    }

    protected override void OnDestroyed() => Redraw.IsHeld = isLoadingScreenVisible = false;

    protected override void OnStarted()
    {
        KTRUserDataRightsFlags.PerformOneTimeNativeDataMigration();
        KTRUserDataRightsFlags.PerformGDPRConsentLogicMigration();
        KTRUserDataRightsFlags.CCPA_ROW_PerformOneTimeConsentLogicMigration();
        KTRUserDataRightsFlags.SetUserDataRightsDesignationBasedOnLocale();
        if (App.Arguments["agree"] is not null && !KTRUserDataRightsFlags.HasUserConsented()) KTRUserDataRightsFlags.UserConsentApproved();

        if (ConsentGate.ShouldShowUserDataRightsConsent()) AskForConsent();
        else consentManagementHandler.CheckConsentManagement(() =>
        {
            KTRUserDataRightsFlags.SetIABUSPrivacyString(savePlayerPrefs: true);
            Run(Load());
        });
    }

    void AskForConsent()
    {
        var clicks = new SceneObject("Event system", sceneRootObject).Add<EventSystem>();
        clicks.DragThreshold = MathF.Round(KTRUtil.GetScreenDPI() / 240 * 15);
        userDataRightsConsentHandler.Init(() =>
        {
            // The game brings its own.
            clicks.Object.Destroy();
            consentManagementHandler.CheckConsentManagement(() => Run(Load()));
        });
    }

    IEnumerator<Wait> Load()
    {
        isLoadingScreenVisible = true;
        loadingAnimation.Play("Anim_loadingScreen_greySuits");
        loadingScreenTips.ShowHintIfAble(true, KTRLocalization.GetSeveral("Game.LOADING_TIP"));
        var promotion = KTRLoadingCPXView.ShowView(canvasGroup.Object);
        // The player sees this screen before the machine is busy with the next one.
        for (var i = 0; i < LOAD_SCENE_FRAME_DELAY; i++) yield return Wait.EndOfFrame;

        Scenes.Load(sceneNameToLoad);
        KTRFirebaseHandler.AddOnFirebaseInitializedListener(KTRFirebaseCrashlyticsHandler.OnFirebaseInitialized);
        KTRFirebaseHandler.Initialize();
        yield return Wait.Until(static () => KTRGameManagerBase._dismissLoadingScreen && KTRGameManagerBase.instance.isInitialized);
        if (promotion is not null) yield return Wait.Until(promotion.ShouldDismissView);

        // Still pictures cost nothing, so the frames that are looked at come as soon as they can.
        loadingAnimation.Stop();
        Redraw.IsHeld = true;
        KTRFrameRateLimiter.Current.ResetAndPause();
        var start = Clock.RealTime;
        while (Clock.RealTime - start < maxFrameStabilizationWaitTime && !HaveFramesSettled())
        {
            // What moves below the cover may have asked for its own rate.
            App.TargetFrameRate = SettlingFrameRate;
            yield return Wait.Frame;
        }

        Redraw.IsHeld = false;
        KTRFrameRateLimiter.Current.Resume();
        KTRFrameRateLimiter.Current.ResetTimer(fadeTime);
        isLoadingScreenVisible = false;
        // The player can begin while this screen fades.
        canvasGroup.TakesHits = false;
        yield return Wait.EndOfFrame;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"The table is open after {Clock.RealTime:0.00} s"));
        while (canvasGroup.Alpha > 0)
        {
            yield return Wait.Frame;
            canvasGroup.Alpha = MathF.Max(0, canvasGroup.Alpha - Clock.Delta / fadeTime);
        }
        // Here ends what the next start is to compile ahead. Writing it down takes a moment.
        _ = Task.Run(static () => ProfileOptimization.StartProfile(null));
        KTRGameManagerBase.instance.ScheduleMemoryCleanup(3);
        KTRGameManagerBase.instance.PrepareForFirstSave();
        KTRGameManagerBase.instance.AuthenticateUserIfScheduled();
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(consentManagementHandler.HandleAdParamsReady);
        sceneRootObject.Destroy();
    }

    bool HaveFramesSettled()
    {
        frameCollection.Enqueue(Clock.Delta);
        if (frameCollection.Count <= ComparedFrames) return false;

        frameCollection.Dequeue();
        return frameCollection.Max() - frameCollection.Min() <= frameAverageTolerance;
    }
}
