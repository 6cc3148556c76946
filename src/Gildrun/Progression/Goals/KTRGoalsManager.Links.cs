using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Progression;

// A click on a reminder leads to the goals.
public sealed partial class KTRGoalsManager : KTRILinkHandler
{
    public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        var ui = UIManager.instance;
        if (ui.GetTopmostUI() is KTRGoalsController) return LinkStatus.Cancel;
        if (ui.GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;

        ui.DismissPlayMenu();
        ui.ShowGoalsUI();
        return LinkStatus.Handle;
    }

    void ListenToLinks() => KTRLinkManager.instance.RegisterScreenLink(this, LinkType.Notification, NOTIFICATION_FLAG);
}
