using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Screens;

/// <summary>Whoever goes away and leaves the game open finds the machine cool.</summary>
public sealed class IdleTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("a hint")]
    [InlineData("results")]
    [InlineData("a new level")]
    public void What_nobody_answers_comes_to_rest(string shown)
    {
        stage.FinishDeal();
        var logic = GameManager.instance.gameLogic;
        if (shown == "results") logic.ShowCongrats(new(false, 1234, 65, 51, undosUsed: 0, hintsUsed: 0, newBestScore: true, newBestTime: false, newBestMoves: false));
        if (shown == "a new level") UIManager.instance.ShowLevelUpDialog(2, "Floor sweeper");
        stage.RunFor(40);
        Assert.Equal(shown == "a hint", logic.hintManager.ShowingHints());

        // The clock of the deal rests, too, until the player's first move.
        var pictures = stage.Host.Pictures;
        stage.RunFor(5);
        Assert.Equal(pictures, stage.Host.Pictures);
    }
}
