/*
 * Plays the souvenir journey: finding tokens among the cards, the scrapbook that opens after
 * certain wins, the end of the event during a win, and journeys given back by support. The tests
 * share the field `stage`, which a restart replaces, and reach the game through static shortcuts
 * to its singletons. Begin deals a level and Draw takes the next step in it, while Do turns the
 * words of the theory rows into what a player does. Dispose also deletes the saved files, so each
 * test begins without the progress of another.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Events;

public sealed class SouvenirTests : IDisposable
{
    /// <summary>
    /// A fixed day on which the event is active, whenever the tests are run.
    /// </summary>
    static readonly DateTime wednesday = new(2026, 5, 13, 10, 0, 0);

    /// <summary>
    /// Bounds the loops that wait for a token, so that one that never turns up ends in a failed
    /// assertion and not in an endless test.
    /// </summary>
    const int MostDraws = 60;

    GameStage stage = new(wednesday, 1280, 800, "--show", "souvenirs");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRTravelSouvenirEventsManager Journeys => KTRTravelSouvenirEventsManager.instance;
    static Journey Journey => Journey.Of(KTRDealBase.Type.TravelSouvenirEvent)!;
    static int Found => Journey.Goal!.GetProgressCurValue(alwaysReturnCurValue: true);
    /// <summary>
    /// Counts inactive tokens too, or those that are not yet to be seen would be missing from the
    /// three.
    /// </summary>
    static int Tokens => Scenes.All<KTRTravelSouvenirCardToken>(inactiveToo: true).Count();

    // The saved clock never goes back.
    public void Dispose()
    {
        stage.Dispose();
        // One test runs on 14 May. Its saved clock would be a day ahead of the one that the others
        // start with.
        KTRPlayerPrefs.DeleteAllFilesOnDisk(Folders.Data);
    }

    [Fact]
    public void Tokens_are_found_as_long_as_their_cards_lie_open_and_the_last_one_wins()
    {
        Journeys.activeEvent!.SetEventProgress(0);
        Begin();
        Assert.Equal((3, 0), (Tokens, Found));
        DrawUntil(1);
        // Takes back the draw that uncovered the token, and the find goes with it.
        Logic.PerformUndo();
        stage.RunFor(1);
        Assert.Equal(0, Found);

        DrawUntil(2);
        // Both the tokens and the finds have to survive a restart in the middle of the deal.
        Restart();
        Assert.Equal((3, 2), (Tokens, Found));
        for (var draws = 0; draws < MostDraws && !Logic.IsWaitingOnAnimationForGameWon(); draws++) Draw();
        // The player sees it fly before the celebration.
        Assert.Equal(0, Journey.levelsWon);
        stage.RunFor(2);
        // Two seconds later the win is counted and the tokens are gone from the table.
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
        // Ten wins and a reached reward, set by hand, stand for a win that has just opened the
        // book.
        Journeys.activeEvent!.SetEventProgress(10);
        Journeys.activeEvent.rewardsStatus.Reach(1);
        Journey.ShowSagaMap(unlockNextLevel: true);
        stage.RunUntil(static () => Scenes.All<Scrapbook>().Count > 0);
        // Falls into the opening, so that the first action meets the book in motion; the 0.4
        // seconds further down do the same for its closing.
        stage.RunFor(0.8f);
        Do(whileOpening);
        stage.RunFor(4);

        Do("press");
        stage.RunFor(0.4f);
        Do(whileClosing);
        stage.RunFor(8);
        Assert.Empty(Scenes.All<Scrapbook>());
        // Closing all views takes the map away as well. It is shown again without unlocking, since
        // the level was unlocked before.
        if (whileClosing == "close") Journey.ShowSagaMap(unlockNextLevel: false);
        stage.RunFor(1);

        // However often the button was pressed so far, it only dealt with the book. The next press
        // deals the level, and the wins stay at 10.
        Assert.Null(Journey.Current);
        Do("press");
        stage.RunFor(1);
        stage.FinishDeal();
        Assert.Equal((Journey, 10), (Journey.Current, Journey.levelsWon));
    }

    // Won at the last moment: the player sees what it has brought, and is never left before an empty table.
    [Theory]
    [InlineData(4, false)]
    [InlineData(9, false)]
    [InlineData(29, true)]
    [InlineData(29, false)]
    public void A_journey_that_ends_with_a_win_still_shows_what_it_has_brought(int wins, bool isReadingNews)
    {
        stage.Dispose();
        // Ten seconds before midnight on the last day, so that the event runs out during the test.
        stage = new(new DateTime(2026, 5, 14, 23, 59, 50), 1280, 800, "--show", "souvenirs", "--last-pair", "--wins", $"{wins}");
        stage.RunFor(1);
        Do("close");
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(3);
        Do("close");
        GameStage.RemoveLastPair();
        stage.RunFor(3);
        // Puts the end at this very moment, while the win is still being finished.
        if (isReadingNews) Journeys.activeEvent!.SetEventEndTime(KTRDateTime.Now);
        stage.FinishWin();
        stage.RunFor(3);
        // Wins 10 and 30 open the book, the fifth does not, so there is nothing to put away in
        // that row.
        if (wins != 4) Assert.Single(Scenes.All<Scrapbook>());
        stage.RunFor(3);
        if (wins != 4) Do("press");
        stage.RunFor(12);
        Assert.Null(Journeys.activeEvent);
        // The win counts although the event is over: 9 becomes 10 on the expired event.
        Assert.Equal(wins + 1, Journeys.expiredEvent!.GetEventProgress());
        Assert.NotNull(UIManager.instance.GetTopmostUI());
    }

    [Fact]
    public void Journeys_that_support_gives_back_can_be_seen_on_the_shelf()
    {
        Assert.True(Journeys.HandleMultiRestoreParameters(new Dictionary<string, string> { ["travelSouvenir"] = "2" }));
        KTREventsHubManager.instance.ShowEventsRewardCollection();
        stage.RunFor(1);
        // The "2" gives two tiles with three souvenirs each, and 60 completed levels, 30 for each
        // journey.
        Assert.Equal([3, 3], Scenes.All<KTRTravelSouvenirRewardCollectionReward>().Select(static tile => tile.souvenirs.Children.Count));
        Assert.Equal(60, Journeys.GetNumDealsCompleted());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(20, 4)]
    public void Tokens_need_no_more_cards_than_there_are(int stock, int hidden)
    {
        var tokens = new KTRDealObjectiveStatFindTravelTokens();
        tokens.ImportStatValueFromDealObjective(4, KTRDealObjective.NoValue, "");
        tokens.HideTokens([.. Logic.playfield.deck.myCards.Take(stock)], seed: 1);
        // Four are asked for, so the stock sets the limit: 2 cards take 2 tokens, 20 take 4.
        // Distinct would expose two tokens on one card. With no cards nothing is hidden, and the
        // task cannot be achieved.
        Assert.Equal(hidden, tokens.GetTokenCards(Logic.playfield.deck).Distinct().Count());
        Assert.Equal(hidden > 0, tokens.CanBeAchievedThisDeal(Logic));
    }

    /// <summary>
    /// A word that matches none of the four does nothing. "press" needs the map on the screen, as
    /// Map is null without it and the call would throw.
    /// </summary>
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
        // Draws nothing if enough is found already, and stops silently at the limit; the caller's
        // assertion has to notice.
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
        // No time passes between the two runs, and no level is dealt here: the one on the table
        // has to come back by itself.
        stage = stage.Reopen(TimeSpan.Zero, "--show", "souvenirs");
        stage.RunFor(1);
        UIManager.instance.DismissAllViewsImmediately();
    }
}
