/*
 * Lets each start view idle for 10 after the deal before measuring one short frame, so that what
 * is allocated once at the start is not counted.
 */
using Engine.Tests;

namespace Gildrun.Tests;

// The collector would interrupt the game.
public sealed class GarbageTests
{
    [Theory]
    [InlineData("")]
    [InlineData("level")]
    [InlineData("weekly")]
    [InlineData("garden")]
    [InlineData("jigsaw")]
    [InlineData("memory")]
    public void Frames_in_which_nothing_happens_leave_nothing_to_collect(string shown)
    {
        using var stage = new GameStage(1280, 800, "--show", shown);
        stage.FinishDeal();
        stage.RunFor(10);
        Assert.Equal(0, Garbage.Of(_ => stage.RunFrame(0.001f)));
    }
}
