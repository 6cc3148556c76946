using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>A frame on a photo.</summary>
public sealed class CroppedPhoto : Component, IRectListener
{
    Picture photo = null!;

    public KTRImagePickerCropTransformation Crop
    {
        get;
        set
        {
            field = value;
            Place();
        }
    }

    public void Show(Texture picture) => photo.Texture = picture;

    void IRectListener.OnRectChanged() => Place();

    protected override void OnCreated()
    {
        photo = Object.AddPicture(null, 0, 0);
        photo.KeepsAspect = false;
        photo.Object.MoveFirst();
    }

    void Place()
    {
        photo.Rect.SizeOffset = Crop.SizeIn(Rect.Size);
        photo.Rect.AnchoredPosition = Crop.MiddleIn(Rect.Size) - Rect.Size / 2;
        photo.Rect.LocalAngles = new(0, 0, -Crop.rotation);
    }
}
