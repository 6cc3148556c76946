/*
 * Starts and stops a map's music by checking each frame whether its screen is displayed, and
 * pauses it on being disabled.
 */
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>Music while a map is there.</summary>
sealed class MapMusic : Component, IEachFrame
{
    public KTREventsHubSagaMapScreenController screen = null!;
    public KTRIEventAmbientMusic music = null!;

    bool isHeard;

    void IEachFrame.EachFrame()
    {
        var isShown = UIManager.instance.IsViewDisplayed(screen);
        // Acts on a change only, so the music is not started anew each frame.
        if (isShown == isHeard) return;

        isHeard = isShown;
        if (isShown) music.HandlePlayMusic();
        else music.HandleStopMusic();
    }

    // Another screen covers it.
    protected override void OnDisabled()
    {
        if (isHeard) music.HandlePauseMusic();
        // Cleared so that the first frame after enabling starts the music again if the map is
        // displayed.
        isHeard = false;
    }
}
