using Gildrun.Core;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    const string CONFIG_TAP_TO_SKIP_KEY = "tap_to_skip";

    // The longest that one step after a win takes; after it the line is forgotten rather than wanted.
    const float tapToSkipUITimerSafeHideDelay = 12;

    SceneObject? tapToSkipClone;
    KTRCountdownTimer? delaytapToSkipStartTimer, tapToSkipUITimer;
    bool firebaseTapToSkipEnabled;

    /// <summary>Whether a tap may end what is shown after a win.</summary>
    public bool IsTapToSkipWinAnimEnabled() => firebaseTapToSkipEnabled;

    public void LoadFirebaseRemoteConfigData(FirebaseRemoteConfig values) =>
        firebaseTapToSkipEnabled = values.GetRemoteConfigValueBool(CONFIG_TAP_TO_SKIP_KEY, true);

    /// <summary>
    /// Tells the player that a tap leads on, after this many seconds; only while something is shown after a win. In wide
    /// windows it lies below what was shown later, unless it is forced to the top.
    /// </summary>
    /// <param name="aboveToolbar">For a step that leaves the toolbar in sight.</param>
    public void SetTapToSkipVisibility(bool visible, bool forceTopLayer = false, float delayStart = 0, bool aboveToolbar = false)
    {
        if (visible && !Logic.CanSkipWinningSequence()) return;

        delaytapToSkipStartTimer?.Stop();
        if (visible && !tapToSkipClone.Exists())
        {
            tapToSkipClone = TapToSkipView.Add(uiRoot.Object);
            tapToSkipClone.Active = delayStart <= 0;
        }
        if (!tapToSkipClone.Exists()) return;

        delaytapToSkipStartTimer = KTRTimerManager.instance.StartCountdownTimer(delayStart, _ => ChangeTapToSkip(tapToSkipClone, visible, forceTopLayer, aboveToolbar));
    }

    void ChangeTapToSkip(SceneObject line, bool visible, bool forceTopLayer, bool aboveToolbar)
    {
        line.Active = visible;
        if (visible) line.Place(aboveToolbar);
        if (visible && (isPortrait || forceTopLayer)) line.MoveLast();
        tapToSkipUITimer?.Stop();
        tapToSkipUITimer = KTRTimerManager.instance.StartCountdownTimer(tapToSkipUITimerSafeHideDelay, _ => line.Active = false);
    }
}
