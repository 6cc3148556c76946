using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>
/// Brings what is asked from outside, by a reminder or by another feature to the feature that can serve it, now or when the
/// moment is right.
/// </summary>
public sealed partial class KTRLinkManager : KTRSingletonBehaviour<KTRLinkManager>
{
    public const string LAUNCH_URL_KEY = "link";

    // The first one that a link holds tells where it comes from.
    static readonly string[] sourceKeys = ["source", "pid", "media_source"];

    /// <summary>Keys that the start itself reads from a link.</summary>
    static readonly HashSet<string> reservedKeys =
    [
        .. sourceKeys, "abtest", "abbucket", "dccr", "dccrh", "prgrst", "prgrsth", "pzlr", "pzlrh", "lrst", "lrsth", "brst", "brsth", "urwd", "urwdh",
    ];

    readonly Dictionary<string, LinkConfig> linkHandlers = [];
    readonly List<PendingLink> pendingLinks = [];

    // Links that count once in a run, and were served or given up.
    readonly HashSet<(string, string?)> processedLinks = [];
    bool hasFirstUpdateFinished;
    bool handlingLink;

    /// <summary>How the next links come.</summary>
    public DeeplinkOpenType currentDeeplinkOpenType { get; set; } = DeeplinkOpenType.Application;

    /// <summary>To be called when a feature is created: links that came before are not for it.</summary>
    public void RegisterLinkHandler(KTRILinkHandler handler, LinkType type, string handledLink, HandlingContext contexts, LinkUsageLimit usageLimit)
    {
        var key = handledLink.ToLowerInvariant();
        var fault = key == "" ? "names no link"
            : contexts == 0 ? "names no moment"
            : reservedKeys.Contains(key) ? "wants what the start itself reads"
            : linkHandlers.ContainsKey(key) ? "comes second"
            : null;
        if (fault is not null)
        {
            KTRLogger.LogErrorFormat("{0} gets no links \"{1}\": it {2}", handler, key, fault);
            return;
        }
        if (hasFirstUpdateFinished) KTRLogger.LogErrorFormat("{0} comes too late for a link \"{1}\" that started the game", handler, key);
        linkHandlers[key] = new(handler, type, key, contexts, usageLimit);
    }

    /// <summary>For links to a screen, which opens as soon as it can. Who clicks on a reminder is asked nothing before.</summary>
    public void RegisterScreenLink(KTRILinkHandler handler, LinkType type, string handledLink) => RegisterLinkHandler(handler, type, handledLink,
        (type == LinkType.Notification ? HandlingContext.InterruptStartupPrompts : HandlingContext.AfterStartupPrompts)
            | HandlingContext.ViewDismissed | HandlingContext.LinkReceived, LinkUsageLimit.Unlimited);

    /// <summary>Takes a link from outside; true when it is new to a feature.</summary>
    public bool OnDeepLinkReceived(string link)
    {
        var query = ParseUrlQueryString(link);
        query[LAUNCH_URL_KEY] = link;
        return OnDeepLinkReceived(query);
    }

    public bool OnDeepLinkReceived(IReadOnlyDictionary<string, object?> parameters)
    {
        var query = GetCaseInsensitiveDictionary(parameters);
        KTRAnalyticsManager.instance.LogEvent(
            AnalyticsServices.TreasureData, KTRAnalyticsKeys.DL_OPEN, CreateAnalyticsParameters(query, currentDeeplinkOpenType));
        var isNew = false;
        foreach (var config in linkHandlers.Values)
            if (query.ContainsKey(config.handledLink)) isNew |= TryAddPendingLink(new(config, query, currentDeeplinkOpenType));
        if (isNew) OnLinkReady();
        return isNew;
    }

    /// <summary>Takes what a reminder carries that the player clicked.</summary>
    public bool OnNotificationReceived(IReadOnlyDictionary<string, object?> data) => AddAll(LinkType.Notification, data);

    /// <summary>One feature asks another.</summary>
    public bool TriggerInternalLink(string key, object? value, IReadOnlyDictionary<string, object?>? extraParameters = null)
    {
        var query = new Dictionary<string, object?>(extraParameters ?? new Dictionary<string, object?>()) { [key] = value };
        return AddAll(LinkType.Internal, query);
    }

