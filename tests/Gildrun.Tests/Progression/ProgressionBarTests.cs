using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Tests.Progression;

public sealed class ProgressionBarTests : IDisposable
{
    readonly GameStage stage = new();

    static KTRProgressionController Bar => UIManager.instance.progressionBarController;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Experience_fills_the_bar_level_after_level_and_that_is_told_once(bool isOriginLost)
    {
        var origin = SceneObject.ForInterface("Origin", UIManager.instance.uiRoot.Object);
        KTRProgressionManager.instance.AddExpToPlayer(470, doQueueDelta: true, allowUpdateNewTitleList: false);
        var (shown, told) = (new List<string>(), 0);

        Bar.ShowProgressionUI(argIsInteractable: false, () => Bar.StartProgressionAnimation(origin.Transform, 470, () => told++));
        if (isOriginLost) origin.Destroy();
        for (var i = 0; i < 100; i++)
        {
            stage.RunFrame();
            if (shown.LastOrDefault() != Bar.currentlyDisplayedElement.barLvlLabel.Text) shown.Add(Bar.currentlyDisplayedElement.barLvlLabel.Text);
        }

        Assert.Equal(["Level 1", "Level 2", "Level 3"], shown);
        Assert.Equal("20 / 300", Bar.currentlyDisplayedElement.barXPLabel.Text);
        Assert.Equal((1, false), (told, Bar.isAnimating));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(25, 2)]
    [InlineData(35, 4)]
    [InlineData(250, 20)]
    public void More_experience_brings_more_coins(uint experience, int coins) =>
        Assert.Equal(coins, Bar.currentlyDisplayedElement.experienceParticles.CountFor(experience));

    public void Dispose() => stage.Dispose();
}
