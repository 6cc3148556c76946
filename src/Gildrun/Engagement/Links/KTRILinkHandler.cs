namespace Gildrun.Engagement;

/// <summary>A feature that serves links.</summary>
public interface KTRILinkHandler
{
    /// <summary>Serves the link, lets it wait for a better moment, or gives it up.</summary>
    KTRLinkManager.LinkStatus AttemptHandleLink(KTRLinkManager.PendingLink pendingLink, KTRLinkManager.HandlingContext context);
}
