/*
 * Accepts the startup offer of a holiday event through the second button of its message box, once
 * with a game in progress and once without, and checks what becomes of the deal.
 */
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

public sealed class HolidayPromptTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_offer_to_play_a_new_week_costs_nobody_the_game_on_the_table(bool isGameInProgress)
    {
        stage.FinishDeal();
        stage.RunFor(1.2f);
        KTREventsHubManager.instance.RemoveEventLockoutForNewUsers();
        var deal = Logic.currDeal;
        // Sets the state directly; no card has to be played for either case.
        Logic.logicState.gameInProgress = isGameInProgress;
        Assert.True(KTRHolidayEventsManager.instance.AttemptToShowStartupPrompt());
        stage.RunFor(1);

        KTRUIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.RunFor(2);

        // A game in progress keeps its deal and the event's view opens instead; otherwise a new
        // deal takes the table and no view is shown.
        Assert.Equal(isGameInProgress, deal == Logic.currDeal);
        Assert.Equal(isGameInProgress, KTRHolidayEventsManager.instance.IsEventViewDisplayed());
    }
}
