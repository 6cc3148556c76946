/*
 * Opens the events hub from a link, for which OnCreated registers this manager. The answer is
 * Cancel when events are unavailable or already on screen, Wait while some other screen is on top,
 * and Handle once the hub is shown.
 */
using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Events;

// A link leads to all events.
public partial class KTREventsHubManager : KTRILinkHandler
{
    public const string LinkKey = "events";

    public virtual LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        if (!IsFeatureAvailable() || IsEventsHubDisplayed()) return LinkStatus.Cancel;
        // Passes on any answer but Handle, so the checks below run just when a view may be opened.
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;
        if (Hud.GetTopmostUI() is KTRIEventsHubEventView) return LinkStatus.Cancel;
        // The play menu is no obstacle, since it is dismissed below.
        if (Hud.GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;

        Hud.DismissPlayMenu();
        ShowEventsHub();
        return LinkStatus.Handle;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KTRLinkManager.instance.RegisterScreenLink(this, LinkType.DeepLink, LinkKey);
    }
}
