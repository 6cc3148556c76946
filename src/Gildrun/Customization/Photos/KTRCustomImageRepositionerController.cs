/*
 * Passes a photo, the shape of its frame and a starting crop to each layout, and reports the
 * outcome through two callbacks. Dragging, turning and scaling change only the crop of the
 * layout's own frame, which the owner receives when Done is clicked. Neither button dismisses the
 * view; that is left to the callbacks.
 */
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>Lets the player move, turn and enlarge a photo below a frame.</summary>
public sealed class KTRCustomImageRepositionerController : KTRMultiLayoutUI<KTRCustomImageRepositionerElements>, KTRIPresentableUIView, KTRIFullScreenCover
{
    public Action<KTRImagePickerCropTransformation>? onDoneCB { get; set; }
    public Action? onCancelCB { get; set; }

    public bool IsCovering => currentlyDisplayedElement.isCovering;

    protected override IReadOnlyList<Template<KTRCustomImageRepositionerElements>> layoutPrefabs => [CustomImageRepositionerView.Any];

    /// <param name="frameSize">Only its shape counts.</param>
    public void Configure(Texture photo, Vector2 frameSize, KTRImagePickerCropTransformation crop, bool showFTUEView) =>
        ForEachLayout(view => view.Configure(photo, frameSize, crop, showFTUEView));

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        // The frame is fitted to the measured stage, so this comes first. The crop is relative to
        // the frame and needs no change.
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(static view => view.FitFrame());
    }

    public void ViewWasDismissed() => Object.Destroy();

    /// <summary>
    /// Counts as a cancel, and returns true even when onCancelCB is null, as it is while a card
    /// back is being saved.
    /// </summary>
    public bool HandleBackButtonPressed()
    {
        onCancelCB.InvokeNullCheck();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    protected override void Connect(KTRCustomImageRepositionerElements view)
    {
        view.cancelButton.Clicked.Add(() => onCancelCB.InvokeNullCheck());
        view.doneButton.Clicked.Add(() => onDoneCB.InvokeNullCheck(view.frame.Crop));
    }
}
