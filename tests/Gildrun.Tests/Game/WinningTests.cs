/*
 * Plays out the end of a game: the last move, the celebration of the cards, the winning sequence
 * with its news, and the results. The stage is started with "--last-pair", so that one call of
 * TakeLastPair wins. From there the tests run frames, mostly by way of FinishCelebration, and look
 * at GameLogic and UIManager. Both are reached through static instances, so the stage has to be
 * disposed of before another test begins.
 */
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Game;

public sealed class WinningTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--last-pair"]);

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void No_window_opens_between_the_last_move_and_the_results()
    {
        TakeLastPair();
        PressButtons();
        stage.RunFor(0.2f);
        // Makes sure that the buttons were pressed in the midst of the celebration, which 0.2
        // seconds do not end.
        Assert.True(Logic.IsWaitingOnAnimationForGameWon());
        Assert.False(UIManager.instance.IsViewDisplayed());

        stage.FinishCelebration();
        PressButtons();
        Assert.True(Logic.IsDoingWinningSequence());
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void A_trial_of_the_last_pair_wins_a_hard_game_too()
    {
        GameManager.instance.gameSettings.hardModeOption = true;
        // Dealt after the setting was changed, so that the game to be won is a hard one.
        Logic.DealNewRandomGame();
        TakeLastPair();
        Assert.True(Logic.IsWaitingOnAnimationForGameWon());
    }

    [Fact]
    public void Words_of_praise_drive_notices_away_and_leave_nothing_to_the_next_deal()
    {
        TakeLastPair();
        UIManager.instance.ShowRowClearedMessage("Row cleared", "+ 100", default);
        stage.FinishCelebration();
        stage.RunFor(0.5f);
        Assert.Null(UIManager.instance.uiRoot.Object.GetInChildren<KTRToastController>());
        Assert.All(UIManager.instance.message.Object.AllInChildren<Group>(), static line => Assert.Equal(0, line.Alpha));
        // The bar has to be visible here, or its absence after the next deal would prove nothing.
        Assert.True(UIManager.instance.progressionBarController.visible);

        // The news of a new level would have gone on with the bar.
        Assert.True(KTRProgressionManager.instance.GetDeltaWillLevel());
        Logic.DealNewRandomGame();
        Assert.False(UIManager.instance.progressionBarController.visible || UIManager.instance.quickYouWinVictoryAnimation.Object.Active);
    }

    [Fact]
    public void Whoever_wants_no_results_is_asked_what_to_play_when_the_last_celebration_has_been_closed()
    {
        GameManager.instance.gameSettings.showResultsScreen = false;
        TakeLastPair();
        stage.FinishCelebration();
        // At most 600 frames of 0.05 seconds, or 30 seconds of the game. Going back after each
        // frame closes whatever celebration is open.
        for (var i = 0; i < 600 && !UIManager.instance.IsShowingUI<KTRPlayMenuController>(); i++)
        {
            stage.RunFrame();
            UIManager.instance.OnAndroidBackButtonPressed();
        }
        Assert.True(UIManager.instance.IsShowingUI<KTRPlayMenuController>());
    }

    [Fact]
    public void The_bar_of_experience_stays_until_the_results()
    {
        // There is no news of a level then, after which it would go.
        KTRGoalsManager.instance.SetGoalAnimationsEnabled(false);
        TakeLastPair();
        stage.FinishCelebration();
        // Gives up after 400 frames, or 20 seconds of the game; the check below the loop then
        // fails.
        for (var i = 0; i < 400 && !UIManager.instance.IsShowingUI<KTRResultsController>(); i++)
        {
            Assert.True(UIManager.instance.progressionBarController.visible);
            stage.RunFrame();
        }
        Assert.True(UIManager.instance.IsShowingUI<KTRResultsController>());
    }

    [Fact]
    public void Celebrations_that_are_cut_short_are_counted_by_day()
    {
        TakeLastPair();
        stage.FinishCelebration();
        // The second half of a double click on the last pair.
        Logic.OnTouchStarted(default);
        Assert.Equal(0, Logic.tapsToSkip.GetDailyTapToSkips());

        stage.RunFor(1);
        Logic.OnTouchStarted(default);
        Assert.Equal(1, Logic.tapsToSkip.GetDailyTapToSkips());

        // Moves the game's clock on by a day without running a day of frames. The count of the new
        // day begins at 0.
        stage.Host.Start += TimeSpan.FromDays(1);
        stage.RunFrame();
        Assert.Equal(0, Logic.tapsToSkip.GetDailyTapToSkips());
    }

    /// <summary>
    /// Relies on "--last-pair": a single click on the top card of the first tableau has to be
    /// enough to win.
    /// </summary>
    static void TakeLastPair() => Logic.HandleCardClicked(Logic.playfield.tableaus[0].GetTopCard()!);

    static void PressButtons()
    {
        foreach (var button in (ReadOnlySpan<KTRToolbarButtons>)[KTRToolbarButtons.Play, KTRToolbarButtons.Settings, KTRToolbarButtons.Help, KTRToolbarButtons.Goals])
            UIManager.instance.toolBar.currentlyDisplayedElement.GetToolbarButton(button)!.OnPointerClick(new());
    }
}
