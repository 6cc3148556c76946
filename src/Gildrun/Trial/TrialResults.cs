using Gildrun.Game;

namespace Gildrun.Trial;

/// <summary>The results of a game that was just won, without the news that come before them, and those that follow.</summary>
static class TrialResults
{
    public static void Show()
    {
        var game = GameManager.instance.gameLogic;
        game.DealNewRandomGame();
        game.LeaveLastPair();
        game.HandleCardClicked(game.playfield.tableaus[0].GetTopCard()!);
        game.CountWonLevel();
        game.ForceCancelWinningSequences();
        game.showedAfterGamePrompt = true;
        game.ShowCongrats(game.gameWonResult!);
    }
}
