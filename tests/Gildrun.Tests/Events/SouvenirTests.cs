using Gildrun.CardGame;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Events;

public sealed class SouvenirTests : IDisposable
{
    static readonly DateTime wednesday = new(2026, 5, 13, 10, 0, 0);

    const int MostDraws = 60;

    GameStage stage = new(wednesday, 1280, 800, "--show", "souvenirs");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRTravelSouvenirEventsManager Journeys => KTRTravelSouvenirEventsManager.instance;
    static Journey Journey => Journey.Of(KTRDealBase.Type.TravelSouvenirEvent)!;
    static int Found => Journey.Goal!.GetProgressCurValue(alwaysReturnCurValue: true);
    static int Tokens => Scenes.All<KTRTravelSouvenirCardToken>(inactiveToo: true).Count();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Tokens_are_found_as_long_as_their_cards_lie_open_and_the_last_one_wins()
    {
        Journeys.activeEvent!.SetEventProgress(0);
        Begin();
        Assert.Equal((3, 0), (Tokens, Found));
        DrawUntil(1);
        Logic.PerformUndo();
        stage.RunFor(1);
        Assert.Equal(0, Found);

        DrawUntil(2);
        Restart();
        Assert.Equal((3, 2), (Tokens, Found));
        for (var draws = 0; draws < MostDraws && !Logic.IsWaitingOnAnimationForGameWon(); draws++) Draw();
        // The player sees it fly before the celebration.
        Assert.Equal(0, Journey.levelsWon);
        stage.RunFor(2);
        Assert.Equal((1, 0), (Journey.levelsWon, Tokens));
    }

    // The book is opened by a win, and put away by the large button; whatever else happens, the next level comes once.
    [Theory]
    [InlineData("", "")]
    [InlineData("resize", "")]
    [InlineData("escape", "resize")]
    [InlineData("", "press")]
    [InlineData("press", "escape")]
    [InlineData("", "close")]
    public void Each_shop_leads_on_however_the_player_leaves_it(string whileOpening, string whileClosing)
    {
        Do("close");
        Logic.ClearCurrDeal();
        stage.RunFor(1);
        Journeys.activeEvent!.SetEventProgress(10);
        Journeys.activeEvent.rewardsStatus.Reach(1);
        Journey.ShowSagaMap(unlockNextLevel: true);
        stage.RunUntil(static () => Scenes.All<Scrapbook>().Count > 0);
        stage.RunFor(0.8f);
        Do(whileOpening);
        stage.RunFor(4);

        Do("press");
        stage.RunFor(0.4f);
        Do(whileClosing);
        stage.RunFor(8);
        Assert.Empty(Scenes.All<Scrapbook>());
        if (whileClosing == "close") Journey.ShowSagaMap(unlockNextLevel: false);
        stage.RunFor(1);

        Assert.Null(Journey.Current);
        Do("press");
        stage.RunFor(1);
        stage.FinishDeal();
        Assert.Equal((Journey, 10), (Journey.Current, Journey.levelsWon));
    }

    void Do(string what)
    {
        if (what == "press") Map.currentlyDisplayedElement.buttonPlay.Clicked.Invoke();
        if (what == "escape") UIManager.instance.OnAndroidBackButtonPressed();
        if (what == "resize") stage.Host.Resize(800, 1280);
        if (what == "close") UIManager.instance.DismissAllViewsImmediately();
    }

    static KTREventsHubSagaMapScreenController Map => UIManager.instance.GetShowingUI<KTREventsHubSagaMapScreenController>()!;

    void Begin()
    {
        Journey.Restart();
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(3);
        // Nothing that the game tells a new player is in the way.
        Do("close");
    }

    void DrawUntil(int found)
    {
        for (var draws = 0; draws < MostDraws && Found < found; draws++) Draw();
    }

    // Without a pair, too, there is something to do.
    void Draw()
    {
        Assert.False(Logic.IsOutOfUsefulMoves());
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
