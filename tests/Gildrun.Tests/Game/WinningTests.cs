using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Game;

public sealed class WinningTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--last-pair"]);

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void No_window_opens_between_the_last_move_and_the_results()
    {
        Logic.HandleCardClicked(Logic.playfield.tableaus[0].GetTopCard()!);
        PressButtons();
        stage.RunFor(0.2f);
        Assert.True(Logic.IsWaitingOnAnimationForGameWon());
        Assert.False(UIManager.instance.IsViewDisplayed());

        while (Logic.IsWaitingOnAnimationForGameWon()) stage.RunFrame();
        PressButtons();
        Assert.True(Logic.IsDoingWinningSequence());
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    static void PressButtons()
    {
        foreach (var button in (ReadOnlySpan<KTRToolbarButtons>)[KTRToolbarButtons.Play, KTRToolbarButtons.Settings, KTRToolbarButtons.Help, KTRToolbarButtons.Goals])
            UIManager.instance.toolBar.currentlyDisplayedElement.GetToolbarButton(button)!.OnPointerClick(new());
    }
}
