using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.MiniGames;

/// <summary>Lets one mini game at a time take the place of the cards, and tells it of touches.</summary>
public sealed class KTRMiniGameManager : KTRSingletonBehaviour<KTRMiniGameManager>
{
    public KTRMiniGameBase? activeGame { get; private set; }

    public void ActivateGame(KTRMiniGameBase game, Action? onGameComplete = null)
    {
        // The player has clicked twice, before it covered the button.
        if (game == activeGame) return;

        game.Activate(onGameComplete);
        activeGame = game;
    }

    public void DeactivateGame(KTRMiniGameBase game)
    {
        if (game != activeGame) KTRLogger.LogError("Attempting to deactivate a mini game that is not currently active");
        // First, so that what goes with the game finds it gone.
        activeGame = null;
        game.Deactivate();
    }

    public void OnTouchStarted(Vector3 worldPoint) => activeGame?.OnTouchStarted(OnScreen(worldPoint));
    public void OnTouchEnded(Vector3 worldPoint) => activeGame?.OnTouchEnded(OnScreen(worldPoint));

    // Touches come as places on the table.
    static Vector2 OnScreen(Vector3 worldPoint)
    {
        var point = GameManager.instance.gameCamera.WorldToScreen(worldPoint);
        return new(point.X, point.Y);
    }
}
