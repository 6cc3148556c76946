using Gildrun.CardGame;
using Gildrun.Engagement;

namespace Gildrun.Core;

/// <summary>
/// The root of the program: it starts everything in order, drives the managers in each frame, and saves. A game derives
/// its own from it, which adds its managers to the ordered lists of steps.
/// </summary>
public abstract partial class KTRGameManagerBase : Component, KTRISaveable, IEachFrame, IAppListener
{
    public const int DEFAULT_TARGET_FRAME_RATE = 60;

    // Animation never jumps further than this, however long a frame took.
    const float LongestGameDelta = 0.2f;

    public static KTRGameManagerBase instance { get; private set; } = null!;

    /// <summary>The loading screen watches this and goes when it is true.</summary>
    public static bool _dismissLoadingScreen { get; private set; }

    /// <summary>Shows the table.</summary>
    public Camera gameCamera = null!;

    /// <summary>Cameras that follow the zoom of the game's camera.</summary>
    public List<Camera> supportGameCameras = [];
    public Easing cardDragTweeningMethod;
    public float cardDragTweeningDuration = 0.15f;

    /// <summary>Dresses all cards.</summary>
    public readonly KTRCardLoader cardLoader = new();

    KTRFrameRateLimiter frameRateLimiter = null!;

    public abstract KTRUserSettings baseSettings { get; }

    /// <summary>The first update is complete: everything is loaded.</summary>
    public bool isInitialized { get; private set; }
    public bool isPaused { get; private set; }
    public DateTime gameBootDateTime { get; private set; }

    protected override void OnCreated()
    {
        if (instance.Exists())
        {
            KTRLogger.LogErrorFormat("CRITICAL ERROR - Loading GameManager[{0}], instance already exists[{1}]", Name, instance.Name);
            return;
        }
        instance = this;
        _dismissLoadingScreen = false;
        gameBootDateTime = KTRDateTime.Now;
        KTRUserSettings.Current = baseSettings;
        baseSettings.LoadEnginePlayerPrefValues();
        KTRFrameRateLimiter.Current = frameRateLimiter = new(null);
    }

    protected override void OnStarted()
    {
        if (KTRUtil.GetLaunchUrl() is { } link) OnDeepLinkActivated(link);
        KTRFrameRateLimiter.OnFrameRateLimiterStarted.Subscribe(HandleFrameRateLimiterStarted);
        KTRFrameRateLimiter.OnFrameRateLimiterStopped.Subscribe(HandleFrameRateLimiterStopped);
        KTRPlayerPrefs.NotSaved.Subscribe(HandleNotSaved);
    }

    /// <summary>Whatever outlives the game must let go of it, or its whole table stays in memory.</summary>
    protected override void OnDestroyed()
    {
        KTRFrameRateLimiter.OnFrameRateLimiterStarted.Unsubscribe(HandleFrameRateLimiterStarted);
        KTRFrameRateLimiter.OnFrameRateLimiterStopped.Unsubscribe(HandleFrameRateLimiterStopped);
        KTRPlayerPrefs.NotSaved.Unsubscribe(HandleNotSaved);
        KTRFirebaseHandler.RemoveOnFirebaseInitializedListener(InitializeRemoteConfig);
    }

    protected static void LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null,
        AnalyticsServices services = AnalyticsServices.TreasureData)
    {
        if (KTRAnalyticsManager.instance.Exists()) KTRAnalyticsManager.instance.LogEvent(services, eventName, parameters);
    }
}
