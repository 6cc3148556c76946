using Gildrun.MiniGames;

namespace Gildrun.Events;

/// <summary>The garden, for as long as it is open. Its screen is made each time anew.</summary>
public sealed class KTRRoyalGardenMiniGame : KTRMiniGameBase
{
    public KTRRoyalGardenScreen? gameScreen { get; private set; }

    public override bool HasGameInProgress() => gameScreen.Exists();

    public override void Activate(Action? onGameComplete)
    {
        base.Activate(onGameComplete);
        gameScreen = KTRRoyalGardenScreen.Make(KTRRoyalGardenEventsManager.instance.activeEvent!);
        gameScreen.ShowRoyalGardenScreen();
    }

    /// <summary>Comes once, whichever way the garden is left.</summary>
    public override void Deactivate()
    {
        base.Deactivate();
        var closing = gameScreen;
        // First: the view that goes now tells that the garden is closed.
        gameScreen = null;
        closing.OrNull()?.Close();
    }

    public override void OnTouchStarted(Vector2 screenPoint) => gameScreen.OrNull()?.OnTouchStarted(screenPoint);
    public override void OnTouchEnded(Vector2 screenPoint) => gameScreen.OrNull()?.OnTouchEnded(screenPoint);
}
