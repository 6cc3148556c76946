using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A look whose large picture comes from a server only when the player wants it.</summary>
public interface KTRIDownloadableDefinition
{
    bool needsMainAssetDownload { get; }
    bool isDownloading { get; }

    /// <summary>The picture has come, and the player has not looked at it yet.</summary>
    bool shouldShowTapToView { get; }

    /// <summary>Tells how much has come, from 0 to 1.</summary>
    KTREvent<float> onDownloadProgress { get; }

    void DoUpdate(KTRTimeVals timeVals);
    void MarkAsViewed();
}
