using Engine.Input;
using Gildrun.Services;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    readonly KTRFrameRateTracker frameRate = new();
    int numFramesBeforeMemoryCleanup = -1;
    bool engineSplashScreenDismissed;
    bool wasBackButtonPressed;

    /// <summary>The times of the latest update, for animation that runs between updates.</summary>
    public KTRTimeVals lastDoUpdateTimeVals { get; private set; }
    public float fps => frameRate.fps;

    public void EachFrame()
    {
        var times = new KTRTimeVals(MathF.Min(Clock.Delta, LongestGameDelta), Clock.Delta);
        if (!HasPassedSystemCheck()) return;

        if (isInitialized)
        {
            lastDoUpdateTimeVals = times;
            DoUpdate(times);
        }
        else if (!TryFirstUpdate()) return;

        CountDownToCleanup();
        if (!engineSplashScreenDismissed) OnEngineSplashScreenDismissed();
        HandleBackKey();
        frameRate.DoUpdate(times);
    }

    /// <summary>Frees what no one uses, some frames from now.</summary>
    public virtual void ScheduleMemoryCleanup(int numFrames) => numFramesBeforeMemoryCleanup = numFrames;

    /// <summary>One frame of the game; a game's own update goes on with its managers, in their order.</summary>
    protected virtual void DoUpdate(KTRTimeVals timeVals) => TakeLaterLinks();

    /// <summary>Once, when the window belongs to the game: here in the first frame in which all is loaded.</summary>
    protected virtual void OnEngineSplashScreenDismissed()
    {
        engineSplashScreenDismissed = true;
        RestoreScreenToSupportedOrientation(false);
        RestoreAndroidFullscreenSetting();
    }

    protected virtual void PerformResourcesCleanup() => Resources.UnloadUnused();

    /// <summary>The key was pressed and no view wanted it. On a desktop nobody leaves a program like that.</summary>
    protected virtual void OnAndroidBackButtonPressed() { }

    /// <summary>Only after a press that no view took: closing a popup must not undo a move.</summary>
    protected virtual void OnAndroidBackButtonReleased() { }

    /// <summary>Offers the key to the open views; true when one took it.</summary>
    protected virtual bool DoViewsTakeBackButton() => false;

    void CountDownToCleanup()
    {
        if (numFramesBeforeMemoryCleanup > 0 && --numFramesBeforeMemoryCleanup == 0) PerformResourcesCleanup();
    }

    void HandleBackKey()
    {
        // What the loading screen still covers can't be meant.
        if (Keys.Escape.WasPressed && !KTRLoadingScreenController.isLoadingScreenVisible)
        {
            wasBackButtonPressed = !DoViewsTakeBackButton();
            if (wasBackButtonPressed) OnAndroidBackButtonPressed();
        }
        else if (wasBackButtonPressed && !Keys.Escape.IsHeld)
        {
            wasBackButtonPressed = false;
            OnAndroidBackButtonReleased();
        }
    }
}
