/*
 * Leads the player from choosing a photo to wearing it. A card back goes straight to the
 * repositioner; a background first gets a preview of two frames, each of which can open the
 * repositioner. Once accepted, KTRImagePickerHandler cuts and writes the files on another thread
 * and calls back with the result. Then the view is dismissed, and UsePhoto puts the new look on or
 * warns that it was not saved. The photo has to outlive both the view that shows it and the
 * saving.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

// Photos of the player's as card back and as background. Each is freed when the view that asks about it has gone.
public sealed partial class UIManager
{
    /// <summary>Lets the player choose a photo, cut it to shape and use it.</summary>
    public void PickCustomImage(CustomizationType type, Action onSet)
    {
        var list = InstantiateMultiLayoutUI<PictureListController>();
        list.onPicked = photo =>
        {
            // Whatever isn't a card back is treated as a background.
            if (type == CustomizationType.CardBack) ShowCustomCardBackImagePreview(photo, onSet);
            else ShowCustomBackgroundImagePreview(photo, onSet);
        };
        ShowView(list);
    }

    void ShowCustomCardBackImagePreview(Texture photo, Action onSet)
    {
        var frame = KTRImagePickerHandler.CardBackSize;
        var bestFit = KTRImagePickerCropTransformation.GetBestFitCropTransformation(frame, photo.Size);
        var repositioner = ShowCustomImageRepositioner(photo, frame, bestFit, showHelp: true);
        repositioner.onCancelCB = End;
        repositioner.onDoneCB = crop =>
        {
            // The photo is needed until all is saved.
            repositioner.onCancelCB = null;
            KTRImagePickerHandler.CropAndSaveCustomCardBack(photo, crop, isSaved =>
            {
                End();
                // The id is the same for each photo, so it can't show that the picture behind it
                // has changed; hence the forced reload.
                UsePhoto(isSaved, onSet, static () => Logic.ChangeCardVisuals(Logic.currentCardFace,
                    Logic.playCustomizationOptions.GetCardBackForIdOrDefault(KTRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID), forceReload: true));
            });
        };

        void End() => DismissView(repositioner, onComplete: photo.Destroy);
    }

    void ShowCustomBackgroundImagePreview(Texture photo, Action onSet)
    {
        var preview = InstantiateMultiLayoutUI<KTRCustomImagePreviewController>();
        preview.Configure(photo);
        preview.onRepositionPressed = (frame, isFirstTime) => Reposition(photo, frame, isFirstTime);
        preview.onCancelButtonPressed = End;
        preview.onAcceptButtonPressed = () =>
        {
            // The other thread still reads the photo. A cancel now would run End and destroy it
            // before the files are written.
            preview.onCancelButtonPressed = null;
            // The crops are taken from the layout on display, the one in which the player has
            // adjusted them.
            var view = preview.currentlyDisplayedElement;
            KTRImagePickerHandler.CropAndSaveCustomBackground(photo, view.portraitImage, view.landscapeImage, isSaved =>
            {
                End();
                UsePhoto(isSaved, onSet, static () => Logic.ChangeBackground(
                    Logic.playCustomizationOptions.GetBackgroundForIdOrDefault(KTRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID)));
            });
        };
        ShowView(preview);

        void End() => DismissView(preview, onComplete: photo.Destroy);
    }

    /// <summary>
    /// Works on one frame of the preview. Its crop is replaced only on Done, so a cancel leaves it
    /// as it was. The photo isn't destroyed here, since the preview goes on showing it.
    /// </summary>
    void Reposition(Texture photo, CroppedPhoto frame, bool showHelp)
    {
        var repositioner = ShowCustomImageRepositioner(photo, frame.Rect.Size, frame.Crop, showHelp);
        repositioner.onCancelCB = () => DismissView(repositioner);
        repositioner.onDoneCB = crop =>
        {
            frame.Crop = crop;
            DismissView(repositioner);
        };
    }

    KTRCustomImageRepositionerController ShowCustomImageRepositioner(
        Texture photo, Vector2 frameSize, KTRImagePickerCropTransformation crop, bool showHelp)
    {
        var repositioner = InstantiateMultiLayoutUI<KTRCustomImageRepositionerController>();
        repositioner.Configure(photo, frameSize, crop, showHelp);
        ShowView(repositioner);
        return repositioner;
    }

    /// <summary>
    /// isSaved is false when cutting or writing threw an exception. The present look then stays and
    /// onSet isn't called; otherwise onSet comes last, when the new look is already in place.
    /// </summary>
    void UsePhoto(bool isSaved, Action onSet, Action wear)
    {
        if (!isSaved)
        {
            CreateMessageBox()
                .SetImage(MessageBoxImages.Warning)
                .SetMainText(LocKey.KTR.CUSTOM_IMAGE_NOT_SAVED)
                .SetButton2(LocKey.KTR.OK)
                .Show();
            return;
        }
        wear();
        KTRUserSettings.Current.isDarkModeEnabled = false;
        KeepLooks();
        onSet();
    }
}
