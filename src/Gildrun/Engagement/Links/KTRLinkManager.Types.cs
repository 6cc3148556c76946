namespace Gildrun.Engagement;

public sealed partial class KTRLinkManager
{
    /// <summary>The moments in which a link can be served.</summary>
    [Flags]
    public enum HandlingContext
    {
        BeforeDoFirstUpdate = 1,
        InterruptStartupPrompts = 2,
        AfterStartupPrompts = 4,
        ViewDismissed = 8,
        LinkReceived = 16,
        DoFirstUpdateFinished = 32,
    }

    public enum LinkStatus { Wait, Handle, Cancel }

    public enum LinkType { DeepLink, Notification, Internal }

    /// <summary>By which way a link came; the names are reported.</summary>
    public enum DeeplinkOpenType { None, Application, AppsFlyer_Deferred_GCD, AppsFlyer_Deferred_UDL, AppsFlyer_Direct, GoogleAd, InstallReferrer }

    public enum LinkUsageLimit { Unlimited, OncePerSession }

    /// <summary>Which links a feature serves, and when.</summary>
    /// <param name="handledLink">The key that the link must hold, in lower case.</param>
    public sealed record LinkConfig(KTRILinkHandler linkHandler, LinkType type, string handledLink, HandlingContext handledContexts, LinkUsageLimit usageLimit);
}
