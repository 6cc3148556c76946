using Gildrun.Game;
using Gildrun.MiniGames;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>The garden, for as long as it is open. Its screen is made each time anew.</summary>
public sealed class KTRRoyalGardenMiniGame : KTRMiniGameBase
{
    // On its way out of the window.
    KTRRoyalGardenScreen? leavingScreen;

    public KTRRoyalGardenScreen? gameScreen { get; private set; }

    public override bool HasGameInProgress() => gameScreen.Exists();

    public override void Activate(Action? onGameComplete)
    {
        base.Activate(onGameComplete);
        UIManager.instance.ShowHUD(false);
        ShowTable(false);
        // Two gardens would lie in one place.
        leavingScreen.OrNull()?.Object.Destroy();
        gameScreen = KTRRoyalGardenScreen.Make(KTRRoyalGardenEventsManager.instance.activeEvent!);
        gameScreen.ShowRoyalGardenScreen();
    }

    /// <summary>Comes once, whichever way the garden is left.</summary>
    public override void Deactivate()
    {
        base.Deactivate();
        if (gameScreen.OrNull() is not { } closing) return;

        // First: the view that goes now tells that the garden is closed.
        (gameScreen, leavingScreen) = (null, closing);
        closing.Close();
        UIManager.instance.ShowHUD(true);
        ShowTable(true);
    }

    public override void OnTouchStarted(Vector2 screenPoint) => gameScreen.OrNull()?.OnTouchStarted(screenPoint);
    public override void OnTouchEnded(Vector2 screenPoint) => gameScreen.OrNull()?.OnTouchEnded(screenPoint);

    static void ShowTable(bool isShown) => GameManager.instance.gameCamera.Object.Active = isShown;
}
