/*
 * Checks when the play menu appears and what each way out of it does to the deal. The constructor
 * brings every test to the same point: deal 12 with one move made and the menu open. Tests about a
 * later start save first and then create a second stage for a returning player, while the first
 * one is still there.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Screens;

public sealed class PlayMenuTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    public PlayMenuTests()
    {
        stage.FinishDeal();
        // The one move that is counted below. The wait lets it finish before the menu opens.
        Logic.OnMoveStockButtonPressed();
        stage.RunFor(1.2f);
        UIManager.instance.ShowPlayMenu();
        stage.RunFor(0.5f);
    }

    static GameLogic Logic => GameManager.instance.gameLogic;

    static KTRPlayMenuController Menu => UIManager.instance.GetShowingUI<KTRPlayMenuController>()!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Whoever_leaves_the_menu_without_a_choice_plays_on_and_lost_no_time()
    {
        // The clock of the deal stands still while the menu is open, so three seconds must leave
        // it unchanged.
        var time = Logic.gameplayTime;
        stage.RunFor(3);
        Assert.Equal(time, Logic.gameplayTime);

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(1);
        Assert.False(UIManager.instance.IsViewDisplayed());
        // Opening and leaving the menu counts as no move: the one from the constructor remains.
        Assert.Equal(1, Logic.logicState.movesMade);
        // The clock goes on without a move.
        Assert.InRange(Logic.gameplayTime - MathF.Ceiling(time), 0.5f, 1);
    }

    [Fact]
    public void The_same_deal_begins_anew_and_another_one_brings_other_cards()
    {
        Menu.currentlyDisplayedElement.replayDealButton.Clicked.Invoke();
        // The seed stays 12 while the moves go back to 0, which tells a replay from both a new
        // deal and a resumed one.
        Assert.Equal((12, 0), (Logic.currDeal!.randomSeed, Logic.logicState.movesMade));
        Assert.Equal("PlayMenu", Logic.currDeal.dealEntryPoint);

        stage.FinishDeal();
        UIManager.instance.ShowPlayMenu();
        // Kept to compare by reference, as the new deal is another object.
        var deal = Logic.currDeal;
        Menu.currentlyDisplayedElement.randomDealButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Assert.NotSame(deal, Logic.currDeal);
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_back_is_asked_what_to_play_unless_a_deal_waits(bool isDealWaiting)
    {
        // This flag is saved and decides at the next start whether the menu opens by itself.
        Logic.logicState.gameInProgress = isDealWaiting;
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        using var next = new GameStage(isNewPlayer: false);
        next.RunFor(0.5f);
        Assert.Equal(!isDealWaiting, UIManager.instance.IsShowingUI<KTRPlayMenuController>());
    }

    [Theory]
    [InlineData("expedition")]
    [InlineData("calendar")]
    [InlineData("badges")]
    public void Whoever_closes_the_last_view_over_an_empty_table_is_asked_what_to_play(string view)
    {
        UIManager.instance.DismissAllViewsImmediately();
        // Leaves the table empty, so that nothing is left to go back to once the last view closes.
        Logic.ClearCurrDeal();
        if (view == "expedition") ExpeditionManager.instance.NavigateToSagaMap();
        else if (view == "calendar") UIManager.instance.ShowDailyChallengesUI();
        else KTREventsHubManager.instance.ShowEventsRewardCollection();
        stage.RunUntil(static () => UIManager.instance.IsViewDisplayed());
        // Presses back once a second, as a view may have others beneath it. The loop ends at the
        // play menu or when no view is left or about to come, and the check below tells which.
        for (; UIManager.instance.WillAnyViewBeShowing() && !UIManager.instance.IsShowingUI<KTRPlayMenuController>(); stage.RunFor(1)) UIManager.instance.OnAndroidBackButtonPressed();
        Assert.True(UIManager.instance.IsShowingUI<KTRPlayMenuController>());
    }

    [Fact]
    public void After_a_level_was_left_for_its_map_no_later_start_offers_to_begin_it_anew()
    {
        Logic.ClearCurrDeal();
        // Stores that there is no deal, so that the next start has nothing to replay.
        GameManager.instance.SaveNow();
        using var next = new GameStage(isNewPlayer: false);
        next.RunFor(0.5f);
        // The menu opens by itself at this start, but without the button for the same deal.
        Assert.False(Menu.currentlyDisplayedElement.replayDealButton.Object.Active);
    }
}
