using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.CardGame;

/// <summary>A background that a server offers. Its small picture comes with the offer, the large one when the player wants it.</summary>
public sealed partial class KTRDynamicContentBackgroundDefinition : KTRBackgroundDefinition, KTRIDownloadableDefinition
{
    const float DL_PROGRESS_GRANULARITY = 0.1f;
    const int DL_TIMEOUT_MAX_DUR_SECS = 300;

    // In seconds. What takes less would only flicker.
    const double DL_MIN_DURATION = 2;

    readonly KTRWebImageCache imageCache;
    WebRequest? downloader;
    float lastUpdateDownloadProgress;
    double timeDownloadStarted;

    KTRDynamicContentBackgroundDefinition(KTRWebImageCache imageCache) => this.imageCache = imageCache;

    public bool needsMainAssetDownload => !imageCache.IsImageCached(resourceName);
    public bool isDownloading => downloader is not null;
    public bool shouldShowTapToView { get; private set; }
    public KTREvent<float> onDownloadProgress { get; } = new();

    /// <summary>Offered only with its small picture.</summary>
    public override bool IsActive => base.IsActive && thumbnailDownloaded;
    public override bool IsMissing => needsMainAssetDownload;

    /// <summary>The address of the small picture.</summary>
    string miniAsset { get; init; } = "";

    bool thumbnailDownloaded
    {
        get
        {
            if (imageCache.IsImageCached(miniAsset)) return true;

            // For the next time that somebody asks.
            imageCache.CacheImage(miniAsset);
            return false;
        }
    }

    /// <summary>Null when the description makes no sense. Asks for the small picture.</summary>
    public static KTRDynamicContentBackgroundDefinition? CreateFromJson(KTRDynamicContentJsonBg json, KTRWebImageCache imageCache)
    {
        // 0 is the background that must always be there, and those below it have meanings of their own.
        if (json is not { uniqueId: > 0, mainAsset.asset1x: { Length: > 0 } mainAsset }
            || json is not { cropPortrait: { IsSound: true } portraitCrop, cropLandscape: { IsSound: true } landscapeCrop }
            || Named<BgScaleMode>(json.scaleMode) is not { } scaleMode
            || Named<BgRotationMode>(json.rotationMode) is not { } rotationMode
            || Named<BgPortraitCropMode>(json.portraitCropMode) is not { } horizontalJustification
            || Named<BgLandscapeCropMode>(json.landscapeCropMode) is not { } verticalJustification) return null;

        if (json.thumbnailImage != "") imageCache.CacheImage(json.thumbnailImage);
        return new(imageCache)
        {
            name = json.name, UniqueId = json.uniqueId, DisplayOrder = json.displayOrder, IsActive = json.isActive,
            resourceName = mainAsset, miniAsset = json.thumbnailImage,
            scaleMode = scaleMode, rotationMode = rotationMode,
            horizontalJustification = horizontalJustification, verticalJustification = verticalJustification,
            portraitCrop = portraitCrop, landscapeCrop = landscapeCrop,
        };
    }

    public void DownloadMainAsset()
    {
        (lastUpdateDownloadProgress, timeDownloadStarted) = (0, Clock.RealTime);
        downloader = imageCache.CacheImage(resourceName, DL_TIMEOUT_MAX_DUR_SECS);
    }

    /// <summary>To be called in every frame while it is downloading.</summary>
    public void DoUpdate(KTRTimeVals timeVals)
    {
        if (downloader is null) return;

        if (downloader.IsDone && needsMainAssetDownload)
        {
            downloader = null;
            return;
        }
        // Not every server says how much there is to come, and the last piece is not yet a picture in its place.
        var received = downloader.IsDone ? 1 : MathF.Min(downloader.Progress, 0.99f);
        var progress = MathF.Min(received, (float)((Clock.RealTime - timeDownloadStarted) / DL_MIN_DURATION));
        if (progress >= 1) FinishDownload();
        else if (progress > lastUpdateDownloadProgress + DL_PROGRESS_GRANULARITY) onDownloadProgress.Trigger(lastUpdateDownloadProgress = progress);
    }

    public void MarkAsViewed() => shouldShowTapToView = false;

    public override string[] GetCustomizationUIAssetNames() => [miniAsset];

    void FinishDownload()
    {
        downloader = null;
        shouldShowTapToView = true;
        onDownloadProgress.Trigger(1);
        onDownloadProgress.ClearAll();
    }

    static T? Named<T>(string name) where T : struct, Enum => Enum.GetNames<T>().Contains(name) ? Enum.Parse<T>(name) : null;
}
