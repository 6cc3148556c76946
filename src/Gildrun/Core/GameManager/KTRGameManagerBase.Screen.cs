/*
 * Turns the screen to the orientation the player's settings ask for, and passes status bar,
 * handedness and frame rate calls on to the objects that hold them. The choices live in
 * baseSettings, which is one of KeptParts, so a change made here reaches the disk with the next
 * save. Orientation calls all end in LockScreenOrientation, which may return to the side
 * remembered in restoreOrientation. The first frame after loading also comes through here, when
 * the splash screen is dismissed.
 */
using Gildrun.Engagement;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    /// <summary>
    /// Makes a difference only as LandscapeRight or PortraitUpsideDown; with anything else, the
    /// usual side is taken.
    /// </summary>
    ScreenOrientation restoreOrientation;

    public KTRScreenOrientation GetSupportedScreenOrientation() => baseSettings.supportedOrientation;

    public void SetSupportedScreenOrientation(KTRScreenOrientation orientation)
    {
        // Stored first, since the next call reads it back from the settings.
        baseSettings.supportedOrientation = orientation;
        RestoreScreenToSupportedOrientation(false);
    }

    /// <summary>Remembers which way round the screen is, before something else turns it.</summary>
    public void RememberRestoreOrientation() => restoreOrientation = Screen.Orientation;

    public void RestoreScreenToSupportedOrientation(bool useRestoreOrientation) =>
        LockScreenOrientation(baseSettings.supportedOrientation, useRestoreOrientation);

    /// <summary>Turns the screen when it has another orientation.</summary>
    public void LockScreenOrientation(KTRScreenOrientation orientation, bool useRestoreOrientation)
    {
        // A square screen counts as landscape. At 1080 x 1920, Landscape turns to LandscapeLeft,
        // or to LandscapeRight if that was remembered and is asked for; Portrait changes nothing,
        // even upside down.
        var isPortrait = Screen.Width < Screen.Height;
        if (orientation == KTRScreenOrientation.Landscape && isPortrait)
            Screen.Orientation = Restored(ScreenOrientation.LandscapeRight, ScreenOrientation.LandscapeLeft);
        if (orientation == KTRScreenOrientation.Portrait && !isPortrait)
            Screen.Orientation = Restored(ScreenOrientation.PortraitUpsideDown, ScreenOrientation.Portrait);

        ScreenOrientation Restored(ScreenOrientation other, ScreenOrientation usual) =>
            useRestoreOrientation && restoreOrientation == other ? other : usual;
    }

    /// <summary>Gives all cameras of the table the zoom of the game's camera.</summary>
    public void HandleSupportGameCameras()
    {
        foreach (var camera in supportGameCameras) camera.HalfHeight = gameCamera.HalfHeight;
    }

    /// <summary>
    /// LoadMyData calls this too, so an override also runs while the game loads.
    /// </summary>
    public virtual void SetStatusBarState(bool enabled) => baseSettings.isStatusBarEnabled = enabled;

    public void SetRightHandMode(bool isRightHanded) =>
        baseSettings.handedness.value = isRightHanded ? KTRHandedness.Right : KTRHandedness.Left;

    public bool IsRightHandMode() => baseSettings.handedness.value == KTRHandedness.Right;

    public void ResetFrameRateLimiterTimer(float seconds) => frameRateLimiter.ResetTimer(seconds);
    public void ResetAndPauseFrameRateLimiter() => frameRateLimiter.ResetAndPause();
    public void ResumeFrameRateLimiter() => frameRateLimiter.Resume();
    public void PauseFrameRateLimiter() => frameRateLimiter.Pause();
    public void AddFrameRateLimiterBlocker(Func<bool> blocker) => frameRateLimiter.AddFrameRateLimiterBlocker(blocker);
    public void RemoveFrameRateLimiterBlocker(Func<bool> blocker) => frameRateLimiter.RemoveFrameRateLimiterBlocker(blocker);

    /// <summary>Keeps the full rate while this view scrolls. Nobody else hears of that from now on.</summary>
    public void FrameRateLimiterObserveScrollRect(ScrollView scrollView)
    {
        // Has to come first: afterwards, it would also remove what the limiter may have added.
        scrollView.Scrolled.RemoveAll();
        KTRFrameRateLimiter.ObserveScrollRect(scrollView);
    }

    /// <summary>
    /// Counts only as long as no choice is saved.
    /// </summary>
    protected virtual bool ShouldShowStatusBarByDefault() => false;
    protected virtual void UpdateFrameRateLimiter(KTRTimeVals timeVals) => frameRateLimiter.DoUpdate(timeVals);
    protected virtual void HandleFrameRateLimiterStarted() => KTRAnalyticsManager.instance.StartSendingExpensiveEvents();
    protected virtual void HandleFrameRateLimiterStopped() => KTRAnalyticsManager.instance.StopSendingExpensiveEvents();
}
