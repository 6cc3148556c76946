/*
 * Follows the rules shown to a new player: when they open by themselves, when they may be closed,
 * and what happens if the game ends before they are read. Later starts are further stages with
 * isNewPlayer set to false, which carry on from what the earlier ones stored.
 */
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Screens;

public sealed class HelpTests : IDisposable
{
    readonly GameStage stage = new(isNewPlayer: true);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_new_player_sees_all_rules_after_the_first_deal_and_only_then()
    {
        stage.FinishDeal();
        UIManager.instance.ShowPlayMenu();
        // The help is due but not up yet, and the play menu asked for meanwhile must not get in
        // before it.
        Assert.False(UIManager.instance.IsViewDisplayed());

        stage.RunFor(0.8f);
        var help = UIManager.instance.GetShowingUI<FTUEHelpController>()!;
        UIManager.instance.OnAndroidBackButtonPressed();
        // Not all pages have been seen, so the back button must not close the help.
        Assert.True(UIManager.instance.IsViewDisplayed(help));

        for (var page = 1; page < help.GetPageCount(); page++)
        {
            help.currentlyDisplayedElement.nextButton.Clicked.Invoke();
            stage.RunFor(0.5f);
        }
        // Back on the first page, the button works now: what counts is that all pages were seen,
        // not which one is open.
        help.ShowPage(0);
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        Assert.False(UIManager.instance.IsViewDisplayed());

        GameManager.instance.gameLogic.DealNextGame();
        stage.FinishDeal();
        stage.RunFor(0.8f);
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void The_rules_come_again_at_the_next_start_until_they_are_read_and_news_wait_for_that()
    {
        stage.FinishDeal();
        // News of a version that came meanwhile.
        KTRDailyStreakManager.instance.shouldShowDailyStreakNewFeaturePopup = true;
        stage.RunFor(1.5f);
        // The first stage never closed the help, so this start has to show it again, on top of the
        // waiting news.
        using var next = new GameStage(isNewPlayer: false);
        next.RunFor(0.8f);
        var help = (FTUEHelpController)UIManager.instance.GetTopmostUI()!;
        help.ShowPage(help.GetPageCount() - 1);
        help.currentlyDisplayedElement.doneButton.Clicked.Invoke();
        next.RunFor(1.5f);

        // The first days belong to the game itself.
        using var last = new GameStage(next.Host.UtcNow.AddDays(2), 1280, 800);
        last.RunFor(0.8f);
        Assert.False(UIManager.instance.IsShowingUI<FTUEHelpController>());
        // The rules are read and two days have passed, so the news finally appears.
        Assert.True(UIManager.instance.IsShowingUI<KTRMessageBoxController>());
    }
}
