using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>One look in the grid.</summary>
public sealed class KTRCustomizeItem : Component
{
    public KTRTMPButton targetButton = null!;
    public LookPicture[] pictures = [];

    /// <summary>Around the one that is chosen.</summary>
    public Picture selector = null!;

    DownloadOverlay? downloadOverlay;

    public KTRResourceDefinition Model { get; private set; } = null!;
    public bool IsSelected { get => selector.Enabled; set => selector.Enabled = value; }

    /// <summary>Hears taps on a look that is here.</summary>
    public Action<KTRCustomizeItem>? itemClicked { get; set; }

    /// <summary>Fetches what a look still lacks.</summary>
    public Action<KTRIDownloadableDefinition>? startDownload { get; set; }

    /// <param name="previewAssets">A name for each of its pictures.</param>
    public void LoadViewForData(KTRResourceDefinition model, string[] previewAssets, bool isForDarkMode)
    {
        Model = model;
        for (var i = 0; i < pictures.Length; i++) pictures[i].Show(model, previewAssets[i]);
        AddMarks(isForDarkMode);
        targetButton.Clicked.Add(HandleTap);
    }

    /// <summary>Shows another picture than the look's own. It stays the caller's.</summary>
    public void ReplaceImageTexture(Texture argNewTexture, bool alsoResetUvs) => pictures[0].Replace(argNewTexture, alsoResetUvs);

    public Color GetImageTextureColor() => pictures[0].Tint;

    public void SetImageTextureColor(Color color)
    {
        foreach (var picture in pictures) picture.Tint = color;
    }

    /// <summary>Whether it can be tapped. If not, taps go to what lies behind.</summary>
    public void SetRaycastTargetingEnabled(bool enabled) => targetButton.Get<Picture>()!.TakesHits = enabled;

    // Most looks have none, so they are made for those that do.
    void AddMarks(bool isForDarkMode)
    {
        List<Sprite> marks = [];
        if (Model is { IsPuzzleUnlockOption: true, IsPuzzleGalleryPuzzle: false }) marks.Add(Icons.Jigsaw);
        if (isForDarkMode) marks.Add(Icons.Moon);
        if (Model.IsLocked) marks.Add(Icons.Lock);
        if (marks.Count > 0) CustomizePickerView.AddMarks(Object, marks);
        if (Model.IsInProgress) CustomizePickerView.AddCount(pictures[^1].Object, $"{Model.currProgressAmount} / {Model.fullProgressAmount}");
        if (Model is KTRIDownloadableDefinition look)
        {
            downloadOverlay = CustomizePickerView.AddDownloadOverlay(pictures[^1].Object);
            downloadOverlay.Follow(look);
        }
    }

    void HandleTap()
    {
        if (Model is not KTRIDownloadableDefinition { needsMainAssetDownload: true } look)
        {
            itemClicked.InvokeNullCheck(this);
        }
        else if (!look.isDownloading)
        {
            downloadOverlay!.downloadProgress.FillAmount = 0;
            startDownload.InvokeNullCheck(look);
            downloadOverlay.UpdateUiForDownloadState();
        }
    }
}
