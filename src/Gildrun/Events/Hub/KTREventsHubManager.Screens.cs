using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The screens that stand for all events.
public partial class KTREventsHubManager
{
    public KTREventsHubController? eventsHubController { get; private set; }

    static UIManager Hud => UIManager.instance;

    public bool IsEventsHubDisplayed() => eventsHubController.Exists() && Hud.IsViewDisplayed(eventsHubController);

    /// <param name="closed">When the player closes it.</param>
    public void ShowEventsHub(bool instantly = false, Action? closed = null)
    {
        if (IsEventsHubDisplayed()) return;

        // One that is on its way out is not the one to come back.
        var hub = eventsHubController = Hud.InstantiateMultiLayoutUI<KTREventsHubController>();
        hub.closed = closed;
        hub.UpdateEvents();
        KTRCoreAudioHooks.instance.eventHubOpen.Play();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_HUB_SHOWN);
        Hud.ShowView(hub, addTweenIfMissing: !instantly, playDefaultSound: false);
    }

    /// <param name="animated">Otherwise it makes room at once for what comes in its place.</param>
    public void DismissEventsHub(bool animated = true)
    {
        if (!IsEventsHubDisplayed()) return;

        if (!animated) Hud.SoftenCut();
        Hud.DismissView(eventsHubController!, addTweenIfMissing: animated, playDefaultSound: false);
    }

    /// <summary>Each manager acts on its own events.</summary>
    internal void HandleEventSelected(KTRIEventInstance instance) => RunActionOnAllEventManagers(manager => manager.HandleEventSelected(instance));

    /// <summary>A player who has nothing on the table is asked what to play.</summary>
    internal void HandleEventsHubClosed()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_HUB_CLOSED);
        if (!Logic.IsGameInProgress() && !Hud.IsShowingUI<KTRResultsController>()) Hud.ShowPlayMenu();
    }
}
