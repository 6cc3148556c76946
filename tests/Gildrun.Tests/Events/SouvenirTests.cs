using Gildrun.CardGame;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Events;

public sealed class SouvenirTests : IDisposable
{
    static readonly DateTime wednesday = new(2026, 5, 13, 10, 0, 0);

    GameStage stage = new(wednesday, 1280, 800, "--show", "souvenirs");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static Journey Journey => Journey.Of(KTRDealBase.Type.TravelSouvenirEvent)!;
    static int Found => Journey.Goal!.GetProgressCurValue(alwaysReturnCurValue: true);
    static int Tokens => Scenes.All<KTRTravelSouvenirCardToken>(inactiveToo: true).Count();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Tokens_are_found_as_long_as_their_cards_lie_open_and_the_last_one_wins()
    {
        Begin();
        Assert.Equal((3, 0), (Tokens, Found));
        DrawUntil(1);
        Logic.PerformUndo();
        stage.RunFor(1);
        Assert.Equal(0, Found);

        DrawUntil(2);
        Restart();
        Assert.Equal((3, 2), (Tokens, Found));
        while (Logic.IsGameInProgress() && !Logic.IsWaitingOnAnimationForGameWon()) Draw();
        // The player sees it fly before the celebration.
        Assert.Equal(0, Journey.levelsWon);
        stage.RunFor(2);
        Assert.Equal((1, 0), (Journey.levelsWon, Tokens));
    }

    void Begin()
    {
        Journey.Restart();
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(3);
    }

    void DrawUntil(int found)
    {
        while (Found < found) Draw();
    }

    void Draw()
    {
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(1.5f);
    }

    void Restart()
    {
        GameManager.instance.OnPause(true);
        stage.RunFor(1);
        var now = stage.Host.UtcNow;
        stage.Dispose();
        stage = new(now, 1280, 800, "--show", "souvenirs");
        stage.RunFor(1);
        UIManager.instance.DismissAllViewsImmediately();
    }
}