    public bool IsLinkPending(string key, string? value) => pendingLinks.Exists(link => link.Identity == (key.ToLowerInvariant(), value));

    public void OnFirstUpdateFinished()
    {
        AttemptHandleLink(HandlingContext.DoFirstUpdateFinished);
        hasFirstUpdateFinished = true;
    }

    public void OnViewDismissed() => AttemptHandleLink(HandlingContext.ViewDismissed);

    /// <summary>Offers all waiting links for which this is the moment; true when one was served.</summary>
    public bool AttemptHandleLink(HandlingContext context)
    {
        if (handlingLink) return false;

        handlingLink = true;
        var isAnyHandled = false;
        var over = new Stack<int>();
        // Features may add links meanwhile, which get their turn at once.
        for (var i = 0; i < pendingLinks.Count; i++)
        {
            var link = pendingLinks[i];
            if ((link.linkConfig.handledContexts & context) == 0) continue;

            var status = Offer(link, context);
            if (status == LinkStatus.Wait) continue;

            over.Push(i);
            isAnyHandled |= status == LinkStatus.Handle;
            if (link.linkConfig.usageLimit == LinkUsageLimit.OncePerSession) processedLinks.Add(link.Identity);
        }
        foreach (var index in over) pendingLinks.RemoveAt(index);
        handlingLink = false;
        return isAnyHandled;
    }

    /// <summary>Reads what stands behind the "?" of a link, or a text that is nothing else.</summary>
    public static Dictionary<string, object?> ParseUrlQueryString(string link)
    {
        var query = new Dictionary<string, object?>();
        var text = Uri.TryCreate(link, UriKind.Absolute, out var uri) && uri.Query.Length > 1 ? uri.Query[1..] : link;
        foreach (var piece in text.Split('&'))
        {
            if (piece.Split('=') is not [{ Length: > 0 } key, .. var values]) continue;

            if (values is []) query[Uri.UnescapeDataString(key).ToLowerInvariant()] = "";
            else if (values is [{ Length: > 0 } value]) query[Uri.UnescapeDataString(key).ToLowerInvariant()] = Uri.UnescapeDataString(value);
        }
        return query;
    }

    static Dictionary<string, object?> GetCaseInsensitiveDictionary(IReadOnlyDictionary<string, object?> parameters) =>
        parameters.ToDictionary(static entry => entry.Key.ToLowerInvariant(), static entry => entry.Value);

    static LinkStatus Offer(PendingLink link, HandlingContext context)
    {
        var status = LinkStatus.Cancel;
        try
        {
            status = link.linkConfig.linkHandler.AttemptHandleLink(link, context);
        }
        catch (Exception exception)
        {
            KTRLogger.LogException(exception);
        }
        if (status == LinkStatus.Handle) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.DL_SUCCESS, link.GetAnalyticsParameters());
        return status;
    }

    bool AddAll(LinkType type, IReadOnlyDictionary<string, object?> parameters)
    {
        var query = GetCaseInsensitiveDictionary(parameters);
        var count = pendingLinks.Count;
        foreach (var config in linkHandlers.Values)
            if (config.type == type && query.ContainsKey(config.handledLink)) pendingLinks.Add(new(config, query, DeeplinkOpenType.Application));
        if (pendingLinks.Count == count) return false;

        OnLinkReady();
        return true;
    }

    /// <summary>Of two that ask the same, the one that says more stays.</summary>
    bool TryAddPendingLink(PendingLink link)
    {
        if (link.linkConfig.usageLimit == LinkUsageLimit.OncePerSession && processedLinks.Contains(link.Identity)) return false;

        var same = pendingLinks.FindIndex(other => other.Identity == link.Identity);
        if (same < 0) pendingLinks.Add(link);
        else if (link.queryParameters.Count > pendingLinks[same].queryParameters.Count) pendingLinks[same] = link;
        return same < 0;
    }

    void OnLinkReady()
    {
        if (hasFirstUpdateFinished) KTRTimerManager.instance.StartFrameTimer(1, _ => AttemptHandleLink(HandlingContext.LinkReceived));
        else AttemptHandleLink(HandlingContext.BeforeDoFirstUpdate);
    }
}
