using System.Text.RegularExpressions;
using Gildrun.Engagement;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Core;

// Anyone can write a link. Those of this class lead into tests, or give back what a player has lost, if support has signed them.
public abstract partial class KTRGameManagerBase : KTRILinkHandler
{
    const string CampaignKey = "c";

    // Shared with whoever writes the links.
    const string MULTI_RESTORE_DATA_MD5_SALT = "q7Tz0vLw4KmXe9R";
    const string MULTI_RESTORE_DATA_REGEX_FORMAT = @"(\w{1,}):(\d+)";

    // Came before all was loaded.
    readonly Dictionary<string, (string Value, string Hash)> pendingRestores = [];

    /// <summary>Takes what a link gives back, and its hash, which the feature compares.</summary>
    readonly KTRAndroidInstallReferrer installReferrer = new();

    protected delegate void Restore(string value, string hash);

    /// <summary>What links can give back, by its key; the hash has the same one and an "h" behind it. A game adds its features.</summary>
    protected virtual IEnumerable<(string Key, Restore Restore)> Restores => [("mrst", AttemptMultiRestoreFromUrl)];

    /// <summary>A player who comes by a campaign counts for it in the first run.</summary>
    public virtual LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context) =>
        isFreshInstall && pendingLink.handledKey == CampaignKey ? LinkStatus.Handle : LinkStatus.Wait;

    public void OnDeepLinkActivated(string link) => LaunchUrl(Uri.UnescapeDataString(link));

    public static bool IsValidLaunchUrl(string argUrl) => Regex.IsMatch(argUrl, "^[a-zA-Z0-9].*://(launch|parameters)");

    protected virtual void LaunchUrl(string launchUrl)
    {
        if (!IsValidLaunchUrl(launchUrl)) return;

        if (Find("abtest", "abbucket") is var (test, bucket)) KTRABTestManager.instance.HandleLaunchUrl(test, bucket);
        foreach (var (key, _) in Restores)
            if (Find(key, key + "h") is { } pair) pendingRestores[key] = pair;
        if (isInitialized) AttemptPendingRestore();

        (string, string)? Find(string key, string second) =>
            KTRUtil.GetUrlParamByName(key, launchUrl) is { Length: > 0 } value && KTRUtil.GetUrlParamByName(second, launchUrl) is { Length: > 0 } other
                ? (value, other)
                : null;
    }

    /// <summary>Hands out the numbers of several features by their keys; true when one of them took any.</summary>
    protected virtual bool AttemptMultiRestore(IReadOnlyDictionary<string, string> argParamters) => false;

    void AttemptPendingRestore()
    {
        if (pendingRestores.Count == 0) return;

        foreach (var (key, restore) in Restores)
        {
            // One that fails must not cost the others theirs, nor the player the start.
            if (pendingRestores.Remove(key, out var pair)) ((Action)(() => restore(pair.Value, pair.Hash))).InvokeNullCheck();
        }
        SaveSoon();
    }

    void AttemptMultiRestoreFromUrl(string argRestoreParam, string argRestoreHash)
    {
        // Some programs encode a link that is encoded already.
        if (!argRestoreParam.Contains('|') && argRestoreParam.Contains("%7C")) argRestoreParam = Uri.UnescapeDataString(argRestoreParam);
        if (!KTRUtil.IsSigned(argRestoreParam, argRestoreHash, MULTI_RESTORE_DATA_MD5_SALT, "Data restore hash code does not match. Restore data = {0}, restore hash = {1}.")) return;

        var numbers = new Dictionary<string, string>();
        foreach (Match pair in Regex.Matches(argRestoreParam, MULTI_RESTORE_DATA_REGEX_FORMAT))
            if (!numbers.TryAdd(pair.Groups[1].Value, pair.Groups[2].Value))
                KTRLogger.LogError("Multi restore link contained multiple parameters with key " + pair.Groups[1].Value);
        AttemptMultiRestore(numbers);
    }

    void TakeLaunchLink()
    {
        var links = KTRLinkManager.instance;
        links.RegisterLinkHandler(
            this, LinkType.DeepLink, CampaignKey, HandlingContext.LinkReceived | HandlingContext.DoFirstUpdateFinished, LinkUsageLimit.OncePerSession);
        if (KTRUtil.GetLaunchUrl() is { } link) links.OnDeepLinkReceived(link);
        installReferrer.WaitForInstallReferrerData(static referrer =>
        {
            if (referrer == "") return;

            KTRLinkManager.instance.currentDeeplinkOpenType = DeeplinkOpenType.InstallReferrer;
            KTRLinkManager.instance.OnDeepLinkReceived(referrer);
        });
        links.OnFirstUpdateFinished();
        AttemptPendingRestore();
    }

    /// <summary>Those that the player followed since the last frame.</summary>
    void TakeLaterLinks()
    {
        while (LaterLinks.TryTake(out var link))
        {
            OnDeepLinkActivated(link);
            KTRLinkManager.instance.OnDeepLinkReceived(link);
        }
    }
}
