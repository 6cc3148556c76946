/*
 * Checks how the loading indicator shares the screen with message boxes, and how the background
 * dummy of the loading screen fades out. Both tests act through KTRUIManager and let the stage's
 * clock run between the steps.
 */
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class LoadingTests : IDisposable
{
    readonly GameStage stage = new();

    static KTRUIManager Manager => KTRUIManager.instance;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// With 0 the message comes before the show delay of 0.2 seconds is over, so the indicator
    /// arrives later but must still go beneath it. With 0.4 the indicator is already there when the
    /// message comes.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    public void A_message_that_comes_while_something_loads_is_read_first(float loadsFor)
    {
        var operation = Manager.StartLoading(showDelay: 0.2f);
        stage.RunFor(loadsFor);
        var message = Manager.CreateMessageBox().SetButton1("OK");
        message.Show();
        stage.RunFor(0.5f);
        Assert.Same(message, Manager.GetTopDisplayedView());
        Assert.True(message.Object.ChildIndex > Manager.loadingIndicator.Object.ChildIndex);

        message.Dismiss();
        stage.RunFor(0.5f);
        Assert.Same(Manager.loadingIndicator, Manager.GetTopDisplayedView());

        Manager.StopLoading(operation);
        // No frame runs after StopLoading, so the indicator must stop counting as displayed at
        // once.
        Assert.False(Manager.IsViewDisplayed());
    }

    [Fact]
    public void The_stand_in_of_the_loading_screen_fades_before_it_reports_that_it_has_gone()
    {
        var isGone = false;
        Manager.ShowLoadingScreenBackgroundDummy();
        Manager.DismissLoadingScreenBackgroundDummy(dismissImmediately: false, () => isGone = true);
        stage.RunFor(0.3f);
        // At 0.3 seconds the fade is still under way; at 0.8 the dummy is gone and the callback
        // has run.
        Assert.Equal((true, false), (Manager.IsLoadingScreenBackgroundDummyVisible(), isGone));

        stage.RunFor(0.5f);
        Assert.Equal((false, true), (Manager.IsLoadingScreenBackgroundDummyVisible(), isGone));
    }
}
