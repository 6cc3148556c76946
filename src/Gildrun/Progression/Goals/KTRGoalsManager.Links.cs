/*
 * Opens the goals screen when a goal reminder is clicked, once the screens on top allow it.
 */
using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Progression;

// A click on a reminder leads to the goals.
public sealed partial class KTRGoalsManager : KTRILinkHandler
{
    public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        var hud = UIManager.instance;
        // The checks come before anything is dismissed, so a link that waits or is cancelled
        // leaves the screen as it was.
        if (hud.GetTopmostUI() is KTRGoalsController) return LinkStatus.Cancel;
        if (hud.GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;

        hud.DismissPlayMenu();
        hud.ShowGoalsUI();
        return LinkStatus.Handle;
    }

    void ListenToLinks() => KTRLinkManager.instance.RegisterScreenLink(this, LinkType.Notification, NOTIFICATION_FLAG);
}
