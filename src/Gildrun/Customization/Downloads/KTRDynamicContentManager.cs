using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Online;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>
/// Offers backgrounds of a server. What the server names is read at the next start, when the small pictures are here. Without
/// the parameter that names the server, nobody is asked.
/// </summary>
public sealed partial class KTRDynamicContentManager : KTRSingletonManagerBehaviour<KTRDynamicContentManager>
{
    const string dlcDirectoryName = "dlc";
    const string dlcImageCacheDirectoryName = "images";

    readonly List<KTRDynamicContentBackgroundDefinition> downloadingItems = [];

    /// <summary>All files that it may have on the disk.</summary>
    public static string[] KeptFiles => [localManifestFilepath, .. instance.dlcImageCache.Files];

    internal KTRWebImageCache dlcImageCache { get; private set; } = null!;

    static string FolderPath => Path.Combine(KTRUtil.GetPersistentDataPath(), dlcDirectoryName);

    public override void DoFirstUpdate() => KTRAdManager.instance.RegisterOnAdParamsReadyCB(TakeAdParams);

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        for (var i = downloadingItems.Count - 1; i >= 0; i--)
        {
            var background = downloadingItems[i];
            background.DoUpdate(timeVals);
            if (background.isDownloading) continue;

            downloadingItems.RemoveAt(i);
            if (background.needsMainAssetDownload) TellOfFailure(background);
        }
    }

    /// <summary>Fetches the large picture of a background. How far it is, and its end, are told by the background.</summary>
    public void StartDownload(KTRIDownloadableDefinition argResDef)
    {
        if (!KTRUtil.IsInternetAvailable())
        {
            KTRUIManager.instance.ShowNetworkNotAvailableMessageBox();
            return;
        }
        if (argResDef is not KTRDynamicContentBackgroundDefinition background) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.BACKGROUND_DOWNLOADED, new Dictionary<string, string>
        {
            [KTRAnalyticsKeys.BACKGROUND_DOWNLOADED_ID] = $"{background.UniqueId}",
            [KTRAnalyticsKeys.BACKGROUND_DOWNLOAD_NUMBER] = $"{numberOfInitiatedDownloads}",
        });
        background.DownloadMainAsset();
        downloadingItems.Add(background);
        numberOfInitiatedDownloads++;
        downloadedBgIds.Add(background.UniqueId);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        dlcImageCache = new(Path.Combine(FolderPath, dlcImageCacheDirectoryName));
    }

    static void TellOfFailure(KTRDynamicContentBackgroundDefinition background)
    {
        background.onDownloadProgress.Trigger(1);
        // A player who has left the picker can try again there. And when the connection is lost, several fail at once.
        if (!KTRUIManager.instance.IsShowingUI<KTRCustomizePickerController>() || KTRUIManager.instance.IsShowingUI<KTRMessageBoxController>()) return;

        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.CUSTOMIZATION_DOWNLOAD_FAILED_TITLE)
            .SetMainText(LocKey.KTR.CUSTOMIZATION_DOWNLOAD_FAILED_BODY)
            .SetImage(MessageBoxImages.Warning)
            .SetButton2(LocKey.KTR.OK)
            .Show();
    }
}
