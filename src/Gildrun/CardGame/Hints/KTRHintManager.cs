using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>
/// Shows the player what can be done: when asked, all useful moves one after another; after a while, the best one by
/// itself. The game says which moves are useful, and what their hints look like.
/// </summary>
public abstract partial class KTRHintManager : KTRIUpdatable
{
    // Not in the frame of the touch: the hint button keeps the hints that it asks for.
    const int FramesUntilCancelled = 2;

    KTRTimerBase? autoHintTimer;
    int cancelHintCountdown;

    /// <summary>How many moves would bring the player on now.</summary>
    public abstract int numUsefulMoves { get; }

    public bool ShowingHints() => hintsActive || autoHintsActive;

    public virtual void DoFirstUpdate() =>
        hintGlowMaterial = new(ShaderProgram.Particle) { Texture = Resources.Load<Texture>("Images/Cards/glow") };

    public virtual void DoUpdate(KTRTimeVals timeVals)
    {
        if (cancelHintCountdown > 0 && --cancelHintCountdown == 0) CancelHints();
    }

    /// <summary>For the hint button.</summary>
    public void PerformHints()
    {
        cancelHintCountdown = 0;
        if (hintsActive || !CanShowHints()) return;

        ClearHints();
        hintsActive = true;
        DoSingleHint(0);
    }

    /// <summary>Removes whatever is shown.</summary>
    public abstract void ClearHints();

    /// <summary>A touch ends the hints that are shown, but for those that it asks for.</summary>
    public void ScheduleCancelHints() => cancelHintCountdown = FramesUntilCancelled;

    /// <summary>Begins to wait anew.</summary>
    public virtual void ScheduleAutoHints() => Schedule(ref autoHintTimer, GetAutoHintDelay(), PerformAutoHint);

    /// <summary>A sequence of hints that was asked for is under way.</summary>
    protected bool hintsActive { get; private set; }

    /// <summary>What came by itself is shown.</summary>
    protected bool autoHintsActive { get; set; }

    protected abstract bool CanShowHints();
    protected abstract bool CanShowAutoHints();
    protected abstract float GetAutoHintDelay();
    protected abstract void PerformAutoHint();

    /// <summary>Shows a useful move, or that there is none, and ends in <see cref="DoSingleHint"/> for the next one.</summary>
    protected abstract void PerformSingleHint(int moveIndex);

    protected void DoSingleHint(int moveIndex)
    {
        CleanupHintsObjects();
        if (moveIndex > 0 && moveIndex >= numUsefulMoves) CancelHints();
        else PerformSingleHint(moveIndex);
    }

    protected virtual void CancelHints() => ScheduleAutoHints();

    /// <summary>For a hint that comes by itself, if there is room for it by then. Begins to wait anew.</summary>
    protected void Schedule(ref KTRTimerBase? timer, float delay, Action hint)
    {
        if (!KTRUserSettings.Current.isAutoHintsEnabled || !CanShowHints()) return;

        timer?.Stop();
        timer = KTRTimerManager.instance.StartCountdownTimer(delay, _ =>
        {
            if (KTRUserSettings.Current.isAutoHintsEnabled && CanShowAutoHints()) hint();
        });
    }

    protected void EndHints()
    {
        CleanupHintsObjects();
        cancelHintCountdown = 0;
        hintsActive = autoHintsActive = false;
    }
}
