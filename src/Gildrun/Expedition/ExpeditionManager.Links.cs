/*
 * Opens the expedition map from a deep link, for which the manager registers itself on creation.
 */
using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Expedition;

public sealed partial class ExpeditionManager : KTRILinkHandler
{
    const string EXPEDITION_LINK_KEY = "adventure";

    public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;
        // The map is in front already, so the link is dropped.
        if (Hud.GetTopmostUI() is SagaMapMainHubController) return LinkStatus.Cancel;
        // Only the play menu, or no view at all, gives way to the map.
        if (Hud.GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;

        NavigateToSagaMap();
        return LinkStatus.Handle;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KTRLinkManager.instance.RegisterScreenLink(this, LinkType.DeepLink, EXPEDITION_LINK_KEY);
    }
}
