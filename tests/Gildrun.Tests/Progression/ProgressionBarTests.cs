/*
 * Drives the progression bar, its list of titles and the level-up dialog through the real
 * interface, frame by frame. Experience is given to the manager first, then the bar is shown and
 * told to animate, and the tests read the labels as they change. Callbacks are counted, because
 * other steps wait for them and must hear exactly once.
 */
using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Tests.Progression;

public sealed class ProgressionBarTests : IDisposable
{
    readonly GameStage stage = new();

    static KTRProgressionController Bar => UIManager.instance.progressionBarController;

    /// <summary>
    /// Collected afresh from the scene at each read, so it shows the rows as they are after the
    /// last click.
    /// </summary>
    static IReadOnlyList<KTRTitleScrollListCell> Rows => [.. Bar.Object.AllInChildren<KTRTitleScrollListCell>()];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Experience_fills_the_bar_level_after_level_and_that_is_told_once(bool isOriginLost)
    {
        var origin = SceneObject.ForInterface("Origin", UIManager.instance.uiRoot.Object);
        KTRProgressionManager.instance.AddExpToPlayer(470, doQueueDelta: true, allowUpdateNewTitleList: false);
        var (shown, told) = (new List<string>(), 0);

        Bar.ShowProgressionUI(argIsInteractable: false, () => Bar.StartProgressionAnimation(origin.Transform, 470, () => told++));
        // The coins start from this object. If it vanishes before the first frame, the bar must
        // still fill and call back.
        if (isOriginLost) origin.Destroy();
        for (var i = 0; i < 100; i++)
        {
            stage.RunFrame();
            // Notes the label only when it changes, so a skipped level or a step back would show
            // up in the list.
            if (shown.LastOrDefault() != Bar.currentlyDisplayedElement.barLvlLabel.Text) shown.Add(Bar.currentlyDisplayedElement.barLvlLabel.Text);
        }

        Assert.Equal(["Level 1", "Level 2", "Level 3"], shown);
        Assert.Equal("20 / 300", Bar.currentlyDisplayedElement.barXPLabel.Text);
        Assert.Equal((1, false), (told, Bar.isAnimating));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_waits_for_the_bar_to_leave_is_always_told(bool isThere)
    {
        var told = 0;
        if (isThere) Bar.ShowProgressionUI(argIsInteractable: false);
        // With no bar on screen there is nothing to fade out, yet the callback must still come.
        Bar.HideProgressionUI(() => told++);
        stage.RunFor(1);

        Assert.Equal(1, told);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(25, 2)]
    [InlineData(35, 4)]
    [InlineData(250, 20)]
    public void More_experience_brings_more_coins(uint experience, int coins) =>
        Assert.Equal(coins, Bar.currentlyDisplayedElement.experienceParticles.CountFor(experience));

    [Fact]
    public void Players_choose_among_earned_titles_and_see_the_next_one_as_a_riddle()
    {
        // 230 reaches level 2, which gives two titles. The third row hides the letters of the next
        // one, keeps the gap between its words and cannot be clicked.
        KTRProgressionManager.instance.AddExpToPlayer(230, doQueueDelta: false, allowUpdateNewTitleList: true);
        Bar.ShowProgressionUI(argIsInteractable: true);
        Bar.currentlyDisplayedElement.titlesButton.Clicked.Invoke();
        stage.RunFrame();
        Assert.Equal(["New apprentice", "Floor sweeper", "•••• •••••••"], Rows.Select(static row => row.buttonCell.label.Text));
        Assert.Equal([true, true, false], Rows.Select(static row => row.buttonCell.Interactable));

        Rows[0].buttonCell.Clicked.Invoke();
        Assert.Equal("New apprentice", Bar.currentlyDisplayedElement.textCurrentTitle.Text);
        Assert.Equal([true, false, false], Rows.Select(static row => row.selectedCheck.Object.Active));

        // Back closes the list of titles, so HideTitlesView finds nothing left to hide and returns
        // false.
        Assert.True(UIManager.instance.OnAndroidBackButtonPressed());
        Assert.False(Bar.HideTitlesView());
    }

    [Fact]
    public void A_new_level_is_announced_until_the_player_goes_on()
    {
        var told = 0;
        UIManager.instance.ShowLevelUpDialog(2, rewardText: null, () => told++);
        stage.RunFor(1);

        // The second press arrives while the dialog is already leaving and must not call back
        // again.
        for (var i = 0; i < 2; i++) UIManager.instance.levelUpController.HandleBackButtonPressed();
        stage.RunFor(1);

        Assert.Equal(1, told);
        Assert.False(UIManager.instance.IsLevelUpViewShowing());
    }

    public void Dispose() => stage.Dispose();
}
