/*
 * Shows the download state of one look on a plate over its picture. Follow ties it to the look and
 * must come before anything else, since the other methods read that look; progress events then
 * move the bar until the state is read afresh.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>Says on a look whether its large picture is here, and how much of it has come.</summary>
public sealed class DownloadOverlay : Component
{
    // What is missing then is no more than a moment.
    const float AlmostAll = 0.99f;

    public Label lblDownloadStatus = null!;
    public Picture downloadIcon = null!;
    public KTRHorizontalFill downloadProgress = null!;

    KTRIDownloadableDefinition look = null!;

    public void Follow(KTRIDownloadableDefinition newLook)
    {
        look = newLook;
        look.onDownloadProgress.Subscribe(HandleDownloadProgressUpdate);
        UpdateUiForDownloadState();
    }

    /// <summary>
    /// Also called by the cell right after it starts a download, to swap the icon for the bar. A
    /// look that is here keeps the plate only while shouldShowTapToView holds.
    /// </summary>
    public void UpdateUiForDownloadState()
    {
        var isMissing = look.needsMainAssetDownload;
        Object.Active = isMissing || look.shouldShowTapToView;
        downloadIcon.Object.Active = isMissing && !look.isDownloading;
        downloadProgress.Object.Parent!.Active = isMissing && look.isDownloading;
        lblDownloadStatus.Text = KTRLocalization.Get(
            !isMissing ? LocKey.KTR.CUSTOMIZATION_TAP_TO_USE
            : look.isDownloading ? LocKey.KTR.CUSTOMIZATION_DOWNLOADING : LocKey.KTR.CUSTOMIZATION_TAP_TO_DOWNLOAD);
    }

    protected override void OnDestroyed() => look.onDownloadProgress.Unsubscribe(HandleDownloadProgressUpdate);

    void HandleDownloadProgressUpdate(float fraction)
    {
        // 0.4 just fills the bar to 0.4, while 0.995 reads the state again.
        if (fraction < AlmostAll) downloadProgress.FillAmount = fraction;
        else UpdateUiForDownloadState();
    }
}
