using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Events;

// How the player gets to the event.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive> : KTRILinkHandler
{
    const string LinkEntryPoint = "DeepLink";

    /// <summary>Opens the event's own screen.</summary>
    /// <param name="entryPoint">Where the player came from, for the reports.</param>
    protected abstract void ShowEventView(string entryPoint);
    public abstract bool IsEventViewDisplayed();
    public virtual bool ShouldHidePlayfieldButton() => false;

    public void HandleEventSelected(KTRIEventInstance instance)
    {
        if (instance is not TEventInstance own) return;

        if (ShouldDismissEventsHubOnEventSelected(own)) KTREventsHubManager.instance.DismissEventsHub(animated: false);
        HandleEventSelectedTyped(own);
    }

    /// <summary>Where there is nothing to play, all events tell what comes.</summary>
    public void ShowEventViewOrHub(string entryPoint)
    {
        if (!KTREventsHubManager.IsFeatureAvailable()) return;

        UIManager.instance.DismissPlayMenu();
        if (!IsEventInProgress())
        {
            KTREventsHubManager.instance.ShowEventsHub();
            return;
        }
        KTREventsHubManager.instance.DismissEventsHub(animated: false);
        ShowEventView(entryPoint);
    }

    /// <summary>For the links for which an event has registered.</summary>
    public virtual LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        if (!IsFeatureAvailable() || IsEventViewDisplayed()) return LinkStatus.Cancel;
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;
        if (UIManager.instance.GetTopmostUI() is not (null or KTRPlayMenuController or KTREventsHubController)) return LinkStatus.Wait;

        ShowEventViewOrHub(LinkEntryPoint);
        return LinkStatus.Handle;
    }

    /// <summary>The player chose the event's card in the hub.</summary>
    protected abstract void HandleEventSelectedTyped(TEventInstance instance);
    protected virtual bool ShouldDismissEventsHubOnEventSelected(TEventInstance instance) => true;

    /// <summary>To be called when the player has finished an occurrence.</summary>
    protected static void HandleEventCompleted() => KTREventsHubManager.instance.OrNull()?.UpdatePlayfieldButton();

    /// <summary>The results of a deal must not lead on in an event that is over. True when they were there.</summary>
    protected static bool HandleExpiredEventResultScreen()
    {
        if (!UIManager.instance.IsShowingUI<KTRResultsController>()) return false;

        UIManager.instance.DismissResultsUI();
        return true;
    }
}
