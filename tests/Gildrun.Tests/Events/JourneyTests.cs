/*
 * Plays the levels of the holiday event in a running game, making moves from the hints through
 * GameLogic instead of clicking cards. Deal lays out the journey's next level and waits for its
 * task to be told, Play follows the best hint until the game is over, and Make turns one hint into
 * a move. Tests that need a certain level set the event's progress and call Restart on the journey
 * before dealing.
 */
using Gildrun.CardGame;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Tests.Progression;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

public sealed class JourneyTests : IDisposable
{
    readonly GameStage stage = new(320, 200, "--show", "level");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static Journey Journey => Journey.Of(KTRDealBase.Type.HolidayEvent)!;

    // Each of them is of another kind.
    [Fact]
    public void Hints_lead_through_the_first_levels()
    {
        for (var level = 0; level < 8; level++)
        {
            // Checked before each level, so one that Play could not win shows in the next round.
            Assert.Equal(level, Journey.levelsWon);
            Play();
        }
    }

    // Level 5 wants pairs of the piles, which are easily overlooked.
    [Fact]
    public void Nobody_is_told_to_give_up_as_long_as_the_stock_can_bring_the_task()
    {
        // Progress counts levels won, so 4 makes the fifth level the next one.
        KTRHolidayEventsManager.instance.activeEvent!.SetEventProgress(4);
        Journey.Restart();
        // Takes only matches that don't use a card of the waste, and otherwise goes on through the
        // stock. This goes past pairs a player might overlook until the game itself says that
        // nothing useful is left.
        Deal();
        while (!Logic.IsOutOfUsefulMoves())
            Make(Logic.hintManager.GetUsefulMovesList().FirstOrDefault(
                static move => move.What == UsefulMove.Kind.Match && move.Partner.OrNull()?.myStack is not WasteCardStack, new(UsefulMove.Kind.Recycle, null)));
        // Had the stock still a run to give, the verdict would have come too early.
        Assert.False(Logic.AreStockPileRunsAvailable());
    }

    [Fact]
    public void A_cleared_layout_without_the_task_calls_for_nothing_else()
    {
        KTRHolidayEventsManager.instance.activeEvent!.SetEventProgress(4);
        Journey.Restart();
        Deal();
        Logic.LeaveLastPair();
        GameStage.RemoveLastPair();
        stage.RunFor(1.5f);
        // The level isn't won, as its task is undone, yet it stays in progress and no banner asks
        // for another move.
        Assert.Equal((true, false), (Logic.IsGameInProgress(), UIManager.instance.hintBanner.isShowing));
    }

    [Fact]
    public void A_click_ends_what_tells_of_the_task_and_the_next_level_begins_while_its_map_still_leads_there()
    {
        Play();
        var header = UIManager.instance.inGameHeader;
        // It was meant for the next card.
        Logic.OnTouchStarted(default);
        // The click right after the win must not cut the words short; only those after the 0.6
        // seconds may.
        Assert.True(header.IsObjectiveHeaderAnimationPlaying());

        stage.RunFor(0.6f);
        // Quickly twice, as many do: the words and the cards are yet to come.
        for (var click = 0; click < 2; click++, stage.RunFor(0.15f)) Logic.OnTouchStarted(default);
        Assert.True(UIManager.instance.quickYouWinVictoryAnimation.Object.Active);
        stage.Host.Turn();
        stage.RunFrame();
        Assert.False(header.currentlyDisplayedElement.objectiveHeaderElements.Object.Active);

        // Goes back through whatever is showing, a frame at a time, until the map is reached.
        for (; !Journey.IsSagaMapShowing; stage.RunFrame()) UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.4f);
        UIManager.instance.GetShowingUI<KTREventsHubSagaMapScreenController>()!.currentlyDisplayedElement.buttonPlay.OnPointerClick(new());
        // The level has to be current as soon as play is pressed, although the map hasn't gone
        // yet; the turn of the window then has to find its task in the header.
        Assert.Same(Journey, Journey.Current);
        stage.Host.Turn();
        stage.RunFrame();
        Assert.True(header.currentlyDisplayedElement.objectiveHeaderElements.Object.Active);
    }

    [Fact]
    public void A_task_comes_in_sight_whatever_else_there_is_to_tell()
    {
        for (var i = 0; i < 2; i++) UIManager.instance.toastManager.EnqueueToast(KTRToastManager.ToastType.NewGoals, new($"Notice {i}", 5));
        stage.RunFor(1);
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(0.8f);
        var header = UIManager.instance.inGameHeader;
        // The notices last five seconds each, so they are not over when the task is due. A header
        // without a group can't be faded and counts as fully visible.
        Assert.Equal((true, 1), (header.IsObjectiveHeaderAnimationPlaying(), header.currentlyDisplayedElement.objectiveHeaderElements.Object.Get<Group>()?.Alpha ?? 1));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void A_level_that_was_only_looked_at_ends_no_row_of_wins(int moves, int wins)
    {
        GoalTests.Give("GOAL_EXPERT_01", "GOAL_MEDIUM_02", "GOAL_HARD_01");
        Play();
        Deal();
        // One press of the stock is enough for the level to count as played, and leaving it then
        // ends the row. Without a move the earlier win stands.
        for (var i = 0; i < moves; i++) Logic.OnMoveStockButtonPressed();
        Logic.DealNewRandomGame();
        Assert.Equal(wins, KTRGoalsManager.instance.GetActiveGoalAtIndex(0)!.GetProgressCurValue(alwaysReturnCurValue: true));
    }

    public void Dispose() => stage.Dispose();

    void Deal()
    {
        Logic.DealLevel(Journey);
        stage.FinishDeal();
        stage.RunFor(3);
    }

    void Play()
    {
        Deal();
        // The limit keeps a level that hints can't finish from running forever. A frame spent
        // waiting for the winning animation counts as a round too.
        for (var moves = 0; moves < 200 && Logic.IsGameInProgress(); moves++)
        {
            if (Logic.IsWaitingOnAnimationForGameWon()) stage.RunFrame();
            else if (Logic.hintManager.GetUsefulMovesList() is [var best, ..]) Make(best);
            else break;
        }
    }

    void Make(UsefulMove move)
    {
        // A match without a partner is a card that goes alone, so NoStack takes the place of the
        // second pile. Any hint that isn't a match is carried out as a draw, including a recycle,
        // which gets a full second to finish.
        if (move is { What: UsefulMove.Kind.Match, Card: { } card })
            Logic.HandleMoveMade(new(card.myStack!.stackIndex, move.Partner?.myStack!.stackIndex ?? GameLogic.NoStack, 1, Logic.gameplayTime, (int)GameLogic.MoveType.Match, false));
        else Logic.HandleMoveMade(new(0, 0, 0, Logic.gameplayTime, (int)GameLogic.MoveType.Draw, false));
        stage.RunFor(move.What == UsefulMove.Kind.Recycle ? 1 : 0.1f);
    }
}
