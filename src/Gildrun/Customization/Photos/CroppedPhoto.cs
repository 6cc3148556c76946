using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>A frame on a photo.</summary>
public sealed class CroppedPhoto : Component, IRectListener
{
    // Beyond every window. What has corners much farther away, such as a long photo standing upright, is not drawn straight.
    const float Far = 5000;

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
        var size = Crop.SizeIn(Rect.Size);
        var middle = Crop.MiddleIn(Rect.Size) - Rect.Size / 2;
        // As seen from the photo.
        var frame = Vector2.Transform(-middle, Turn(Crop.rotation));
        var low = Vector2.Clamp(frame - new Vector2(Far), -size / 2, size / 2);
        var high = Vector2.Clamp(frame + new Vector2(Far), -size / 2, size / 2);

        photo.Coordinates = new(low / size + new Vector2(0.5f), (high - low) / size);
        photo.Rect.SizeOffset = high - low;
        photo.Rect.AnchoredPosition = middle + Vector2.Transform((low + high) / 2, Turn(-Crop.rotation));
        photo.Rect.LocalAngles = new(0, 0, -Crop.rotation);
    }

    static Matrix3x2 Turn(float angle) => Matrix3x2.CreateRotation(float.DegreesToRadians(angle));
}
