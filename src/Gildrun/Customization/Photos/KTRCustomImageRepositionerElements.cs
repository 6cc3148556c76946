using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRCustomImageRepositionerElements : KTRMultiLayoutElementBase
{
    const float HelpFadeTime = 0.25f;

    // After each movement of the hand; the next one follows soon.
    const float FullRateTime = 0.1f;

    // How much smaller or larger than at first the photo can get.
    const float MIN_SCALE_FACTOR = 0.25f, MAX_SCALE_FACTOR = 2.5f;

    /// <summary>The room for the frame.</summary>
    public UIRect stage = null!;

    /// <summary>What lies within it is taken.</summary>
    public CroppedPhoto frame = null!;
    public KTRCustomImageView customImage = null!;
    public Group ftueView = null!;
    public KTRTMPButton cancelButton = null!;
    public KTRTMPButton rotateButton = null!;
    public KTRTMPButton doneButton = null!;

    Vector2 frameSize, usualScale;

    public void Configure(Texture photo, Vector2 newFrameSize, KTRImagePickerCropTransformation crop, bool showFTUEView)
    {
        frameSize = newFrameSize;
        usualScale = KTRImagePickerCropTransformation.GetBestFitCropTransformation(frameSize, photo.Size).scale;
        frame.Show(photo);
        frame.Crop = crop;
        ftueView.Object.Active = showFTUEView;
        FitFrame();
    }

    /// <summary>Makes the frame as large as the window allows.</summary>
    public void FitFrame()
    {
        var room = stage.Size / frameSize;
        frame.Rect.SizeOffset = frameSize * MathF.Min(room.X, room.Y);
    }

    protected override void OnCreated()
    {
        customImage.onScale = Scale;
        customImage.onPan = Pan;
        customImage.onDown = DismissHelp;
        rotateButton.Clicked.Add(Rotate);
    }

    void Scale(float amount)
    {
        var factor = Math.Clamp(frame.Crop.scale.X / usualScale.X + amount, MIN_SCALE_FACTOR, MAX_SCALE_FACTOR);
        frame.Crop = frame.Crop with { scale = usualScale * factor };
    }

    void Pan(Vector2 pixels)
    {
        KTRFrameRateLimiter.Current.ResetTimer(FullRateTime);
        var room = frame.Rect.Size;
        var way = pixels / KTRUIManager.instance.GetCanvasScaleFactor() / room;
        // No farther away than right beside the frame.
        var size = frame.Crop.SizeIn(room);
        if (frame.Crop.rotation is 90 or 270) size = new(size.Y, size.X);
        var most = (size / room + Vector2.One) / 2;
        frame.Crop = frame.Crop with { offset = Vector2.Clamp(frame.Crop.offset - way, -most, most) };
    }

    void Rotate()
    {
        DismissHelp();
        frame.Crop = frame.Crop with { rotation = (frame.Crop.rotation + 90) % 360 };
    }

    void DismissHelp() => ftueView.FadeTo(0, HelpFadeTime, then: () => ftueView.Object.Active = false);
}
