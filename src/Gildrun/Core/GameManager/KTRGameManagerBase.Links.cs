using Gildrun.Engagement;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase : KTRILinkHandler
{
    const string CampaignKey = "c";

    /// <summary>Who comes by a campaign counts for it in the first run.</summary>
    public virtual LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context) =>
        isFreshInstall && pendingLink.handledKey == CampaignKey ? LinkStatus.Handle : LinkStatus.Wait;

    void TakeLaunchLink()
    {
        var links = KTRLinkManager.instance;
        links.RegisterLinkHandler(
            this, LinkType.DeepLink, CampaignKey, HandlingContext.LinkReceived | HandlingContext.DoFirstUpdateFinished, LinkUsageLimit.OncePerSession);
        if (KTRUtil.GetLaunchUrl() is { } link) links.OnDeepLinkReceived(link);
        links.OnFirstUpdateFinished();
    }
}
