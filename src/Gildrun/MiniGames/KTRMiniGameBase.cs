using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.MiniGames;

/// <summary>A game of its own. While it is active its view, a <see cref="KTRIFullScreenCover"/>, takes the place of the table.</summary>
public abstract class KTRMiniGameBase : KTRISaveable
{
    const string MINI_GAME_FIRST_MOVE_KEY = "MiniGameFirstMove";
    const string MINI_GAMEPLAY_TIMER_KEY = "MiniGameplayTimer";

    /// <summary>What the game calls when it is won.</summary>
    protected Action? onGameCompleteCallback { get; private set; }

    /// <summary>Seconds spent on the game in progress.</summary>
    protected KTRCountupTimer miniGameplayTimer { get; private set; } = MakeTimer(0);

    /// <summary>Whether the player has begun the game in progress.</summary>
    protected bool miniGameFirstMove { get; set; }

    public bool isActive { get; private set; }

    public abstract bool HasGameInProgress();

    /// <summary>By which it is reported.</summary>
    public virtual string GetMiniGameTypeName() => "";

    /// <summary>For an event that counts them.</summary>
    public virtual int GetMaxPointsPerMiniGame() => 0;

    /// <summary>Heard when a point arrives where it is counted.</summary>
    public virtual KTRAudioHook? GetBrainPointAnimationEndedSound() => null;

    public virtual void Activate(Action? onGameComplete)
    {
        if (miniGameplayTimer.time > 0) StartMiniGameplayTimerIfNeeded();
        onGameCompleteCallback = () =>
        {
            onGameComplete?.Invoke();
            HandleMiniGameWon();
        };
        isActive = true;
    }

    public virtual void Deactivate()
    {
        PauseMiniGameplayTimerIfNeeded();
        isActive = false;
    }

    /// <summary>In pixels, also for a touch that began on a button.</summary>
    public virtual void OnTouchStarted(Vector2 screenPoint) { }
    public virtual void OnTouchEnded(Vector2 screenPoint) { }

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool(MINI_GAME_FIRST_MOVE_KEY, miniGameFirstMove);
        writer.SetFloat(MINI_GAMEPLAY_TIMER_KEY, miniGameplayTimer.time);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        miniGameFirstMove = reader.GetBool(MINI_GAME_FIRST_MOVE_KEY, false);
        miniGameplayTimer.Stop();
        miniGameplayTimer = MakeTimer(reader.GetFloat(MINI_GAMEPLAY_TIMER_KEY, 0));
    }

    protected virtual Dictionary<string, string> GetMiniGameBaseRelatedAnalytics(Dictionary<string, string> data) => data;
    protected virtual Dictionary<string, string> GetMiniGameEndGameRelatedAnalytics(Dictionary<string, string> data) => data;

    protected void HandleMiniGameDealt(Dictionary<string, string>? data = null)
    {
        miniGameplayTimer.Stop();
        miniGameplayTimer = MakeTimer(0);
        Report(KTRAnalyticsKeys.GAME_DEALT, GetMiniGameBaseRelatedAnalytics(data ?? []));
    }

    protected void HandleMiniGameFirstMove(Dictionary<string, string>? data = null)
    {
        StartMiniGameplayTimerIfNeeded();
        Report(KTRAnalyticsKeys.GAME_FIRST_MOVE, GetMiniGameBaseRelatedAnalytics(data ?? []));
    }

    protected virtual void HandleMiniGameWon(Dictionary<string, string>? data = null)
    {
        miniGameplayTimer.Stop();
        Report(KTRAnalyticsKeys.GAME_WON, GetMiniGameEndGameRelatedAnalytics(data ?? []));
    }

    /// <summary>A game that the player never began is not lost.</summary>
    protected void HandleMiniGameLost(Dictionary<string, string>? data = null)
    {
        if (!miniGameFirstMove) return;

        miniGameplayTimer.Stop();
        Report(KTRAnalyticsKeys.GAME_LOST, GetMiniGameEndGameRelatedAnalytics(data ?? []));
    }

    protected void StartMiniGameplayTimerIfNeeded() => miniGameplayTimer.Start();

    protected void PauseMiniGameplayTimerIfNeeded()
    {
        if (miniGameplayTimer.currentState == KTRTimerBase.States.Running) miniGameplayTimer.Pause();
    }

    static void Report(string name, Dictionary<string, string> parameters) =>
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name, parameters);

    static KTRCountupTimer MakeTimer(float seconds) => new(KTRCountupTimer.INFINITE_COUNT_UP_TIME, seconds, null);
}
