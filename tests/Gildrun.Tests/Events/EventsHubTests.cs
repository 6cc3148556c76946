using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Trial;

namespace Gildrun.Tests.Events;

public sealed class EventsHubTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--show", "event", "--deal", "77"]);

    static KTREventsHubManager Hub => KTREventsHubManager.instance;
    static UIManager Screens => UIManager.instance;

    [Fact]
    public void The_button_is_there_while_an_event_can_be_played()
    {
        Assert.False(IsButtonShown());
        Hub.RemoveEventLockoutForNewUsers();
        Assert.True(IsButtonShown());

        GameManager.instance.gameSettings.eventsEnabled = false;
        Assert.False(IsButtonShown());
        GameManager.instance.gameSettings.eventsEnabled = true;
        stage.Host.Start += TimeSpan.FromMinutes(4);
        stage.RunFor(1.2f);
        Assert.False(IsButtonShown());

        stage.Host.Start += TimeSpan.FromMinutes(1);
        stage.RunFor(1.2f);
        Assert.True(IsButtonShown());
        TrialEventManager.instance.activeEvent!.SetEventProgress(3);
        Assert.False(IsButtonShown());
    }

    [Fact]
    public void The_hub_comes_back_however_soon_it_is_wanted_again()
    {
        stage.RunFor(1);
        for (var i = 0; i < 10; i++)
        {
            Screens.OnAndroidBackButtonPressed();
            Assert.False(Hub.IsEventsHubDisplayed());
            Hub.ShowEventsHub();
            stage.RunFor(i * 0.05f);
            Assert.True(Hub.IsEventsHubDisplayed());
            stage.RunFor(0.3f);
        }
        Assert.Single(Screens.uiRoot.Object.AllInChildren<KTREventsHubController>());
    }

    public void Dispose() => stage.Dispose();

    bool IsButtonShown()
    {
        stage.RunFrame();
        return Screens.eventsPlayfieldButton!.IsButtonVisible;
    }
}
