using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>Shows a photo as background of an upright and of a wide window, and lets the player adjust both.</summary>
public sealed class KTRCustomImagePreviewController : PopupUI<KTRCustomImagePreviewElements>
{
    const float PortraitHeight = 760, LandscapeWidth = 710;

    readonly HashSet<CroppedPhoto> adjusted = [];

    public Action? onAcceptButtonPressed { get; set; }
    public Action? onCancelButtonPressed { get; set; }

    /// <summary>Hears the frame that the player wants to adjust, and whether it is for the first time.</summary>
    public Action<CroppedPhoto, bool>? onRepositionPressed { get; set; }

    protected override IReadOnlyList<Template<KTRCustomImagePreviewElements>> layoutPrefabs => [CustomImagePreviewView.Any];

    /// <summary>The frames have the shape of the display: a window may get larger later, and shows the middle of what is kept.</summary>
    public void Configure(Texture photo) => ForEachLayout(view =>
    {
        var display = Screen.DisplaySize;
        var ratio = MathF.Min(display.X, display.Y) / MathF.Max(display.X, display.Y);
        Show(view.portraitImage, photo, new Vector2(ratio, 1) * PortraitHeight);
        Show(view.landscapeImage, photo, new Vector2(1, ratio) * LandscapeWidth);
    });

    protected override void Connect(KTRCustomImagePreviewElements view)
    {
        view.cancelButton.Clicked.Add(Close);
        view.acceptButton.Clicked.Add(() => onAcceptButtonPressed.InvokeNullCheck());
        view.portraitImageButton.Clicked.Add(() => Adjust(view.portraitImage));
        view.landscapeImageButton.Clicked.Add(() => Adjust(view.landscapeImage));
    }

    protected override void Close() => onCancelButtonPressed.InvokeNullCheck();

    void Adjust(CroppedPhoto frame) => onRepositionPressed?.Invoke(frame, adjusted.Add(frame));

    static void Show(CroppedPhoto frame, Texture photo, Vector2 size)
    {
        frame.Object.TakeSize(size.X, size.Y);
        frame.Show(photo);
        frame.Crop = KTRImagePickerCropTransformation.GetBestFitCropTransformation(size, photo.Size);
    }
}
