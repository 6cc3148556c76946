using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The screens that stand for all events.
public partial class KTREventsHubManager
{
    public KTREventsHubController? eventsHubController { get; private set; }

    static UIManager Screens => UIManager.instance;

    public bool IsEventsHubDisplayed() => eventsHubController.Exists() && Screens.IsViewDisplayed(eventsHubController);

    /// <param name="closed">When the player closes it.</param>
    public void ShowEventsHub(bool instantly = false, Action? closed = null)
    {
        if (IsEventsHubDisplayed()) return;

        // One that is on its way out is not the one to come back.
        var hub = eventsHubController = Screens.InstantiateMultiLayoutUI<KTREventsHubController>();
        hub.closed = closed;
        hub.UpdateEvents();
        KTRCoreAudioHooks.instance.eventHubOpen.Play();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_HUB_SHOWN);
        Screens.ShowView(hub, addTweenIfMissing: !instantly, playDefaultSound: false);
    }

    /// <param name="animated">Otherwise it makes room at once for what comes in its place.</param>
    public void DismissEventsHub(bool animated = true)
    {
        if (!IsEventsHubDisplayed()) return;

        if (!animated) Screens.SoftenCut();
        Screens.DismissView(eventsHubController!, addTweenIfMissing: animated, playDefaultSound: false);
    }

    /// <summary>Each manager acts on its own events.</summary>
    internal void HandleEventSelected(KTRIEventInstance instance) => RunActionOnAllEventManagers(manager => manager.HandleEventSelected(instance));

    /// <summary>A player who has nothing on the table is asked what to play.</summary>
    internal void HandleEventsHubClosed()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_HUB_CLOSED);
        if (!Logic.IsGameInProgress() && !Screens.IsShowingUI<KTRResultsController>()) Screens.ShowPlayMenu();
    }
}
